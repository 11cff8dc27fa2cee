using Tutorial;

namespace Halix;

/// <summary>Base of the steps that have strips dropped into a block, one after the other.</summary>
public abstract class TutorialModelBlockStep : AbstractTutorialModelBlockStep
{
    private List<int>? _remainingStripsToAdd;

    protected TutorialModelBlockCreationAction Creation => (TutorialModelBlockCreationAction)Action;

    protected bool BlocksDroppedInDropZone { get; private set; }

    protected bool StripsRemain => _remainingStripsToAdd!.Count > 0;

    public override void TearDown()
    {
        base.TearDown();
        CanvasEvents.onBlocksDroppedInModelBlockDropZone -= OnBlocksDroppedInModelBlockZone;
        Canvas.SetDisallowDeletion(false);
    }

    protected override void Setup()
    {
        base.Setup();
        CanvasEvents.onBlocksDroppedInModelBlockDropZone += OnBlocksDroppedInModelBlockZone;

        // The palette lies right below the window, and a strip that fell on it would be lost.
        Canvas.SetDisallowDeletion(true);
        _remainingStripsToAdd ??= [.. Creation.StripsToAdd.Distinct()];
        if (_remainingStripsToAdd.RemoveAll(id => !TutorialUtility.ExistsOnCanvas(FirstBlockOf(id))) > 0 && !StripsRemain && !BlocksDroppedInDropZone)
            Skip("none of its strips is on the canvas.");
    }

    protected void ShowTutorialHandOnNextStrip()
    {
        if (Hand.IsVisible || !StripsRemain || FirstBlockOf(_remainingStripsToAdd![0]) is not { } first)
            return;

        Canvas.SetDragAndDropEnabled(first, true);
        Hand.ShowHandFromBlockInScreenSpace(first, DropZone.RectTransform);
    }

    private string? FirstBlockOf(int stripId) => Tracked.GetStrip(stripId)?.ConnectedBlocks is [var first, ..] ? first : null;

    private void OnBlocksDroppedInModelBlockZone(IReadOnlyList<string> blockIds)
    {
        _remainingStripsToAdd!.Remove(Tracked.GetStripIdFromBlockId(blockIds[0]));
        foreach (var id in blockIds)
            Tracked.Forget(id);

        // What lay in the lanes of these blocks has gone along.
        _remainingStripsToAdd.RemoveAll(id => !Tracked.StripIdExists(id));
        BlocksDroppedInDropZone = true;
    }
}
