using System.Diagnostics;
using Journey;

namespace Speed;

/// <summary>What the whole process takes of a core while nothing is touched and nothing is asked, with the hub connected beside the app.</summary>
internal sealed class StillScreens(Runs runs)
{
    /// <summary>For motions to end, and for the runtime to finish compiling what has become hot.</summary>
    private static readonly TimeSpan Settling = TimeSpan.FromSeconds(5);

    /// <summary>The kernel counts in hundredths of a second, which here makes a tenth of a percent.</summary>
    private static readonly TimeSpan Watched = TimeSpan.FromSeconds(10);

    public void Measure(Table table)
    {
        Measure(table, "", limit: 1);
        Measure(table, " with --dev", limit: 5, "--dev");
    }

    private static double PercentOfCore(Process program)
    {
        Thread.Sleep(Settling);
        var (before, clock) = (program.TotalProcessorTime, Stopwatch.StartNew());
        Thread.Sleep(Watched);
        return 100 * ((program.TotalProcessorTime - before) / clock.Elapsed);
    }

    private void Measure(Table table, string how, double limit, params string[] arguments) => runs.Play($"Still screens{how}", child =>
    {
        child.Arrive();
        child.Open(FirstDay.Activity);
        child.Connect();
        child.FindBlock("Start");
        table.Add($"still canvas{how}, of a core", PercentOfCore(child.App.Process), limit, "%");

        child.Tap("Instructions/Handle");
        child.Find(Ways.NextPage);
        table.Add($"still instructions{how}, of a core", PercentOfCore(child.App.Process), limit, "%");

        child.Tap(Ways.NextPage);
        child.Leave();
    }, arguments);
}
