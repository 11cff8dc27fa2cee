using System.Numerics;
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Modules.SnapSystem;
using Programming;

namespace Desktop.Samples;

/// <summary>A box into which blocks are thrown. It opens wider for what is held over it.</summary>
internal static class Bin
{
    private const float Size = 112;
    private const float SizeUnderBlocks = 1.15f;

    public static void Build(Transform panel)
    {
        var box = panel.Picture("Bin", Size).BottomRight(right: Sizes.Gap, bottom: Sizes.Gap).RectTransform;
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
