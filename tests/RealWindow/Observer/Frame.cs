using System.Globalization;

namespace Observer;

/// <summary>One frame of all worlds. Times are in milliseconds.</summary>
/// <param name="End">A timestamp of the stopwatch, which is the same in all processes.</param>
/// <param name="Worked">How long the main thread had a core. The rest it has waited, for other threads or for a busy machine.</param>
/// <param name="IsBetweenScenes">Whether it belongs to the start or to a change of scene.</param>
public readonly record struct Frame(long End, double Took, double Worked, double Compiling, double Collecting, bool IsBetweenScenes)
{
    public static Frame Parse(string text)
    {
        var fields = text.Split(' ');
        return new Frame(long.Parse(fields[0], CultureInfo.InvariantCulture), Time(1), Time(2), Time(3), Time(4), bool.Parse(fields[5]));

        double Time(int index) => double.Parse(fields[index], CultureInfo.InvariantCulture);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{End} {Took:F2} {Worked:F2} {Compiling:F2} {Collecting:F2} {IsBetweenScenes}");
}
