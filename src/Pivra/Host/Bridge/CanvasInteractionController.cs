using Programming;

namespace Halix;

public sealed class CanvasInteractionController
{
    private readonly HashSet<object> holders = [];
    private bool isZoomLocked;
    private bool isPanLocked;

    /// <summary>For the connection flow and the tutorials: what was asked last holds.</summary>
    public void LockCanvas(bool lockZoom, bool lockPan)
    {
        (isZoomLocked, isPanLocked) = (lockZoom, lockPan);
        ApplyLocks();
    }

    /// <summary>Locks zoom and pan for a while, and leaves what <see cref="LockCanvas"/> asks for as it is.</summary>
    public void HoldCanvas(object holder)
    {
        if (holders.Add(holder))
            ApplyLocks();
    }

    public void ReleaseCanvas(object holder)
    {
        if (holders.Remove(holder))
            ApplyLocks();
    }

    private void ApplyLocks() => ZIBInterface.Instance?.SetZoomAndPanLocks(isZoomLocked || holders.Count > 0, isPanLocked || holders.Count > 0);
}
