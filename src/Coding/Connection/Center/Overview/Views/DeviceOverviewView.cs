/*
 * Stands between the presenter and the scroll rect: rows go down into the rect, and its drags, new
 * orders and pulls come up as events. OnCreated finds the rect and connects the events, so it has
 * to run before rows are made or added. A pull isn't passed on at once; Refresh first plays the
 * loading animation and then raises RefreshRequested.
 */
using System.Collections;
using Kivo.Logger;
using Modules.Common.Lists;
using Modules.Common.Mvp;
using Modules.ConnectionCenter.Internal;

namespace Modules.ConnectionCenter;

public sealed class DeviceOverviewView : View, IDeviceOverviewView
{
    /// <summary>
    /// Has to match the name of a bool parameter in the animator.
    /// </summary>
    public const string LoadingParameter = "Loading";

    private static readonly ILog Logger = LogManager.GetLogger<DeviceOverviewView>();

    private IDevicesScrollRect scrollRect = null!;
    /// <summary>
    /// True from the start of a refresh to its end, so that further pulls in between do nothing.
    /// </summary>
    private bool refreshRunning;

    public event Action? CloseButtonClicked;

    public event Action? RefreshRequested;

    public event Action<IReadOnlyList<IDraggableView>>? ElementWasDragged;

    public event Action? DraggingBegan;

    public event Action? DraggingEnded;

    [Authored] public Button CloseButton { get; set; } = null!;

    [Authored] public Canvas Canvas { get; set; } = null!;

    [Authored] public Animator Anim { get; set; } = null!;

    [Authored] public RefreshSpinner Spinner { get; set; } = null!;

    [Authored] public Template RowTemplate { get; set; } = null!;

    public override void ShowImmediate()
    {
        base.ShowImmediate();
        Spinner.ResetAnimation();
    }

    /// <summary>
    /// The row hangs under this view, but isn't part of the list until AddElement. The scale is
    /// read whenever the row asks for it, so it follows changes of the canvas.
    /// </summary>
    public IDeviceView CreateInstance()
    {
        var row = World.Instantiate(RowTemplate, Transform).GetComponent<IDeviceView>()!;
        row.Initialize(() => Canvas.Transform.AccumulatedScale.X, scrollRect);
        return row;
    }

    public void AddElement(IDraggableView row, int index)
    {
        // Only a warning: the row is handed to the scroll rect all the same, so callers should ask
        // ContainsElement first.
        if (ContainsElement(row))
            Logger.Warn("Adding an element which is already in the list. Adding it again.");

        scrollRect.AddElement(row, index);
    }

    public void SetSiblingIndex(IDraggableView row, int siblingIndex)
    {
        if (ContainsElement(row))
        {
            scrollRect.SetSiblingIndex(row, siblingIndex);
            return;
        }

        // A row that isn't in the list is added at the wanted place, so the caller gets its order
        // in spite of the error.
        Logger.Error("Setting sibling on view which didn't exist. Adding it automatically but this is not intended!");
        scrollRect.AddElement(row, siblingIndex);
    }

    public void SetMaxDraggableIndex(int index) => scrollRect.SetMaxDraggableIndex(index);

    public bool ContainsElement(IDraggableView row) => scrollRect.Contains(row);

    protected override void OnCreated()
    {
        // Finds the scroll rect even when its object is switched off.
        scrollRect = Object.GetComponentInChildren<IDevicesScrollRect>(withInactive: true)!;
        scrollRect.RefreshRequested += () => StartRoutine(Refresh());
        scrollRect.DraggingBegan += () => DraggingBegan?.Invoke();
        scrollRect.DraggingEnded += () => DraggingEnded?.Invoke();
        scrollRect.NewElementOrder += rows => ElementWasDragged?.Invoke(rows);
        CloseButton.Clicked += () => CloseButtonClicked?.Invoke();
    }

    protected override void OnEnabled() => World.Input.TouchScreen.HoldToOneFinger(this);

    protected override void OnDisabled()
    {
        World.Input.TouchScreen.ReleaseFingers(this);
        // A refresh cut off by disabling wouldn't reach its last line, and the flag would then
        // block all later ones.
        refreshRunning = false;
    }

    private IEnumerator Refresh()
    {
        if (refreshRunning)
            yield break;

        refreshRunning = true;
        Spinner.ResetAnimation();
        // The loading state is on for one second, and another second passes after it is switched
        // off. Only then are listeners told, so rows don't change while the animation plays.
        Anim.SetBool(LoadingParameter, true);
        yield return Pause.Seconds(1);

        Anim.SetBool(LoadingParameter, false);
        yield return Pause.Seconds(1);

        RefreshRequested?.Invoke();
        refreshRunning = false;
    }
}
