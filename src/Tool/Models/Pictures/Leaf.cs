using SkiaSharp;

namespace Tool.Models.Pictures;

/// <summary>A page as it is printed.</summary>
internal sealed record Leaf(SKBitmap Main) : IDisposable
{
    /// <summary>Pages that add nothing have none.</summary>
    public int? Number { get; init; }

    public SKBitmap? Parts { get; init; }

    public bool IsTurned { get; init; }

    /// <summary>On the page that adds the sensor, whose lamp is not to be looked into.</summary>
    public bool WarnsEyes { get; init; }

    public void Dispose()
    {
        Main.Dispose();
        Parts?.Dispose();
    }
}
