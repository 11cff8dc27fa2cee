namespace Tool.Art.Stickers;

/// <summary>The icons of projects: coloured figures, cut out with a white rim. Projects store their names, so a name stays for good.</summary>
internal static class Sticker
{
    public const string Dark = "#3b2f3f";
    public const string White = "#ffffff";
    public const string Cream = "#fdebc8";
    public const string Grey = "#aab6c2";
    public const string Red = "#e5483b";
    public const string Orange = "#f58a2e";
    public const string Yellow = "#fbc937";
    public const string Lime = "#8fce4a";
    public const string Green = "#3c9f4f";
    public const string Teal = "#22b3a6";
    public const string Sky = "#8fd4f7";
    public const string Blue = "#3380dd";
    public const string Purple = "#9559cf";
    public const string Pink = "#f78fb8";
    public const string Brown = "#a8683a";

    private const float Shrink = 0.84f;
    private const float Rim = 4.5f;

    public static IEnumerable<Collage> All => [.. CreatureStickers.All, .. ThingStickers.All];

    /// <param name="layers">From the bottom up, on the whole grid of 96 units.</param>
    public static Collage Of(string name, params (string Ink, Figure Figure)[] layers)
    {
        var shrunk = Array.ConvertAll(layers, layer => (layer.Ink, Figure: layer.Figure.Scale(Shrink).Move(0, -1)));
        var rim = shrunk.Select(layer => layer.Figure.Grow(Rim)).Aggregate((one, other) => one | other);
        return new Collage(name, [("#d3bd98", rim.Move(0, 2)), (White, rim), .. shrunk]);
    }

    /// <summary>The figure and its mirror image.</summary>
    public static Figure Both(Figure left) => left | left.Mirror();

    /// <summary>Of curves, since the arcs of our files are all circular.</summary>
    public static Figure Oval(float x, float y, float across, float down)
    {
        const float roundness = 0.5523f;
        var (wide, high) = (across * roundness, down * roundness);
        var upperHalf = Pen.Area(FormattableString.Invariant($"M{x - across} {y + 0.1f}C{x - across} {y - high} {x - wide} {y - down} {x} {y - down}S{x + across} {y - high} {x + across} {y + 0.1f}"), 0);
        return upperHalf | upperHalf.Turn(180, x, y);
    }

    /// <summary>Two, each with a spark of light.</summary>
    public static Figure Eyes(float y, float apart, float radius = 5) => Eye(48 - apart, y, radius) | Eye(48 + apart, y, radius);

    public static Figure Eye(float x, float y, float radius = 5) => Pen.Disc(x, y, radius) - Pen.Disc(x + radius * 0.3f, y - radius * 0.35f, radius * 0.32f);

    public static Figure Smile(float y, float width = 8) => Pen.Line(FormattableString.Invariant($"M{48 - width} {y}Q48 {y + width} {48 + width} {y}"), 3.4f);
}
