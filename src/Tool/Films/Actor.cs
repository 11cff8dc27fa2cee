using SkiaSharp;

namespace Tool.Films;

/// <summary>Something in a film, with the numbers that say where and how it is at each moment.</summary>
internal abstract class Actor : IDisposable
{
    private static readonly SKSamplingOptions Sharp = new(SKCubicResampler.CatmullRom);

    private readonly List<Move> moves = [];

    /// <summary>Its numbers, as they are until a move changes them.</summary>
    public Dictionary<string, float> Numbers { get; } = new() { ["x"] = 0, ["y"] = 0, ["size"] = 1, ["lean"] = 0, ["squash"] = 0, ["shown"] = 1 };

    /// <summary>A move takes a number from wherever the earlier ones have it, so that they may overlap.</summary>
    public void Add(Move move) => moves.Insert(moves.FindLastIndex(earlier => earlier.From <= move.From) + 1, move);

    public float Read(string number, float time) => moves
        .Where(move => move.Number == number && move.From <= time)
        .Aggregate(Numbers[number], (value, move) => float.Lerp(value, move.Target, move.Ease(time >= move.Until ? 1 : (time - move.From) / (move.Until - move.From))));

    public void Draw(SKCanvas canvas, float time)
    {
        var (size, squash, shown) = (Read("size", time), 1 + Read("squash", time), Math.Clamp(Read("shown", time), 0, 1));
        if (size < 0.01f || shown < 0.01f)
            return;

        using var veil = new SKPaint { ColorF = new SKColorF(1, 1, 1, shown) };
        canvas.Save();
        canvas.Translate(OnWholePixel(Read("x", time)), OnWholePixel(Read("y", time)));
        canvas.RotateDegrees(Read("lean", time));
        canvas.Scale(size * squash, size / squash);
        DrawItself(canvas, time, veil);
        canvas.Restore();
    }

    public abstract void Dispose();

    /// <param name="left">In pixels, as all of the image.</param>
    protected static void DrawPixels(SKCanvas canvas, SKImage image, float left, float top, SKPaint veil)
    {
        canvas.Save();
        canvas.Scale(1 / Film.PixelsPerUnit);
        canvas.DrawImage(image, left, top, Sharp, veil);
        canvas.Restore();
    }

    /// <summary>Around the canvas's origin.</summary>
    protected abstract void DrawItself(SKCanvas canvas, float time, SKPaint veil);

    /// <summary>Between two pixels a picture would be blurred.</summary>
    private static float OnWholePixel(float place) => MathF.Round(place * Film.PixelsPerUnit) / Film.PixelsPerUnit;

    public sealed record Move(string Number, float Target, float From, float Until, Func<float, float> Ease);
}
