/*
 * Shows the hand on the exit of an open model block and swaps the panel's two exit blockers
 * meanwhile. Completion is polled, so any way out of the block counts. With none open, Setup
 * changes nothing and the first check completes.
 */
using Tutorial;

namespace Halix;

/// <summary>Leads out of the block that is open, if any.</summary>
public sealed class WaitForModelBlockBackButtonInput : TutorialStep
{
    private const float HandRotation = 110;

    public override void TearDown()
    {
        Panel.SetModelBlockExitBlockerEnabled(false);
        Panel.SetModelBlockExitOnlyBlockerEnabled(false);
    }

    protected override void Setup()
    {
        if (!TutorialUtility.IsModelBlockOpen)
            return;

        Panel.SetModelBlockExitBlockerEnabled(false);
        Panel.SetModelBlockExitOnlyBlockerEnabled(true);
        Hand.ShowHandPressOn(Panel.ModelBlockExit, HandRotation);
    }

    protected override bool CheckStepCompleted() => CompleteIf(!TutorialUtility.IsModelBlockOpen);
}
