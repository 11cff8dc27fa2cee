using System.Collections;
using Tutorial;

namespace Halix;

/// <summary>
/// Base of the steps that have a block snapped to one on the canvas. The hand leads from the palette; when the block is
/// dropped half-way, from where it lies; and when it is thrown away, from the palette again.
/// </summary>
public abstract class TutorialMultiBlockStep : TutorialSingleBlockStep
{
    public override bool CoversPalette => true;

    protected string SourceBlockTypeName { get; private set; } = "";

    /// <summary>None while the block is in the palette.</summary>
    protected string? SourceBlockIdOnCanvas { get; private set; }

    protected string TargetBlockTypeName { get; private set; } = "";

    protected string? TargetBlockId { get; private set; }

    /// <summary><see cref="TutorialHand.WholeBlock"/>, or the target's first lane.</summary>
    protected virtual int SnapPoint => TutorialHand.WholeBlock;

    public override void OnBlockDraggedOntoCanvas(string blockId)
    {
        Tracked.AddToCanvasBlocks(blockId);
        Hand.HideTutorialHand();
        if (TutorialUtility.GetBlockTypeFromId(blockId) != SourceBlockTypeName)
            return;

        Tracked.AddNewCodeStrip(StripId, blockId);
        SourceBlockIdOnCanvas = blockId;
        Controller.EmptyPalette();
    }

    public override void TearDown()
    {
        Controller.OnScreenWasClicked -= OnScreenWasClicked;
        Controller.OnScreenClickWasReleased -= OnScreenClickWasReleased;
        CanvasEvents.onBlockConnected -= OnSnapChanged;
        CanvasEvents.onBlockDeleted -= OnBlockDeleted;
    }

    protected override void Setup()
    {
        base.Setup();
        var target = ((TutorialMultiBlockAction)Action).TargetBlock;
        TargetBlockTypeName = Controller.GetUsableBlockTypeName(target.BlockType!);
        TargetBlockId = RequireBlock(TargetBlockTypeName, target.StripId);
        if (TutorialUtility.FindBlock(TargetBlockId) is not { } targetBlock)
            return;

        if (TutorialHandUtility.GetSnapPoint(targetBlock, SnapPoint) is not { } joint)
        {
            Skip($"nothing snaps to '{TargetBlockTypeName}' there.");
            return;
        }

        // Where the place is taken, the block has to go between.
        Canvas.SetDisallowMiddleSnap(!joint.IsConnected);
        if (SourceBlockIdOnCanvas is { } placed && !TutorialUtility.ExistsOnCanvas(placed))
            ForgetSource();
        if (SourceBlockIdOnCanvas is null)
            OfferSource();
        else
            TakeUpAgain(SourceBlockIdOnCanvas, isSnapped: joint.ConnectedTo?.SnapBlock.Name() == SourceBlockIdOnCanvas);

        Controller.OnScreenWasClicked += OnScreenWasClicked;
        Controller.OnScreenClickWasReleased += OnScreenClickWasReleased;
        CanvasEvents.onBlockConnected += OnSnapChanged;
        CanvasEvents.onBlockDeleted += OnBlockDeleted;
    }

    protected override bool CheckStepCompleted()
    {
        if (CompleteIf(IsCompleted()))
            return true;

        if (CanRunTutorialStep() && !TutorialUtility.IsPointerDown() && SourceBlockIdOnCanvas is not null)
            Hand.ShowHandFromBlockToBlock(SourceBlockIdOnCanvas, TargetBlockId!, SnapPoint);
        return false;
    }

    /// <param name="innerIndex">The lane that it went into; -1 for behind the destination.</param>
    protected abstract void OnBlockConnected(string destination, string movedBlock, int innerIndex);

    /// <summary>Asked whenever the block is to come out of the palette; empty where there is none.</summary>
    protected virtual string GetPaletteBlockTypeName() => BlockType;

    protected virtual bool IsCompleted() => Tracked.HasType(SourceBlockTypeName) && Tracked.IsTypesConnected(TargetBlockTypeName, SourceBlockTypeName);

    protected virtual bool CanRunTutorialStep() => true;

    protected IEnumerator ShowTutorialHand()
    {
        Canvas.SetBlockSnappability(TargetBlockId!, true);
        if (SourceBlockIdOnCanvas is not null)
        {
            Canvas.SetBlockSnappability(SourceBlockIdOnCanvas, true);
            yield break;
        }

        yield return Pause.EndOfFrame;
        yield return Controller.OfferInPalette(SourceBlockTypeName);
        if (SourceBlockIdOnCanvas is not null || !SingleOutInPalette(SourceBlockTypeName))
            yield break;

        if (ZIBHub.Instance.MeasureBlock(SourceBlockTypeName) is null)
            Skip($"'{SourceBlockTypeName}' snaps behind nothing.");
        else
            Hand.ShowHandFromPaletteToBlock(SourceBlockTypeName, TargetBlockId!, SnapPoint);
    }

    private void OfferSource()
    {
        SourceBlockTypeName = GetPaletteBlockTypeName();
        if (SourceBlockTypeName.Length == 0)
            Skip("the child has made no such block.");
        else
            Controller.StartTutorialAnimationRoutine(ShowTutorialHand());
    }

    /// <param name="isSnapped">A drag that went on into the pause has ended well.</param>
    private void TakeUpAgain(string sourceId, bool isSnapped)
    {
        Canvas.SetBlockSnappability(TargetBlockId!, true);
        Canvas.SetBlockSnappability(sourceId, true);
        Canvas.SetDragAndDropEnabled(sourceId, true);
        Controller.EmptyPalette();
        if (isSnapped)
            OnBlockConnected(TargetBlockId!, sourceId, SnapPoint);
    }

    private void ForgetSource()
    {
        Tracked.Forget(SourceBlockIdOnCanvas!);
        SourceBlockIdOnCanvas = null;
    }

    private void OnSnapChanged(string destination, string? movedBlock, bool isConnected, int innerIndex)
    {
        if (isConnected && movedBlock is not null && movedBlock == SourceBlockIdOnCanvas)
            OnBlockConnected(destination, movedBlock, innerIndex);
    }

    private void OnBlockDeleted(string blockId)
    {
        if (blockId != SourceBlockIdOnCanvas)
            return;

        ForgetSource();
        OfferSource();
    }

    private void OnScreenWasClicked()
    {
        if (CanRunTutorialStep())
            Hand.HideTutorialHand();
    }

    private void OnScreenClickWasReleased()
    {
        if (CanRunTutorialStep() && !IsCompleted())
            Controller.StartTutorialAnimationRoutine(ShowTutorialHand());
    }
}
