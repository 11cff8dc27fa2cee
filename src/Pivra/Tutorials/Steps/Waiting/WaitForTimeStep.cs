namespace Halix;

/// <summary>Waits for some seconds; after a pause, for all of them again.</summary>
public sealed class WaitForTimeStep : TutorialStep
{
    private double startTime;

    public override bool LeavesHintsOpen => true;

    protected override void Setup() => startTime = Controller.World.Clock.Time;

    protected override bool CheckStepCompleted() => CompleteIf(Controller.World.Clock.Time > startTime + ((TutorialValueAction)Action).Value);
}
