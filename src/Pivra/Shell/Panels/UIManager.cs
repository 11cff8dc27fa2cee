using Cardboard;
using Modules.Common.Singletons;
using Pivra;

namespace Halix;

/// <summary>Finds panels by their class, on whichever canvas they lie, and knows who holds their input.</summary>
public sealed class UIManager : SceneSingleton<UIManager>
{
    private readonly List<UICanvas> _canvasses = [];
    private readonly List<UICanvas> announced = [];
    private readonly InputHolders<InputHold> holds;
    private bool isSwitchedOn;

    public UIManager() => holds = new(ApplyHolds);

    /// <summary>Off until the first scene change has ended, unless a builder sets it, and whenever anybody holds the input.</summary>
    [Authored]
    public bool InputEnabled
    {
        get => isSwitchedOn && !holds.Any;
        set => isSwitchedOn = value;
    }

    /// <summary>What a child sees only once waits while this is so.</summary>
    public bool IsDialogOpen => _canvasses.Exists(static canvas => canvas.IsAlive() && canvas.GetComponent<Canvas>()!.Order >= CanvasOrder.Dialog && canvas.ShowsPanel);

    /// <summary>A new canvas takes over the switch as it stands.</summary>
    public void Subscribe(UICanvas canvas)
    {
        if (_canvasses.Contains(canvas))
            return;

        announced.Remove(canvas);
        _canvasses.Add(canvas);
        canvas.SetInputEnabled(isSwitchedOn);
        canvas.Follow(holds.All);
    }

    public void Unsubscribe(UICanvas canvas)
    {
        announced.Remove(canvas);
        _canvasses.Remove(canvas);
    }

    /// <summary>The first of its class, on the canvas that came first.</summary>
    public T? Get<T>() where T : UIPanel => FindOn<T>(_canvasses) ?? FindOn<T>(announced);

    public void Show<T>() where T : UIPanel => Get<T>()?.Show(immediate: false);

    public void Hide<T>() where T : UIPanel => Get<T>()?.Hide(immediate: false);

    /// <summary>
    /// Keeps the input from all panels but those spared, for as long as the hold lasts. Neither the title nor a dialog is
    /// reached, unless the holder lies on a canvas as high as theirs.
    /// </summary>
    /// <param name="by">Tells by its canvas how far the hold reaches.</param>
    public InputHold HoldInput(Component by, params UIPanel?[] sparing)
    {
        var order = by.Object.GetComponentInParent<UICanvas>()?.GetComponent<Canvas>()?.Order ?? CanvasOrder.Scene;
        var hold = new InputHold(Math.Max(order, CanvasOrder.Title - 1), sparing, holds.Remove);
        holds.Add(hold);
        return hold;
    }

    /// <summary>
    /// The scene changer's switch; all others <see cref="HoldInput">hold</see> the input. Ignored during a scene change. It
    /// also sets every panel's own switch.
    /// </summary>
    public void SetInputEnabled(bool enabled)
    {
        if (SceneChanger.Instance is { ChangeInProgress: true })
            return;

        isSwitchedOn = enabled;
        foreach (var canvas in _canvasses.ToArray())
            canvas.SetInputEnabled(enabled);
    }

    /// <summary>Lets the panels of a canvas be found before it subscribes, so that they find each other while they are set up.</summary>
    internal void Announce(UICanvas canvas) => announced.Add(canvas);

    private void ApplyHolds()
    {
        foreach (var canvas in _canvasses.FindAll(static canvas => canvas.IsAlive()))
            canvas.Follow(holds.All);
    }

    private static T? FindOn<T>(List<UICanvas> canvases) where T : UIPanel
    {
        foreach (var canvas in canvases)
        {
            if (canvas.Get<T>() is { } panel)
                return panel;
        }

        return null;
    }
}
