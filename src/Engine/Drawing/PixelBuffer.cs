using System.Drawing;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Memory that holds a picture, top row first, four bytes a pixel: blue, green, red and opacity.</summary>
public readonly record struct PixelBuffer(nint Address, int Width, int Height, int RowBytes)
{
    /// <summary>
    /// Unasked, Skia draws as the oldest processors could: alike on all of them, but half as fast. A program whose pictures are
    /// kept wants just that, and sets the switch "Engine.DrawsAlikeEverywhere". Whoever draws begins with a buffer.
    /// </summary>
    static PixelBuffer()
    {
        if (!AppContext.TryGetSwitch("Engine.DrawsAlikeEverywhere", out var isAlike) || !isAlike)
            SKGraphics.Init();
    }

    internal static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <param name="y">Counted from the top.</param>
    internal unsafe Span<int> Row(int y) => new((void*)(Address + ((nint)y * RowBytes)), Width);

    /// <param name="area">Counted from the upper left.</param>
    internal PixelBuffer Part(Rectangle area) => new(Address + ((nint)area.Y * RowBytes) + (area.X * sizeof(int)), area.Width, area.Height, RowBytes);

    internal SKSurface ToSurface() => SKSurface.Create(Format(Width, Height), Address, RowBytes);

    internal SKImage ToImage() => SKImage.FromPixels(Format(Width, Height), Address, RowBytes);

    internal void Clear()
    {
        using var surface = ToSurface();
        surface.Canvas.Clear();
    }
}
