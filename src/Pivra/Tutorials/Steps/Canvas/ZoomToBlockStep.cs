using System.Collections;
using Tutorial;

namespace Halix;

/// <summary>Brings one block close.</summary>
public sealed class ZoomToBlockStep : TutorialSingleBlockStep
{
    private bool completed;

    protected override void Setup()
    {
        base.Setup();
        Controller.StartTutorialAnimationRoutine(DoZoomToFitOnBlock());
    }

    protected override bool CheckStepCompleted() => CompleteIf(completed);

    private IEnumerator DoZoomToFitOnBlock()
    {
        if (TutorialUtility.FindBlockRectTransformOnCanvas(Tracked.GetBlockIdFromTypeAndStripId(BlockType, StripId)) is { } block)
        {
            ZIBHub.Instance.ZoomToFitOnBlock(block);
            yield return Pause.Seconds(ZoomToFitStep.SettleTime);
        }

        completed = true;
    }
}
