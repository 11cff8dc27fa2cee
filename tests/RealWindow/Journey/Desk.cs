using System.ComponentModel;
using System.Diagnostics;
using System.Drawing;
using System.Globalization;

namespace Journey;

/// <summary>A computer that has never run the program: a virtual screen with mouse and keys, and an empty data folder.</summary>
public sealed class Desk : IDisposable
{
    /// <summary>In which the program opens, on a screen that doesn't enlarge it.</summary>
    public static readonly Size UsualWindow = new(1760, 800);

    private readonly Size room;
    private readonly DirectoryInfo home = Directory.CreateTempSubdirectory("journey-");
    private readonly Process screen;
    private readonly Process devices;
    private readonly Process? manager;
    private readonly string displayName = "";
    private readonly nint display;

    /// <param name="isFilled">Whether the screen is only as large as the window, which begins maximised there. Only a window manager can do that.</param>
    private Desk(Size window, bool isFilled)
    {
        Window = window;
        room = isFilled ? window : window + new Size(100, 200);
        screen = Start(Prepare("Xvfb", "-displayfd", "1", "-screen", "0", $"{room.Width}x{room.Height}x24", "-nolisten", "tcp", "-terminate"));
        displayName = ":" + (screen.StandardOutput.ReadLine() ?? throw new JourneyException($"The virtual screen doesn't start: {screen.StandardError.ReadToEnd()}"));
        screen.BeginErrorReadLine();
        display = Xlib.XOpenDisplay(displayName);
        devices = Start(Prepare("xdotool", "-"));
        manager = isFilled ? Start(Prepare("openbox")) : null;
    }

    /// <summary>The size that the child gives it.</summary>
    public Size Window { get; }

    /// <summary>The program's latest run.</summary>
    public RunningApp? App { get; private set; }

    /// <summary>The bare screen is one colour and an empty window another, so a third one has been drawn.</summary>
    public bool ShowsPicture => Xlib.CountColours(display, room.Height / 2, room.Width) > 2;

    internal FileInfo? LogFile => home.EnumerateFiles("pivra.log", SearchOption.AllDirectories).FirstOrDefault();

    /// <summary>Plays a journey at a new desk. If that fails it tells why, and leaves a picture and the log in "artifacts".</summary>
    public static bool Play(Action<Desk> journey) => Play(UsualWindow, journey);

    /// <inheritdoc cref="Play(Action{Desk})"/>
    public static bool Play(Size window, Action<Desk> journey) => Play(() => new Desk(window, isFilled: false), journey);

    /// <summary>On a screen that the window fills.</summary>
    /// <inheritdoc cref="Play(Action{Desk})"/>
    public static bool PlayOnSmallScreen(Size screen, Action<Desk> journey) => Play(() => new Desk(screen, isFilled: true), journey);

    /// <summary>Starts the program, and doesn't wait for it.</summary>
    public RunningApp StartApp(params string[] arguments)
    {
        App?.Dispose();
        return App = new RunningApp(this, arguments);
    }

    public void Dispose()
    {
        App?.Dispose();
        manager?.Kill();
        devices.StandardInput.Close();
        devices.WaitForExit();
        _ = Xlib.XCloseDisplay(display);

        // A sound server that came with the program may stay, and would keep it open.
        screen.Kill();
        screen.WaitForExit();
        home.Delete(recursive: true);
    }

    internal static Process Start(ProcessStartInfo start)
    {
        try
        {
            return Process.Start(start)!;
        }
        catch (Win32Exception)
        {
            throw new JourneyException($"{start.FileName} is missing. Debian has the tools in the packages xvfb, xdotool, imagemagick and openbox.");
        }
    }

    internal ProcessStartInfo Prepare(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment.Remove("WAYLAND_DISPLAY");
        start.Environment["DISPLAY"] = displayName;

        // Without an address a session bus may be launched for the screen, and keep it from ending.
        start.Environment["DBUS_SESSION_BUS_ADDRESS"] = "disabled:";
        start.Environment["XDG_DATA_HOME"] = Path.Combine(home.FullName, "data");
        return start;
    }

    /// <summary>Has xdotool do a command, and waits until the screen has got it.</summary>
    internal void Operate(string command)
    {
        devices.StandardInput.Write($"{command}\ngetmouselocation\n");
        if (devices.StandardOutput.ReadLine() is null)
            throw new JourneyException($"xdotool can't \"{command}\": {devices.StandardError.ReadToEnd()}");
    }

    internal nint? FindWindow(string title) => nint.TryParse(Run("xdotool", "search", "--onlyvisible", "--name", $"^{title}$"), out var window) ? window : null;

    internal void GiveSize(nint window)
    {
        if (Window != UsualWindow && manager is null)
            Operate($"windowmove {window} 0 0 windowsize --sync {window} {Window.Width} {Window.Height}");
    }

    internal void AskToClose(nint window) => Xlib.AskToClose(display, window);

    private static bool Play(Func<Desk> prepare, Action<Desk> journey)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Desk? desk = null;
        try
        {
            journey(desk = prepare());
            return true;
        }
        catch (Exception failure)
        {
            Console.WriteLine($"\nThe journey has failed. {(failure is JourneyException ? failure.Message : failure)}");
            desk?.LeaveEvidence();
            return false;
        }
        finally
        {
            desk?.Dispose();
        }
    }

    private string Run(string tool, params string[] arguments)
    {
        using var process = Start(Prepare(tool, arguments));
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output;
    }

    private void LeaveEvidence()
    {
        var folder = Directory.CreateDirectory(Path.Combine("artifacts", "journey")).FullName;
        Run("import", "-window", "root", Path.Combine(folder, "screen.png"));
        LogFile?.CopyTo(Path.Combine(folder, "pivra.log"), overwrite: true);
        Console.WriteLine($"A picture of the screen and the log are in {folder}.");
    }
}
