using BenchmarkDotNet.Attributes;
using Desktop;
using Halix;

namespace Bench.Shell;

/// <summary>
/// The work on the way to an activity, without drawing. The clock is stepped, so waits cost only their frames. Aims: a
/// first installation under 1 s, a later start under 0.5 s, opening an activity under 0.3 s.
/// </summary>
[Config(typeof(FirstAndAgain))]
public class SceneBenchmark
{
    private HeadlessApp app = null!;

    [IterationSetup(Target = nameof(Install))]
    public void StandBeforeInstalling()
    {
        app = new HeadlessApp();
        app.Until(() => ActivityInstaller.Instance.IsInstalling);
    }

    [IterationSetup(Target = nameof(StartAgain))]
    public void StandAtSecondSplash()
    {
        StandInLobby();
        app.Restart();
    }

    [IterationSetup(Target = nameof(OpenActivity))]
    public void StandInLobby()
    {
        app = new HeadlessApp();
        app.ToLobby();
    }

    [IterationCleanup]
    public void End() => app.Dispose();

    /// <summary>Without the runtime's start and the window, which the aim of 0.7 s includes.</summary>
    [Benchmark]
    public void FirstPicture()
    {
        app = new HeadlessApp();
        app.World.Step();
        app.World.Display.Capture();
    }

    [Benchmark]
    public void Install() => app.Until(() => !ActivityInstaller.Instance.IsInstalling);

    [Benchmark]
    public void StartAgain() => app.ToLobby();

    [Benchmark]
    public void OpenActivity() => app.Open(211, connects: false);
}
