using Engine.Input;
using Engine.Objects;
using Engine.Platform;

namespace Engine.Windows;

/// <summary>Shows a world in a window of its own, and lets it know what the user does there and with the window.</summary>
public sealed class WorldWindow
{
    private const double LongestFarewell = 5;

    private readonly WindowSystem system;
    private readonly NativeWindow window;
    private readonly WorldWindow? covered;
    private SideWindow? side;
    private int covers;
    private double uncoveredAt = double.NegativeInfinity;
    private double? closedAt;

    /// <param name="over">A window in whose middle this one stays. Until this one has gone, that has neither input nor focus.</param>
    public WorldWindow(WindowSystem system, World world, WindowPlan plan, WorldWindow? over = null)
    {
        this.system = system;
        covered = over;
        covered?.covers += 1;
        World = world;
        window = system.Open(plan, over?.window);
        window.Input = Take;
        world.Input.Clipboard = system.Clipboard;
        world.Browser.Desktop = (page, failed) => DesktopBrowser.Show(page, reason =>
        {
            world.Log.Warning($"No browser shows {page.GetLeftPart(UriPartial.Path)}: {reason}");
            failed();
        });
        world.Phases.Drawing = Draw;
        UpdateScreen();
    }

    public event Action? Closed;

    public World World { get; }

    /// <summary>Whether the window has gone, and all objects of the world with it.</summary>
    public bool IsClosed { get; private set; }

    /// <inheritdoc cref="NativeWindow.HasOwnPlace"/>
    public bool HasOwnPlace => window.HasOwnPlace;

    /// <summary>Sees to it that it can be seen beside another window whenever it is needed, however large that one is.</summary>
    public void KeepInSight(WorldWindow main, Func<bool> isNeeded) => side = new SideWindow(window, main.window, World.Clock, isNeeded);

    /// <inheritdoc cref="NativeWindow.Restore"/>
    public void Restore() => window.Restore();

    /// <summary>Begins to close it, as when the user does.</summary>
    public void Close() => window.IsCloseRequested = true;

    /// <summary>Runs a frame of the world, unless it is paused or has come to its end.</summary>
    /// <param name="isWithinDrag">Whether the user holds a window. Until it is let go none closes, moves or takes the focus by itself.</param>
    public void RunFrame(bool isWithinDrag = false)
    {
        if (window.IsCloseRequested)
        {
            RunFarewell(mayGo: !isWithinDrag);
            return;
        }

        if (!isWithinDrag && covered is { IsClosed: false })
            window.KeepOver(covered.window);
        if (!isWithinDrag)
            side?.Follow();
        UpdateScreen();
        UpdateState();
        if (!World.IsPaused || World.RunsWhilePaused)
            World.RunFrame();
    }

    /// <summary>Ends the world at once, and leaves the window as it is.</summary>
    internal void EndWithoutScreen()
    {
        World.RaiseFocus(false);
        World.RaiseQuit();
        World.Dispose();
    }

    private void Take(InputRecord record)
    {
        if (Hears(record.Kind))
            World.Input.Push(record);
    }

    /// <summary>
    /// What was held when it was covered may still be let go. The second half of a double click that closes the cover isn't
    /// meant for this window.
    /// </summary>
    private bool Hears(InputRecordKind kind) => kind switch
    {
        InputRecordKind.KeyReleased or InputRecordKind.MouseReleased or InputRecordKind.MouseLeft or InputRecordKind.FingerUp or InputRecordKind.FingerLost => true,
        InputRecordKind.MousePressed or InputRecordKind.FingerDown => covers == 0 && World.Clock.RealTime - uncoveredAt > TapCounter.LongestPause,
        _ => covers == 0,
    };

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
            World.RaiseFocus(system.HasFocus && covers == 0);
    }

    /// <summary>A world that is asked to go may finish the work under way first.</summary>
    private void RunFarewell(bool mayGo)
    {
        World.RaiseFocus(false);
        World.StayAwake();
        closedAt ??= World.Clock.RealTime;
        if (!mayGo || (World.IsBusy?.Invoke() == true && World.Clock.RealTime - closedAt < LongestFarewell))
        {
            World.RunFrame();
            return;
        }

        World.RaiseQuit();
        World.Dispose();
        side?.End();
        window.Dispose();
        IsClosed = true;
        covered?.Uncover();
        Closed?.Invoke();
    }

    private void Uncover()
    {
        covers--;
        uncoveredAt = World.Clock.RealTime;
    }

    private void Draw()
    {
        window.TextArea = World.Input.TextArea;
        if (World.Display.IsOutdated || window.NeedsPicture)
        {
            World.StayAwake();
            World.Display.Draw(window.BeginPicture(), isLost: window.NeedsPicture);
            window.ShowPicture(World.Display.Changed);
        }
    }
}
