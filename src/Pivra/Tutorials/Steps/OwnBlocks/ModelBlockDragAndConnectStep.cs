using Tutorial;

namespace Halix;

/// <summary>Has the block that the child made last snapped behind another.</summary>
public class ModelBlockDragAndConnectStep : DragAndConnectStep
{
    protected override string GetPaletteBlockTypeName()
    {
        LoadPaletteFromAction();
        Tracked.ClearPaletteBlocks();
        return TutorialUtility.GetNewestCreatedBlock();
    }

    protected virtual void LoadPaletteFromAction() => ZIBHub.PaletteLoadingController.LoadModelBlockDragPalette();
}
