using Tutorial;

namespace Halix;

/// <summary>Has the block that the child made last dragged onto the canvas.</summary>
public sealed class ModelBlockDragToCanvasStep : DragToCanvasStep
{
    protected override string GetPaletteBlockTypeName()
    {
        if (TutorialUtility.GetNewestCreatedBlock().Length == 0)
            ZIBHub.PaletteLoadingController.LoadModelBlockDragPalette();
        return TutorialUtility.GetNewestCreatedBlock();
    }
}
