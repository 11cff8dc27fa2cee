using System.Diagnostics;
using Journey;
using Observer;

namespace Speed;

/// <summary>
/// The frames of the first day and of a second one. A frame counts from the beginning of a deed of the child until shortly
/// after it, unless it belongs to a change of scene. The others have a row of their own: they would flatter the percentile.
/// </summary>
internal sealed class FrameTimes
{
    private const double SecondsAfterDeed = 1.5;

    /// <summary>What a screen that shows 60 frames a second has for each.</summary>
    public const double Milliseconds = 16.7;

    /// <summary>About as many as a child's two days have.</summary>
    private const int Frames = 3700;

    private readonly List<Seen> frames = [];

    public void Begin(Child child) => child.App.Ask("keep-frames");

    public void End(Child child)
    {
        foreach (var frame in child.App.Ask("frames").Split(Wire.Separator).Select(Frame.Parse).Where(frame => !frame.IsBetweenScenes))
            frames.Add(new Seen(frame, child.Diary.FindLast(deed => deed.Start <= frame.End)));
    }

    public void Measure(Runs runs, Table table, Limits limits)
    {
        runs.Play("The second day", child =>
        {
            Begin(child);
            new SecondDay(child).Play();
            End(child);
        });

        var slowestFirst = frames.OrderByDescending(seen => seen.Frame.Took).ToList();
        var (acting, watching) = (slowestFirst.FindAll(seen => seen.Counts), slowestFirst.FindAll(seen => !seen.Counts));
        var late = acting.Count(seen => seen.Frame.Took > Milliseconds);
        Console.WriteLine($"Of {acting.Count} frames while the child acts, {late} took over {Milliseconds} ms. The slowest:");
        List(acting.Take(12));
        Console.WriteLine("Those that kept the main thread longest on a core, which tells more on a busy machine:");
        List(acting.OrderByDescending(seen => seen.Frame.Worked).Take(12));
        Console.WriteLine("The slowest while it only watches:");
        List(watching.Take(4));

        table.Add($"frames over {Milliseconds} ms in {Frames} while the child acts", (double)late * Frames / acting.Count, limits.Late, "");
        table.Add("slowest frame while the child acts", acting[0].Frame.Took, limits.Slowest, "ms");
        table.Add("slowest frame while it only watches", watching[0].Frame.Took, Math.Max(33, limits.Slowest), "ms");
    }

    private static void List(IEnumerable<Seen> some)
    {
        Console.WriteLine("      ms  on a core  compiling  collecting");
        foreach (var seen in some)
            Console.WriteLine($"{seen.Frame.Took,8:F1}{seen.Frame.Worked,11:F1}{seen.Frame.Compiling,11:F1}{seen.Frame.Collecting,12:F1}  {seen.When}");
    }

    /// <param name="Deed">The last that had begun.</param>
    private sealed record Seen(Frame Frame, Deed? Deed)
    {
        public bool Counts => Deed is not null && SecondsSince(Deed.End) <= SecondsAfterDeed;

        public string When => Deed is null ? "before the child's first deed"
            : Frame.End <= Deed.End ? $"{SecondsSince(Deed.Start):F2} of {Stopwatch.GetElapsedTime(Deed.Start, Deed.End).TotalSeconds:F2} s into: {Deed.What}"
            : $"{SecondsSince(Deed.End):F2} s after: {Deed.What}";

        private double SecondsSince(long timestamp) => Stopwatch.GetElapsedTime(timestamp, Frame.End).TotalSeconds;
    }
}
