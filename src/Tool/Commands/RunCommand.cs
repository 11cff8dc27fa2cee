using Engine.Objects;
using Kivo.Logger;
using Programming;
using Programming.Persistence;

namespace Tool.Commands;

internal sealed class RunCommand : IToolCommand
{
    private static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1.0 / World.FramesPerSecond);

    public string Name => "run";

    public string Arguments => "PROJECT";

    public string Summary => "runs a stored program and tells each block that starts, until the program ends or a key is pressed";

    private static bool IsRunning => ExecutionManager.Instance.IsStarting || ExecutionEngine.Instance.CurrentExecution is { HasAnyActivities: true };

    private static bool KeyWasPressed => !Console.IsInputRedirected && Console.KeyAvailable;

    public int Run(string[] args)
    {
        if (args is not [var path])
            throw new ArgumentException("Name the folder of one project, or its \"program.json\".");

        using var app = new RunningApp();
        var project = Load(path);
        LogManager.AddAppender(new ConsoleLogAppender { LevelFilter = LogLevel.WARN });
        BareCanvas.Open(project);
        using var trace = new BlockTrace(Console.WriteLine);

        ExecutionManager.Instance.GlobalStart();
        while (IsRunning && !KeyWasPressed)
            RunFrame(app.World);
        ExecutionManager.Instance.GlobalStop();
        return 0;
    }

    private static PProject Load(string path)
    {
        var folder = Path.GetFullPath(File.Exists(path) ? Path.GetDirectoryName(path)! : path);
        try
        {
            return PersistenceManager.Instance.LoadProject(
                new ProjectFolder(folder, SaveStrategy.NeverSave), allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
        }
        catch (Exception error)
        {
            throw new ArgumentException($"{path}: {error.Message}", error);
        }
    }

    private static void RunFrame(World world)
    {
        var start = world.Clock.ReadStopwatch();
        world.RunFrame();
        var left = start + FrameTime - world.Clock.ReadStopwatch();
        if (left > TimeSpan.Zero)
            Thread.Sleep(left);
    }
}
