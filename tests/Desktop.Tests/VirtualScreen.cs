using System.Diagnostics;
using System.Numerics;
using Engine.Drawing;

namespace Desktop.Tests;

/// <summary>The real program on a screen that nobody sees, operated as by a user.</summary>
internal sealed class VirtualScreen : IDisposable
{
    /// <summary>Only a test that fails waits so long. On a busy machine the program alone takes minutes to come to its lobby.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private static readonly string[] Tools = ["Xvfb", "xdotool", "import"];
    private static readonly EnumerationOptions WithoutLinks = new() { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };

    private readonly DirectoryInfo home = Directory.CreateTempSubdirectory("desktop-");
    private readonly Process screen;
    private readonly Process program;
    private readonly string display;
    private readonly string window;

    /// <param name="arguments">For the program.</param>
    public VirtualScreen(params string[] arguments)
        : this("dotnet", [Path.Combine(AppContext.BaseDirectory, "Desktop.dll"), .. arguments])
    {
    }

    private VirtualScreen(string starter, string[] program)
    {
        screen = Start("Xvfb", "-displayfd", "1", "-screen", "0", $"1600x1000x24", "-nolisten", "tcp");
        display = $":{screen.StandardOutput.ReadLine()}";
        this.program = Start(starter, [.. program, "--no-hub-window"]);
        try
        {
            // A window that goes while it is looked at, as Wine's own do at their start, ends the search with nothing.
            do
                window = Operate("search", "--sync", "--onlyvisible", "--name", "Pivra").Trim();
            while (window.Length == 0);
            Operate("windowfocus", "--sync", window, "mousemove", "0", "0");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    private string WinePrefix => Path.Combine(home.FullName, "wine");

    /// <summary>The first of the tools that this machine lacks.</summary>
    public static string? MissingTool => Array.Find(Tools, IsMissing);

    public static bool HasWine => !IsMissing("wine");

    public PixelTexture Picture
    {
        get
        {
            var file = Path.Combine(home.FullName, "screen.png");
            Run("import", "-window", window, file);
            return PixelTexture.Decode(File.ReadAllBytes(file))!;
        }
    }

    /// <summary>The errors in the app's log.</summary>
    public IEnumerable<string> Complaints => File.ReadLines(home.EnumerateFiles("pivra.log", WithoutLinks).Single().FullName)
        .Where(line => line.StartsWith("ERROR", StringComparison.Ordinal) || line.StartsWith("FATAL", StringComparison.Ordinal));

    /// <summary>With a Windows of its own, which has never run the program.</summary>
    /// <param name="program">The path of one for Windows.</param>
    public static VirtualScreen UnderWine(string program) => new("wine", [program]);

    public void Dispose()
    {
        foreach (var process in (Process[])[program, screen])
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }

        // Windows' own programs live on for a moment, and write into its folder.
        if (Directory.Exists(WinePrefix))
            Run("wineserver", "--kill");
        home.Delete(recursive: true);
    }

    public void Drag(Vector2 from, Vector2 to) =>
        Operate("mousemove", "--window", window, $"{from.X}", $"{from.Y}", "sleep", "0.1", "mousedown", "1", "sleep", "0.1", "mousemove", "--window", window, $"{to.X}", $"{to.Y}", "sleep", "0.1", "mouseup", "1", "sleep", "0.1");

    public void Click(Vector2 at) => Drag(at, at);

    /// <summary>One notch away from the user.</summary>
    public void TurnWheel() => Operate("click", "4");

    public void Resize(int width, int height) => Operate("windowsize", window, $"{width}", $"{height}");

    public void Type(string text) => Operate("type", "--delay", "40", text);

    /// <returns>The program's exit code; none when it goes on.</returns>
    public int? Signal(string name)
    {
        Run("sh", "-c", $"kill -{name} {program.Id}");
        return AwaitExit();
    }

    /// <summary>Ends the screen under the program, as some desktops do at a logout.</summary>
    /// <inheritdoc cref="Signal" path="/returns"/>
    public int? End()
    {
        screen.Kill();
        return AwaitExit();
    }

    /// <summary>Logs out of Windows, which ends a program that doesn't go by itself.</summary>
    /// <inheritdoc cref="Signal" path="/returns"/>
    public int? LogOut()
    {
        Run("wine", "wineboot", "--end-session");
        return AwaitExit();
    }

    public bool HasWritten(string fileName, DateTime since) => home.EnumerateFiles(fileName, WithoutLinks).Any(file => file.LastWriteTimeUtc >= since);

    private static bool IsMissing(string tool) =>
        !Environment.GetEnvironmentVariable("PATH")!.Split(':').Any(folder => File.Exists(Path.Combine(folder, tool)));

    private int? AwaitExit() => program.WaitForExit(Patience) ? program.ExitCode : null;

    private string Operate(params string[] arguments) => Run("xdotool", arguments);

    private string Run(string tool, params string[] arguments)
    {
        using var process = Start(tool, arguments);
        var output = process.StandardOutput.ReadToEndAsync();
        if (process.WaitForExit(Patience))
            return output.Result;

        process.Kill();
        throw new TimeoutException($"\"{tool} {string.Join(' ', arguments)}\" comes to no end. {(program.HasExited ? "The program has died." : "The program still runs.")}");
    }

    private Process Start(string tool, params string[] arguments)
    {
        var start = new ProcessStartInfo(tool, arguments) { RedirectStandardOutput = true };
        (start.Environment["DISPLAY"], start.Environment["XDG_DATA_HOME"]) = (display, home.FullName);
        (start.Environment["WINEPREFIX"], start.Environment["WINEDEBUG"]) = (WinePrefix, "-all");
        return Process.Start(start)!;
    }
}
