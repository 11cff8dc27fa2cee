using System.Drawing;
using Engine.Cameras;
using Engine.Objects;
using Engine.Platform;
using Color = Engine.Drawing.Color;

namespace Engine.Windows;

/// <summary>
/// Shows worlds in a window, each in a pane of its own. The first one has all of it but the side that the plan keeps for
/// another, and the window ends with it.
/// </summary>
public sealed class WorldWindow
{
    private const double LongestFarewell = 5;

    private readonly WindowSystem system;
    private readonly NativeWindow window;
    private readonly float sideShare;
    private readonly List<Pane> panes = [];
    private readonly PaneInput input;
    private (Func<Screen, World> Make, Action Shown)? awaited;
    private Task<World>? making;
    private double? closedAt;

    public WorldWindow(WindowSystem system, World world, WindowPlan plan)
    {
        this.system = system;
        window = system.Open(plan);
        input = new PaneInput(panes);
        window.Input = input.Take;
        sideShare = plan.SideShare;
        Show(world);
        if (sideShare > 0)
            Show(MakeGround(plan.Ground), isAtSide: true);
    }

    /// <summary>Later ones lie over earlier ones.</summary>
    public IReadOnlyList<Pane> Panes => panes;

    /// <summary>Whether the window has gone, and all objects of its worlds with it.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>Whether any of its worlds needs all frames.</summary>
    internal bool IsAwake => panes.Exists(static pane => pane.World.IsAwake);

    private World First => panes[0].World;

    /// <summary>The first one, or what covers it.</summary>
    private Pane Front => panes.FindLast(static pane => !pane.IsAtSide)!;

    /// <summary>Shows a world in the place of the first one, which has neither input nor focus until that is closed.</summary>
    /// <param name="leave">Called when the user presses the window's cross, which doesn't close the window meanwhile.</param>
    public Pane Cover(World world, Action leave)
    {
        var pane = Show(world);
        pane.Leave = leave;
        return pane;
    }

    /// <summary>Shows a world at the side. The others needn't wait for it: it is made on another thread, after the first picture.</summary>
    /// <param name="make">Gets the screen that it will have.</param>
    /// <param name="shown">Called as soon as it is there.</param>
    public void ShowAtSide(Func<Screen, World> make, Action shown) => awaited = (make, shown);

    /// <summary>Runs a frame of its worlds, and shows what they have drawn.</summary>
    /// <param name="mayClose">Whether it may go if it is asked to.</param>
    public void RunFrame(bool mayClose = true)
    {
        RemoveClosed();
        Arrange();
        HearCross();
        if (window.IsEndRequested)
        {
            RunFarewell(mayClose);
            return;
        }

        if (window.IsMinimized)
            input.LetGo();
        for (var i = 0; i < panes.Count; i++)
            panes[i].RunFrame();
        window.TextArea = Front.World.Input.TextArea;
        window.ShowPicture();
        if (awaited != null)
            ShowAwaited(awaited.Value.Make, awaited.Value.Shown);
    }

    /// <summary>Ends all worlds at once, and leaves the window as it is.</summary>
    internal void EndWorlds() => panes.ForEach(static pane => pane.End());

    /// <summary>Seen until another world is there.</summary>
    private static World MakeGround(Color color)
    {
        var world = new World();
        world.CreateObject("Camera").AddComponent<Camera>(camera => camera.ClearColor = color);
        return world;
    }

    private Pane? FindFront(bool isAtSide) => panes.FindLast(pane => pane.IsAtSide == isAtSide);

    private Pane Show(World world, bool isAtSide = false)
    {
        var pane = new Pane(window, world, isAtSide);
        FindFront(isAtSide)?.IsCovered = true;
        panes.Add(pane);
        Arrange();
        return pane;
    }

    private void HearCross()
    {
        if (!window.IsCloseRequested)
            return;

        window.IsCloseRequested = false;
        if (Front.Leave is { } leave)
            leave();
        else if (!Front.WasJustUncovered)
            window.IsEndRequested = true;
    }

    private void ShowAwaited(Func<Screen, World> make, Action shown)
    {
        var ground = FindFront(isAtSide: true)!;
        var screen = ground.World.Screen;
        making ??= Task.Run(() => make(screen));
        if (!making.IsCompleted)
            return;

        ground.Close();
        Show(making.Result, isAtSide: true);
        (awaited, making) = (null, null);
        shown();
    }

    private void RemoveClosed()
    {
        for (var i = panes.Count - 1; i > 0; i--)
        {
            if (panes[i].IsClosing)
                Remove(panes[i]);
        }
    }

    private void Remove(Pane pane)
    {
        pane.End();
        panes.Remove(pane);
        FindFront(pane.IsAtSide)?.IsCovered = false;
    }

    private void Arrange()
    {
        var (width, height) = (window.Width, window.Height);
        var first = width - (int)MathF.Round(width * sideShare);
        for (var i = 0; i < panes.Count; i++)
            panes[i].Put(panes[i].IsAtSide ? new Rectangle(first, 0, width - first, height) : new Rectangle(0, 0, first, height));
    }

    /// <summary>A world that is asked to go may finish the work under way first.</summary>
    private void RunFarewell(bool mayClose)
    {
        First.RaiseFocus(false);
        First.StayAwake();
        closedAt ??= First.Clock.RealTime;
        if (!mayClose || (First.IsBusy?.Invoke() == true && First.Clock.RealTime - closedAt < LongestFarewell))
        {
            First.RunFrame();
            window.ShowPicture();
            return;
        }

        EndWorlds();
        system.Close();
        IsClosed = true;
    }
}
