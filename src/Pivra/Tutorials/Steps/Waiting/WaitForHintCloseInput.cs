namespace Halix;

/// <summary>Has the hints closed, by their button or by pushing.</summary>
public sealed class WaitForHintCloseInput : TutorialStep
{
    public override bool LeavesHintsOpen => true;

    protected override void Setup()
    {
        if (HintsPanel is null)
        {
            Skip(WaitForHintsInput.NoHints);
            return;
        }

        HintsPanel.SetInputEnabled(true);
        Hand.ShowHandPressOn(HintsPanel.closeButton);
    }

    /// <summary>The button does nothing while the hints are still coming down, so its press alone proves nothing.</summary>
    protected override bool CheckStepCompleted() => CompleteIf(HintsPanel!.DragPanel.State == DragDownPanel.EState.Up);
}
