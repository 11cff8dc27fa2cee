using System.Collections;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>Has a block of the palette opened: a tap on it, and one on its window.</summary>
public sealed class EnterExistingModelBlockStep : AbstractTutorialModelBlockStep
{
    public override bool CoversPalette => true;

    protected override void Setup()
    {
        base.Setup();
        Controller.StartTutorialAnimationRoutine(ShowPressOnBlock());
    }

    protected override bool CheckStepCompleted() => CompleteIf(TutorialUtility.IsModelBlockOpen);

    protected override void OnModelDropZoneOpened() => ShowPressOnDropZone();

    protected override void OnModelDropZoneClosed()
    {
        Hand.HideTutorialHand();
        Controller.StartTutorialAnimationRoutine(ShowPressOnBlock());
    }

    private IEnumerator ShowPressOnBlock()
    {
        // The window also closes on the way inside.
        yield return Pause.EndOfFrame;
        if (TutorialUtility.IsModelBlockOpen)
            yield break;

        yield return Controller.OfferInPalette(BlockType);
        if (DropZoneOpen || !SingleOutInPalette(BlockType))
            yield break;

        if (TutorialUtility.FindBlockRectTransformInPalette(BlockType)!.GetComponent<BlockPaletteView>()!.SpecialAction is EditCompositeBlockSpecial)
            Hand.ShowHandPressOnPaletteBlock(BlockType);
        else
            Skip($"'{BlockType}' can't be opened in this palette.");
    }
}
