using Engine.Objects;
using Engine.Platform;

namespace Engine.Windows;

/// <summary>Shows a world in a window of its own, and lets it know what the user does there and with the window.</summary>
public sealed class WorldWindow
{
    private const double LongestFarewell = 5;

    private readonly WindowSystem system;
    private readonly NativeWindow window;
    private double? closedAt;

    public WorldWindow(WindowSystem system, World world, WindowPlan plan)
    {
        this.system = system;
        World = world;
        window = system.Open(plan);
        window.Input = record => world.Input.Push(record);
        world.Input.Clipboard = system.Clipboard;
        world.Browser.Opening += page => system.ShowPage(page, world.Log);
        world.Phases.Drawing = Draw;
        UpdateScreen();
    }

    public World World { get; }

    /// <summary>Whether the window has gone, and all objects of the world with it.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>Begins to close it, as when the user does.</summary>
    public void Close() => window.IsCloseRequested = true;

    /// <summary>Runs a frame of the world, unless it is paused or has come to its end.</summary>
    public void RunFrame()
    {
        if (window.IsCloseRequested)
        {
            RunFarewell();
            return;
        }

        UpdateScreen();
        UpdateState();
        if (!World.IsPaused || World.RunsWhilePaused)
            World.RunFrame();
    }

    private void UpdateScreen()
    {
        var screen = new Screen(window.Width, window.Height, window.Dpi);
        if (screen != World.Screen)
            World.Screen = screen;
    }

    /// <summary>A world loses the focus before it pauses, and resumes before it gets the focus back.</summary>
    private void UpdateState()
    {
        if (window.IsMinimized)
            World.RaiseFocus(false);
        World.RaisePaused(window.IsMinimized);
        if (!window.IsMinimized)
            World.RaiseFocus(system.HasFocus);
    }

    /// <summary>A world that is asked to go may finish the work under way first.</summary>
    private void RunFarewell()
    {
        World.RaiseFocus(false);
        closedAt ??= World.Clock.RealTime;
        if (World.IsBusy?.Invoke() == true && World.Clock.RealTime - closedAt < LongestFarewell)
        {
            World.RunFrame();
            return;
        }

        World.RaiseQuit();
        World.Dispose();
        window.Dispose();
        IsClosed = true;
    }

    private void Draw()
    {
        window.TextArea = World.Input.TextArea;
        if (World.Display.IsOutdated || window.NeedsPicture)
        {
            World.Display.Draw(window.BeginPicture(), isLost: window.NeedsPicture);
            window.ShowPicture(World.Display.Changed);
        }
    }
}
