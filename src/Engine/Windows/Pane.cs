using System.Drawing;
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;

namespace Engine.Windows;

/// <summary>Shows a world in a part of a window, and lets it know what the user does there.</summary>
public sealed class Pane
{
    private readonly NativeWindow window;
    private (Rectangle Area, int LostPictures) drawnFor;
    private double uncoveredAt = double.NegativeInfinity;

    internal Pane(NativeWindow window, World world, bool isAtSide)
    {
        (this.window, World, IsAtSide) = (window, world, isAtSide);
        world.Input.Clipboard = new SystemClipboard();
        world.Browser.Desktop = (page, failed) => DesktopBrowser.Show(page, reason =>
        {
            world.Log.Warning($"No browser shows {page.GetLeftPart(UriPartial.Path)}: {reason}");
            failed();
        });
        world.Phases.Drawing = Draw;
    }

    public World World { get; }

    /// <summary>Whether it lies beside the window's first world, and not in its place.</summary>
    public bool IsAtSide { get; }

    /// <summary>In pixels, from the window's upper left.</summary>
    public Rectangle Area { get; private set; }

    /// <summary>What the window's cross does while it lies in front; none has it close the window.</summary>
    internal Action? Leave { get; set; }

    internal bool IsClosing { get; private set; }

    /// <summary>Another one lies in its place. Its world goes on, without picture, input and focus.</summary>
    internal bool IsCovered
    {
        get;
        set
        {
            if (field && !value)
                (uncoveredAt, drawnFor) = (World.Clock.RealTime, default);
            field = value;
        }
    }

    /// <summary>The second half of a double click that closes what has covered it isn't meant for this one.</summary>
    internal bool WasJustUncovered => World.Clock.RealTime - uncoveredAt <= TapCounter.LongestPause;

    /// <summary>Takes it away with its world, once the frame under way is over.</summary>
    public void Close() => IsClosing = true;

    internal void Put(Rectangle area)
    {
        Area = area;
        var screen = new Screen(area.Width, area.Height, window.Dpi);
        if (screen != World.Screen)
            World.Screen = screen;
    }

    /// <summary>Runs a frame of the world, unless it is paused.</summary>
    internal void RunFrame()
    {
        UpdateState();
        if (!World.IsPaused || World.RunsWhilePaused)
            World.RunFrame();
    }

    internal void End()
    {
        World.RaiseFocus(false);
        World.RaiseQuit();
        World.Dispose();
    }

    /// <param name="record">As the window sees it. Panes are as high as that.</param>
    internal void Take(in InputRecord record)
    {
        var isPress = record.Kind is InputRecordKind.MousePressed or InputRecordKind.FingerDown;
        if (!isPress || !WasJustUncovered)
            World.Input.Push(record.SeenFrom(new Vector2(Area.Left, 0)));
    }

    /// <summary>A world loses the focus before it pauses, and resumes before it gets the focus back.</summary>
    private void UpdateState()
    {
        if (window.IsMinimized)
            World.RaiseFocus(false);
        World.RaisePaused(window.IsMinimized);
        if (!window.IsMinimized)
            World.RaiseFocus(window.HasFocus && !IsCovered);
    }

    private void Draw()
    {
        var isLost = drawnFor != (Area, window.LostPictures);
        if (IsCovered || !(isLost || World.Display.IsOutdated))
            return;

        World.StayAwake();
        if (window.BeginPicture(Area) is not { } picture)
            return;

        World.Display.Draw(picture, isLost);
        window.NoteChanges(Area, World.Display.Changed);
        drawnFor = (Area, window.LostPictures);
    }
}
