using System.Runtime.CompilerServices;

namespace Tool.Sounds.Synthesis;

/// <summary>
/// How a pitch, a rate or a strength changes while a sound lasts. Write a number for one that stays, or a list such as
/// <c>[500, 800, 450]</c> for one that glides through these values in equal times.
/// </summary>
[CollectionBuilder(typeof(Contour), nameof(Glide))]
internal sealed class Contour(Func<double, double> valueAt)
{
    /// <param name="progress">From 0 at the sound's start to 1 at its end.</param>
    public double this[double progress] => valueAt(progress);

    public static implicit operator Contour(double value) => new(_ => value);

    public static Contour operator *(Contour one, Contour other) => new(progress => one[progress] * other[progress]);

    public static Contour Glide(params ReadOnlySpan<double> values)
    {
        var points = values.ToArray();
        return new Contour(progress => Between(points, progress * (points.Length - 1)));
    }

    /// <summary>Swings evenly around itself, by a share of its value.</summary>
    public Contour Wobble(double times, Contour share) => this * new Contour(progress => 1 + share[progress] * Math.Sin(Math.Tau * times * progress));

    /// <summary>Strays at random, as all does that lives or is worn.</summary>
    public Contour Wander(int turns, double share)
    {
        var random = new Random(turns);
        return this * Glide([.. Enumerable.Range(0, turns + 2).Select(_ => 1 + share * (2 * random.NextDouble() - 1))]);
    }

    /// <summary>The language asks for this before it lets a list stand for a contour.</summary>
    public IEnumerator<double> GetEnumerator() => Enumerable.Range(0, 101).Select(percent => this[percent / 100.0]).GetEnumerator();

    // A Catmull-Rom spline that never leaves the range of the two points beside it.
    private static double Between(double[] points, double place)
    {
        var index = (int)place;
        var t = place - index;
        var (before, from, to, after) = (Point(index - 1), Point(index), Point(index + 1), Point(index + 2));
        var value = from + 0.5 * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));
        return Math.Clamp(value, Math.Min(from, to), Math.Max(from, to));

        double Point(int at) => points[Math.Clamp(at, 0, points.Length - 1)];
    }
}
