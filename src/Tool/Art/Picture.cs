using SkiaSharp;

namespace Tool.Art;

/// <summary>A figure under the name of its file. It is 96 units high.</summary>
internal sealed record Picture(string Name, Figure Figure, int Width = 96, int PixelsPerUnit = 100) : IDrawing
{
    private const int Height = 96;
    private const string PaleShare = "0.5";

    public string Ink { get; init; } = "#fff";

    /// <summary>As wide as its place on an operator between two inputs.</summary>
    public static Picture OfOperator(string name, Figure figure) => new(name, figure, 112);

    /// <summary>As wide as its place on a block that gives a value, the figure in the middle.</summary>
    public static Picture OfValue(string name, Figure figure) => OfWideValue(name, figure.Move(32, 0));

    /// <summary>The same for a figure that fills all of it.</summary>
    public static Picture OfWideValue(string name, Figure figure) => new(name, figure, 160);

    /// <summary>A third as large as the others, for the end of a lane.</summary>
    public static Picture OfLane(string name, Figure figure) => new(name, figure, PixelsPerUnit: 300);

    public string ToSvg()
    {
        if (!new SKRect(0, 0, Width, Height).Contains(Figure.Bounds))
            throw new FormatException($"The picture \"{Name}\" reaches out of its frame: {Figure.Bounds}.");

        var scale = PixelsPerUnit == 100 ? "" : $" data-pixels-per-unit=\"{PixelsPerUnit}\"";
        var svg = $"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"{Width}\" height=\"{Height}\"{scale} fill=\"{Ink}\" fill-rule=\"evenodd\">\n";
        if (!Figure.Pale.IsEmpty)
            svg += $"  <path fill-opacity=\"{PaleShare}\" d=\"{PathText.Write(Figure.Pale)}\"/>\n";
        if (!Figure.Bright.IsEmpty)
            svg += $"  <path d=\"{PathText.Write(Figure.Bright)}\"/>\n";
        return svg + "</svg>\n";
    }
}
