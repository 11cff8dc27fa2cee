using System.Numerics;
using Engine.Objects;
using Modules.SnapSystem;
using Programming;
using StandIns.HubWindow;

namespace Desktop.Samples;

/// <summary>A box into which blocks are thrown. It opens wider for what is held over it.</summary>
internal sealed class Bin(Craft craft)
{
    private const float Size = 112;
    private const float SizeUnderBlocks = 1.15f;

    public void Build(Transform panel)
    {
        var box = craft.Lay(panel, "Bin").RectTransform;
        box.Pin(new Vector2(1, 0), new Vector2(-14, 14), new Vector2(Size));
        SnapSystemConfiguration.DropZones!.Add(new InterruptingDeletionDropZone([box]));
        SnapSystemConfiguration.PaletteParentTransform = SnapSystemConfiguration.ProgrammingParentTransform;

        // It stands at the edge, where the canvas would else begin to move: it has to know first.
        var snapSystem = SnapSystemFacade.Instance;
        snapSystem.BlockDraggingNewPosition = (pointer => Aim(box.ContainsScreenPoint(pointer, CameraManager.Instance.ProgrammingCamera))) + snapSystem.BlockDraggingNewPosition;
        snapSystem.BlockDraggingEndedCallback += (_, _) => Aim(false);

        void Aim(bool isAimedAt)
        {
            box.LocalScale = new Vector3(isAimedAt ? SizeUnderBlocks : 1);
            CameraManager.Instance.LockPan = isAimedAt;
        }
    }
}
