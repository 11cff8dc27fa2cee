/*
 * Plays a stored program in real time, frame by frame. Run reads the options and sets up the app,
 * the hub if wanted and the sound, then the second Run loads the project, waits for the hub,
 * starts all and runs frames until the program ends or is stopped. Every wait goes through
 * RunFramesWhile, since neither the world nor the hub moves on without frames.
 */
using Engine.Objects;
using Engine.Sound.Devices;
using Kivo.Logger;
using Programming;
using Programming.Persistence;
using Tool.Hubs;

namespace Tool.Commands;

internal sealed class RunCommand : IToolCommand
{
    private const string HubOption = "--hub";
    private const string WavOption = "--wav";

    /// <summary>After a stop, motors brake first and coast later.</summary>
    private const double SecondsToComeToRest = 2;

    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1.0 / World.FramesPerSecond);

    public string Name => "run";

    public string Arguments => "PROJECT [--hub] [--wav FILE]";

    public string Summary => "runs a stored program and tells each block that starts, until the program ends or a key is pressed; with a simulated hub in a window; with its sound in a file instead of the loudspeaker";

    /// <summary>
    /// Starting counts as running, because no activities may exist yet in the first frames;
    /// otherwise the loop could end before the program has begun.
    /// </summary>
    private static bool IsRunning => ExecutionManager.Instance.IsStarting || ExecutionEngine.Instance.CurrentExecution is { HasAnyActivities: true };

    /// <summary>
    /// Console.KeyAvailable raises an error when input is redirected, so that is asked first. Then
    /// only the end of the program or Ctrl+C stops it.
    /// </summary>
    private static bool KeyWasPressed => !Console.IsInputRedirected && Console.KeyAvailable;

    public int Run(string[] args)
    {
        // The hub option is taken out first and may stand anywhere. What is left must be in order:
        // project, then perhaps the wav option and its file.
        var (path, wavFile) = args.Where(arg => arg != HubOption).ToArray() switch
        {
            [var project] => (project, null),
            [var project, WavOption, var file] => (project, file),
            _ => throw new ArgumentException($"Name the folder of one project, or its \"program.json\"; after that may come {WavOption} and a file."),
        };

        HubAtHand? hub = null;
        // The callback is where the world becomes available to the hub. The variable must be set
        // when the constructor returns, as the using below reads it; null is fine there.
        using var app = new RunningApp(world => hub = args.Contains(HubOption) ? new HubAtHand(world) : null);
        using (hub)
        using (wavFile is null ? (IDisposable)new SoundCard(app.World) : new SoundTape(app.World, wavFile))
            Run(path, app.World, hub);
        return 0;
    }

    private static void Run(string path, World world, HubAtHand? hub)
    {
        var project = Load(path);
        // Without a hub the pattern doesn't match null, so not a single frame is run here.
        RunFramesWhile(() => hub is { IsReady: false });
        LogManager.AddAppender(new ConsoleLogAppender { LevelFilter = LogLevel.WARN });
        BareCanvas.Open(project);
        CanvasHandler.Instance.RunAllBlockVisitors(project);
        using var trace = new BlockTrace(Console.WriteLine);

        // Ctrl+C counts as any key, so that the sound is still written.
        var isCancelled = false;
        // Setting Cancel keeps the process alive, so that the loop can end by itself and the using
        // blocks still close the sound.
        Console.CancelKeyPress += (_, press) => press.Cancel = isCancelled = true;

        ExecutionManager.Instance.GlobalStart();
        RunFramesWhile(() => IsRunning && !KeyWasPressed && !isCancelled);
        ExecutionManager.Instance.GlobalStop();

        var end = world.Clock.Time + SecondsToComeToRest;
        // Frames go on after the stop only for a hub, whose motors need the time. Without one the
        // condition is false at once.
        RunFramesWhile(() => hub is not null && world.Clock.Time < end);

        void RunFramesWhile(Func<bool> condition)
        {
            // Closing the hub's window ends whichever wait is going on, and lets those that follow
            // end at once.
            while (condition() && hub is not { IsClosed: true })
                RunFrame(world, hub);
        }
    }

    private static PProject Load(string path)
    {
        // For a file such as "a/program.json" the folder "a" is loaded; any other path is taken as
        // the folder itself.
        var folder = Path.GetFullPath(File.Exists(path) ? Path.GetDirectoryName(path)! : path);
        try
        {
            // Neither upgraded nor saved: running a program must not change the project's files.
            return PersistenceManager.Instance.LoadProject(
                new ProjectFolder(folder, SaveStrategy.NeverSave), allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
        }
        catch (Exception error)
        {
            throw new ArgumentException($"{path}: {error.Message}", error);
        }
    }

    private static void RunFrame(World world, HubAtHand? hub)
    {
        var start = world.Clock.ReadStopwatch();
        hub?.RunFrame();
        world.RunFrame();
        // Sleeps for what is left of the frame. If a frame may take 20 ms and the work took 5,
        // that is 15. A frame that takes too long isn't made up for, so the program then runs
        // slower.
        var left = start + FrameTime - world.Clock.ReadStopwatch();
        if (left > TimeSpan.Zero)
            Thread.Sleep(left);
    }
}
