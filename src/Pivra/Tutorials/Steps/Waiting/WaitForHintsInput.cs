/*
 * Points the hand at the hints tab and ends on a tap or once the panel is down. Setup skips the
 * step if there is no hints panel, and the base tests that before it calls the check, which relies
 * on the panel.
 */
namespace Halix;

/// <summary>Has the hints opened, by a tap on their tab or by pulling.</summary>
public sealed class WaitForHintsInput : TutorialStep
{
    internal const string NoHints = "the activity has no hints.";

    private bool _hintsClicked;

    public override bool LeavesHintsOpen => true;

    public override void TearDown() => HintsPanel?.DragPanel.onDragHandleClicked -= OnHandleClicked;

    protected override void Setup()
    {
        if (HintsPanel is null)
        {
            Skip(NoHints);
            return;
        }

        HintsPanel.DragPanel.onDragHandleClicked += OnHandleClicked;
        HintsPanel.SetInputEnabled(true);
        Hand.ShowHandPressOn(HintsPanel.DragTab, TutorialHand.HandRotationFromLeft);
    }

    /// <summary>
    /// Hints that are already down complete the step at its first check.
    /// </summary>
    protected override bool CheckStepCompleted() => CompleteIf(_hintsClicked || HintsPanel!.DragPanel.State == DragDownPanel.EState.Down);

    private void OnHandleClicked() => _hintsClicked = true;
}
