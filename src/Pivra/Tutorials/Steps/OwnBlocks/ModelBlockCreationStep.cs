using System.Collections;
using Tutorial;

namespace Halix;

/// <summary>Has a block of the child's own made of strips, and entered if the action says so.</summary>
public sealed class ModelBlockCreationStep : TutorialModelBlockStep
{
    private string currentModelBlock = "";

    public override bool CoversPalette => true;

    private bool IsDone => !StripsRemain && (!Creation.EnterOnFinish || TutorialUtility.IsModelBlockOpen);

    protected override void Setup()
    {
        base.Setup();
        if (IsDone)
            return;

        ZIBHub.PaletteLoadingController.LoadModelBlockCreationPalette();
        Tracked.ClearPaletteBlocks();
        Controller.StartTutorialAnimationRoutine(PromptUserToOpenDropzoneOnBlock());
    }

    protected override bool CheckStepCompleted()
    {
        if (CompleteIf(IsDone))
            return true;
        if (!DropZoneOpen)
            return false;

        if (TutorialUtility.IsPointerDown())
            Hand.HideTutorialHand();
        else if (StripsRemain)
            ShowTutorialHandOnNextStrip();
        else if (!Hand.IsVisible)
            ShowPressOnDropZone();
        return false;
    }

    protected override void OnModelDropZoneOpened()
    {
        Hand.HideTutorialHand();
        Panel.SetModelBlockCreationBlockerEnabled(true);
        currentModelBlock = TutorialUtility.GetNewestCreatedBlock();
        Panel.BlockPalette(currentModelBlock);
    }

    protected override void OnModelDropZoneClosed()
    {
        Hand.HideTutorialHand();
        Controller.StartTutorialAnimationRoutine(PromptUserToOpenDropzoneOnBlock());
    }

    /// <summary>A block that was left empty is gone again, and has to be made anew.</summary>
    private IEnumerator PromptUserToOpenDropzoneOnBlock()
    {
        yield return Pause.EndOfFrame;
        if (IsDone || DropZoneOpen)
            yield break;

        Panel.SetModelBlockCreationBlockerEnabled(false);
        if (BlocksDroppedInDropZone)
        {
            Panel.BlockPalette(currentModelBlock);
            Hand.ShowHandPressOnPaletteBlock(currentModelBlock);
        }
        else
        {
            Panel.BlockPaletteExcept(TutorialUtility.FindCreateModelBlockPaletteButton());
            Hand.ShowHandPressOnCreateModelBlock();
        }
    }
}
