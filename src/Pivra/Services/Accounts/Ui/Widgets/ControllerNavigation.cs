using Kivo.Core.Native;
using Kivo.Logger;
using Pivra;

namespace Kivo.Core.UI;

/// <summary>Moves the selection along the links between controls, for a remote control.</summary>
public sealed class ControllerNavigation : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<ControllerNavigation>();
    private static readonly ClassWide<ControllerNavigation> Registered = new();

    private Selectable? currentSelectable;

    /// <summary>Like the other three it tells what was found, or null, before the selection moves.</summary>
    public event Action<Selectable?>? OnSelectUp;

    public event Action<Selectable?>? OnSelectDown;

    public event Action<Selectable?>? OnSelectLeft;

    public event Action<Selectable?>? OnSelectRight;

    public enum Direction
    {
        NONE,
        LEFT,
        RIGHT,
        UP,
        DOWN,
    }

    public static ControllerNavigation? Instance => Registered.Value;

    /// <summary>Whether screens link their controls. It starts on where the platform has no pointer.</summary>
    public bool HasRemoteControl { get; set; }

    internal static bool IsNeeded => Instance is { HasRemoteControl: true };

    public void SetDefaultSelectable(Selectable selectable)
    {
        currentSelectable = selectable;
        var events = World.Input.EventSystem;
        if (events is null || events.Selected == selectable.Object)
            selectable.OnSelect(new EventData(events));
        else
            events.Select(selectable.Object);
    }

    public void ProcessDirection(Direction direction)
    {
        var (target, listeners) = direction switch
        {
            Direction.LEFT => (SelectLeft(), OnSelectLeft),
            Direction.RIGHT => (SelectRight(), OnSelectRight),
            Direction.UP => (SelectUp(), OnSelectUp),
            Direction.DOWN => (SelectDown(), OnSelectDown),
            _ => (null, null),
        };
        listeners?.Invoke(target);
        if (target is null)
            return;

        currentSelectable = target;
        World.Input.EventSystem?.Select(target.Object);
    }

    public Selectable? SelectLeft() => Search(links => links.Left);

    public Selectable? SelectRight() => Search(links => links.Right);

    public Selectable? SelectUp() => Search(links => links.Up);

    public Selectable? SelectDown() => Search(links => links.Down);

    /// <summary>Where a remote control is needed: selects the first control, and links each to the ones above and below it.</summary>
    internal static void LayOutColumn(params Selectable[] controls)
    {
        if (!IsNeeded)
            return;

        Instance!.SetDefaultSelectable(controls[0]);
        foreach (var (place, control) in controls.Index())
            control.Navigation = new Navigation(Up: controls.ElementAtOrDefault(place - 1), Down: controls.ElementAtOrDefault(place + 1));
    }

    /// <summary>Where a remote control is needed: brings a row to the middle of its list, as far as that scrolls.</summary>
    internal static void ScrollTo(ScrollView list, RectTransform row)
    {
        if (IsNeeded)
            list.Center(row);
    }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            World.Destroy(this);
            return;
        }

        Registered.Value = this;
        HasRemoteControl = World.Platform.Name == PlatformNames.TvOS;
        Transform.Root.Object.KeepAcrossScenes();
    }

    /// <summary>Hidden controls are passed over; a ring of them leads nowhere.</summary>
    private Selectable? Search(Func<Navigation, Selectable?> link)
    {
        var passed = new HashSet<Selectable>();
        var found = currentSelectable;
        while (found.IsAlive() && passed.Add(found))
        {
            found = link(found.Navigation);
            if (!found.IsAlive())
                break;

            Logger.Info("selectable = " + found);
            if (found.Object.ActiveInHierarchy)
                return found;
        }

        return null;
    }
}
