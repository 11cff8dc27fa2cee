using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Blocks are being dragged. When something else ends this, they stay on the canvas.</summary>
internal sealed class BlockDragInteraction : InteractionLifespan
{
    public bool IsEnding { get; private set; }

    public override void BeginLifespan()
    {
    }

    public override void EndLifespan()
    {
        IsEnding = true;
        SnapSystemFacade.Instance.ForceEndCurrentDragProcesses();
        CameraManager.Instance.EnsureWorldBoundsUpdated(Vector3.Zero);
        CameraManager.Instance.AdjustCamera();
    }
}
