/*
 * Decides which gestures and edits the canvas accepts. Lasting wishes from LockCanvas and
 * SetBlockExecutionSingleTapAllowed are kept in fields, apart from temporary holds, and ApplyLocks
 * combines both into what the component is told. The remaining setters keep nothing and pass their
 * value straight on, so they need a started component.
 */
using Pivra;
using Programming;

namespace Halix;

/// <summary>What the child may do on the canvas.</summary>
public sealed class CanvasInteractionController : IBaseController
{
    private const float LongPressTime = 2;

    /// <summary>
    /// Given ApplyLocks as its callback, which is why HoldCanvas and ReleaseCanvas don't call it
    /// themselves.
    /// </summary>
    private readonly InputHolders<object> holders;
    private bool isZoomLocked;
    private bool isPanLocked;
    private bool isTapAllowed = true;

    public CanvasInteractionController() => holders = new(ApplyLocks);

    /// <summary>
    /// Throws before the component has started, and also if the component doesn't implement the
    /// experimental interface.
    /// </summary>
    private static IZIBExperimental Experimental => (IZIBExperimental)ZIBHub.Facade;

    public void Initialize(IZIBInterface zibInterface) => zibInterface.LongPressTime = LongPressTime;

    public void TearDown()
    {
    }

    public void SetExecutionRequiresHubConnection(bool isRequired) => ZIBHub.Facade.ExecutionRequiresHubConnection = isRequired;

    /// <summary>For the tutorials, as <see cref="LockCanvas"/>: it counts while nobody holds the canvas.</summary>
    public void SetBlockExecutionSingleTapAllowed(bool isAllowed)
    {
        // Stored even while the canvas is held, so the latest wish takes effect once the last
        // holder lets go.
        isTapAllowed = isAllowed;
        ApplyLocks();
    }

    public void LockCanvas(bool lockZoom, bool lockPan)
    {
        (isZoomLocked, isPanLocked) = (lockZoom, lockPan);
        ApplyLocks();
    }

    /// <summary>For a while the canvas stands still and a tap runs no block. What a tutorial has locked stays locked afterwards.</summary>
    public void HoldCanvas(object holder) => holders.Add(holder);

    public void ReleaseCanvas(object holder) => holders.Remove(holder);

    /// <summary>Holds the canvas while a hub is being connected.</summary>
    public void ToggleCodingComponentSettings(bool isRunningConnectionControllerFlow)
    {
        // The controller is its own holder here, so the end of the connection flow removes just
        // this hold and leaves those of others.
        if (isRunningConnectionControllerFlow)
            HoldCanvas(this);
        else
            ReleaseCanvas(this);
    }

    public void SetDisallowMiddleSnap(bool value) => Experimental.SetDisallowMiddleSnap(value);

    public void SetDisallowSnapAround(bool value) => Experimental.SetDisallowAroundSnap(value);

    public void SetDisallowFrontSnap(bool value) => Experimental.SetDisallowFrontSnap(value);

    public void SetDisallowDeletion(bool value) => Experimental.SetDisallowDeletion(value);

    public void SetBlockSnappability(string blockName, bool value) => ZIBHub.Facade.SetBlockSnappability(blockName, value);

    public void SetAllowDeletionOfCompositeBlockDefinitions(bool isAllowed) => ZIBHub.Facade.AllowDeletionOfCompositeBlockDefinitions = isAllowed;

    public void SetDragAndDropEnabled(string blockName, bool enable) => Experimental.SetDragAndDropEnabled(blockName, enable);

    /// <summary>
    /// A hold overrides the wishes without changing them. After LockCanvas(true, false), a hold
    /// sends true for zoom and pan and false for tapping; after the release, zoom is still locked,
    /// pan is free, and tapping follows isTapAllowed. Without a component nothing is sent, but the
    /// fields keep their values.
    /// </summary>
    private void ApplyLocks()
    {
        var isHeld = holders.Any;
        ZIBHub.ZIBInterface?.SetBlockStartExecutionOnSingleTapAllowed(isTapAllowed && !isHeld);
        ZIBHub.ZIBInterface?.SetZoomAndPanLocks(isZoomLocked || isHeld, isPanLocked || isHeld);
    }
}
