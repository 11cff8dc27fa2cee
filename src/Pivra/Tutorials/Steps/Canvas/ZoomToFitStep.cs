using System.Collections;

namespace Halix;

/// <summary>Brings all blocks into view.</summary>
public sealed class ZoomToFitStep : TutorialStep
{
    /// <summary>Seconds that the camera is given.</summary>
    internal const float SettleTime = 0.5f;

    private bool completed;

    protected override void Setup() => Controller.StartTutorialAnimationRoutine(DoWaitForZoomToFit());

    protected override bool CheckStepCompleted() => CompleteIf(completed);

    private IEnumerator DoWaitForZoomToFit()
    {
        ZIBHub.Instance.CanvasZoomToFit();
        yield return Pause.Seconds(SettleTime);
        completed = true;
    }
}
