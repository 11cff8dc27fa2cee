using Pivra;
using Programming;

namespace Halix;

/// <summary>What the child may do on the canvas.</summary>
public sealed class CanvasInteractionController : IBaseController
{
    private const float LongPressTime = 2;

    private readonly InputHolders<object> holders;
    private bool isZoomLocked;
    private bool isPanLocked;

    public CanvasInteractionController() => holders = new(ApplyLocks);

    private static IZIBExperimental Experimental => (IZIBExperimental)ZIBHub.Facade;

    public void Initialize(IZIBInterface zibInterface) => zibInterface.LongPressTime = LongPressTime;

    public void TearDown()
    {
    }

    public void SetExecutionRequiresHubConnection(bool isRequired) => ZIBHub.Facade.ExecutionRequiresHubConnection = isRequired;

    public void SetBlockExecutionSingleTapAllowed(bool isAllowed) => ZIBHub.Facade.SetBlockStartExecutionOnSingleTapAllowed(isAllowed);

    /// <summary>For the connection flow and the tutorials: what was asked last holds.</summary>
    public void LockCanvas(bool lockZoom, bool lockPan)
    {
        (isZoomLocked, isPanLocked) = (lockZoom, lockPan);
        ApplyLocks();
    }

    /// <summary>Locks zoom and pan for a while, and leaves what <see cref="LockCanvas"/> asks for as it is.</summary>
    public void HoldCanvas(object holder) => holders.Add(holder);

    public void ReleaseCanvas(object holder) => holders.Remove(holder);

    /// <summary>While a hub is being connected, a tap runs no block and the canvas stands still.</summary>
    public void ToggleCodingComponentSettings(bool isRunningConnectionControllerFlow)
    {
        SetBlockExecutionSingleTapAllowed(!isRunningConnectionControllerFlow);
        LockCanvas(isRunningConnectionControllerFlow, isRunningConnectionControllerFlow);
    }

    public void SetDisallowMiddleSnap(bool value) => Experimental.SetDisallowMiddleSnap(value);

    public void SetDisallowSnapAround(bool value) => Experimental.SetDisallowAroundSnap(value);

    public void SetDisallowFrontSnap(bool value) => Experimental.SetDisallowFrontSnap(value);

    public void SetDisallowDeletion(bool value) => Experimental.SetDisallowDeletion(value);

    public void SetBlockSnappability(string blockName, bool value) => ZIBHub.Facade.SetBlockSnappability(blockName, value);

    public void SetAllowDeletionOfCompositeBlockDefinitions(bool isAllowed) => ZIBHub.Facade.AllowDeletionOfCompositeBlockDefinitions = isAllowed;

    public void SetDragAndDropEnabled(string blockName, bool enable) => Experimental.SetDragAndDropEnabled(blockName, enable);

    private void ApplyLocks() => ZIBHub.ZIBInterface?.SetZoomAndPanLocks(isZoomLocked || holders.Any, isPanLocked || holders.Any);
}
