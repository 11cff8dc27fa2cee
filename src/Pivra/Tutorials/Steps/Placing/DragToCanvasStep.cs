using System.Collections;
using Tutorial;

namespace Halix;

/// <summary>Has a block dragged from the palette to anywhere on the canvas, and let go. It begins a strip.</summary>
public class DragToCanvasStep : TutorialSingleBlockStep
{
    private string name = "";

    /// <summary>None while it is in the palette.</summary>
    private string? addedBlock;

    public override bool CoversPalette => true;

    public override void OnBlockDraggedOntoCanvas(string blockId)
    {
        Tracked.AddToCanvasBlocks(blockId);
        if (TutorialUtility.GetBlockTypeFromId(blockId) != name)
            return;

        addedBlock = blockId;
        Tracked.AddNewCodeStrip(StripId, blockId);
        Hand.HideTutorialHand();
        if (Tracked.PaletteBlocksContains(name))
            Controller.EmptyPalette();
    }

    public override void TearDown()
    {
        CanvasEvents.onBlockDeleted -= OnBlockDeleted;
        Controller.OnScreenClickWasReleased -= OnScreenClickWasReleased;
    }

    protected override void Setup()
    {
        base.Setup();
        CanvasEvents.onBlockDeleted += OnBlockDeleted;
        Controller.OnScreenClickWasReleased += OnScreenClickWasReleased;
        if (addedBlock is null)
            Controller.StartTutorialAnimationRoutine(DoSetupVisuals());
        else if (!TutorialUtility.ExistsOnCanvas(addedBlock))
            OnBlockDeleted(addedBlock);
    }

    protected override bool CheckStepCompleted() => CompleteIf(addedBlock is not null && !TutorialUtility.IsPointerDown());

    /// <inheritdoc cref="TutorialMultiBlockStep.GetPaletteBlockTypeName"/>
    protected virtual string GetPaletteBlockTypeName() => BlockType;

    private IEnumerator DoSetupVisuals()
    {
        name = GetPaletteBlockTypeName();
        if (name.Length == 0)
        {
            Skip("the child has made no such block.");
            yield break;
        }

        yield return Controller.OfferInPalette(name);
        if (addedBlock is null && SingleOutInPalette(name))
            Hand.ShowHandFromPaletteToCanvas(name);
    }

    private void OnBlockDeleted(string blockId)
    {
        Tracked.Forget(blockId);
        if (blockId != addedBlock)
            return;

        addedBlock = null;
        Controller.StartTutorialAnimationRoutine(DoSetupVisuals());
    }

    /// <summary>The child may have chosen another tab, or scrolled the block away.</summary>
    private void OnScreenClickWasReleased()
    {
        if (addedBlock is null && !Controller.IsOffered(name))
            Controller.StartTutorialAnimationRoutine(DoSetupVisuals());
    }
}
