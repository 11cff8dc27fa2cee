/*
 * Makes the outlines that the scenery is cut from, and reshapes them. Most shapes come from Made,
 * which draws into a path builder, or from Around, which places corners by angle and distance; SVG
 * text turns into a form by itself. Through moves, turns and scales, and With bends the outline by
 * a path effect. Each change gives a new form and leaves the old path as it was, so a form can be
 * used again after it has been moved or joined.
 */
using SkiaSharp;

namespace Tool.Scenery;

/// <summary>An outline to cut or paint. Lengths are units of the lobby, y runs downwards, and angles with the clock.</summary>
internal readonly record struct Form(SKPath Outline)
{
    /// <summary>From the text of an SVG path.</summary>
    public static implicit operator Form(string path) => new(SKPath.ParseSvgPathData(path) ?? throw new FormatException($"\"{path}\" is no path."));

    /// <summary>
    /// The union is a single outline, so a shadow or an edge line follows the outside of the whole
    /// and does not cross where the parts overlap.
    /// </summary>
    public static Form operator +(Form one, Form other) => new(one.Outline.Op(other.Outline, SKPathOp.Union));

    public static Form operator -(Form one, Form other) => new(one.Outline.Op(other.Outline, SKPathOp.Difference));

    public static Form Box(float left, float top, float width, float height, float round = 0) =>
        Made(path => path.AddRoundRect(SKRect.Create(left, top, width, height), round, round));

    /// <summary>
    /// Both lengths are measured from the middle: Oval(0, -8, 4, 9) is 8 wide and 18 high, and
    /// reaches from -17 to 1.
    /// </summary>
    public static Form Oval(float x, float y, float across, float high) => Made(path => path.AddOval(new SKRect(x - across, y - high, x + across, y + high)));

    public static Form Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    /// <param name="corners">x and y in turn.</param>
    public static Form Polygon(params float[] corners) => Made(path => path.AddPoly([.. corners.Chunk(2).Select(point => new SKPoint(point[0], point[1]))]));

    /// <summary>
    /// An open line without area. It shows when drawn with a pen or after Widened, but a fill of it
    /// stays empty.
    /// </summary>
    public static Form Stroke(float fromX, float fromY, float toX, float toY) => Made(path => path.AddPoly([new(fromX, fromY), new(toX, toY)], close: false));

    /// <summary>
    /// Corners alternate between tip and waist, beginning with a tip straight up. Five points make
    /// ten corners, 36 degrees apart.
    /// </summary>
    public static Form Star(float x, float y, float radius, int points = 5, float waist = 0.48f) =>
        Around(x, y, 2 * points, i => (i * 180f / points, i % 2 == 0 ? radius : radius * waist));

    /// <summary>
    /// Four corners a tooth: two on the rim, two in the gap. With 10 teeth and radius 50 they are 9
    /// degrees apart, and the gaps lie at 50 - 11 = 39.
    /// </summary>
    public static Form Gear(float x, float y, float radius, int teeth) =>
        Around(x, y, 4 * teeth, i => (i * 90f / teeth, i % 4 < 2 ? radius : radius - 2.2f * radius / teeth));

    /// <summary>A door's shape, standing on its middle.</summary>
    public static Form Arch(float x, float bottom, float width, float height) =>
        Disc(x, bottom - height + width / 2, width / 2) - Box(x - width, bottom, 2 * width, width) + Box(x - width / 2, bottom - height + width / 2, width, height - width / 2);

    /// <summary>
    /// Drawn 100 wide around its own origin, then scaled. Its foot lies 20 below that origin, so a
    /// fifth of the width below y.
    /// </summary>
    public static Form Cloud(float x, float y, float width) =>
        (Box(-50, -6, 100, 26, 13) + Disc(-22, -8, 18) + Disc(4, -16, 24) + Disc(29, -3, 15)).At(x, y, scale: width / 100);

    /// <summary>
    /// The curves reach only about 41 to either side, not to their control points at 70, hence a
    /// divisor near 86.
    /// </summary>
    public static Form Heart(float x, float y, float width) => ((Form)"M0 42C-70 -4 -38 -62 0 -24C38 -62 70 -4 0 42Z").At(x, y, scale: width / 86);

    /// <summary>A ray from a point, so many degrees wide.</summary>
    public static Form Ray(float x, float y, float length, float angle, float spread) =>
        Around(x, y, 3, i => (angle + (i - 1.5f) * spread, i == 0 ? 0 : length));

    /// <summary>A band whose lower edge hangs in round tongues.</summary>
    public static Form Scallops(float left, float top, float width, float height, int tongues) => Enumerable.Range(0, tongues)
        .Aggregate(Box(left, top, width, height), (band, i) => band + Oval(left + (i + 0.5f) * width / tongues, top + height, width / tongues / 2, MathF.Min(height, width / tongues / 2.4f)));

    /// <summary>
    /// Scales, then turns, then moves, so the turn goes around the form's own origin. Disc(0, -8,
    /// 5) turned by 60 ends up centred near (6.9, -4).
    /// </summary>
    public Form At(float x, float y, float turn = 0, float scale = 1) => Through(SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateRotationDegrees(turn)).PostConcat(SKMatrix.CreateTranslation(x, y)));

    /// <summary>
    /// Flips at x = 0, so a form that is not centred there changes sides.
    /// </summary>
    public Form Mirrored() => Through(SKMatrix.CreateScale(-1, 1));

    /// <summary>The area that a pen of this width covers along it.</summary>
    public Form Widened(float width)
    {
        using var pen = new SKPaint { IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        // Simplify merges the places where the pen's track overlaps itself.
        return new Form(pen.GetFillPath(Outline, resScale: 4).Simplify());
    }

    public Form Rounded(float radius) => With(SKPathEffect.CreateCorner(radius));

    /// <summary>As scissors leave it.</summary>
    public Form Uneven() => Outline.Bounds is { Width: > 40, Height: > 40 } ? With(SKPathEffect.CreateDiscrete(7, 0.45f)) : this;

    private static Form Made(Action<SKPathBuilder> draw)
    {
        using var path = new SKPathBuilder();
        draw(path);
        // Detach takes the path out of the builder, so it outlives the builder's disposal.
        return new Form(path.Detach());
    }

    /// <summary>
    /// Zero degrees points up and 90 to the right, because x takes the sine and y the negative
    /// cosine.
    /// </summary>
    private static Form Around(float x, float y, int count, Func<int, (float Degrees, float Radius)> corner) => Polygon(
        [.. Enumerable.Range(0, count).Select(corner).SelectMany(at => new[] { x + at.Radius * float.SinPi(at.Degrees / 180), y - at.Radius * float.CosPi(at.Degrees / 180) })]);

    private Form Through(SKMatrix matrix)
    {
        // Copies of a form share one path, so the result goes into a new one.
        var moved = new SKPath();
        Outline.Transform(matrix, moved);
        return new Form(moved);
    }

    private Form With(SKPathEffect effect)
    {
        using var paint = new SKPaint { PathEffect = effect };
        var changed = paint.GetFillPath(Outline, resScale: 4);
        // Without the same fill type, holes left by a difference could be filled in.
        changed.FillType = Outline.FillType;
        return new Form(changed);
    }
}
