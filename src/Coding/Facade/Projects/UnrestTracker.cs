/*
 * Turns what the engine and the widget panel report into one Unrest value. The handlers write to
 * four switches, each built with UpdateState as its callback, and UpdateState compares the flags
 * computed from them with CurrentUnrest and tells the owner about a difference. Cleanup has to be
 * called at the end, or the engine and the panel keep hold of this tracker.
 */
namespace Programming;

/// <summary>Follows the engine and the widget panel, and sums up what keeps the open project from being at rest.</summary>
internal sealed class UnrestTracker
{
    private readonly ExecutionEngine engine = ExecutionEngine.Instance;
    private readonly UIBlockWidgetPanel? widgets = UIBlockWidgetPanel.Instance;
    private readonly Action<Unrest> onChange;
    /// <summary>
    /// Kept apart from the program's switch, so that a calibration that ends while a program still
    /// runs leaves StripRunning set.
    /// </summary>
    private readonly TriggeringBool calibrationExecutionIsActive;
    private readonly TriggeringBool programExecutionIsActive;
    private readonly TriggeringBool triggersAreActive;
    private readonly TriggeringBool uiIsVisible;

    /// <summary>
    /// True while onChange runs. A nested UpdateState then returns at once and leaves the new state
    /// to the loop that is already going.
    /// </summary>
    private bool isTelling;

    public UnrestTracker(Action<Unrest> onChange)
    {
        this.onChange = onChange;
        // The switches have to exist before the subscriptions below, whose handlers write to them.
        calibrationExecutionIsActive = new TriggeringBool(false, UpdateState);
        programExecutionIsActive = new TriggeringBool(false, UpdateState);
        triggersAreActive = new TriggeringBool(false, UpdateState);
        uiIsVisible = new TriggeringBool(false, UpdateState);

        engine.SubscribeToState(OnExecutionReplaced);
        engine.RegisterExecutionStatusChangedAction(OnExecutionStatusChanged);
        engine.RegisterTriggerStatusChangedAction(OnTriggerStatusChanged);
        widgets?.OnUIPanelVisibilityChanged += OnWidgetsShown;
        // The event tells only of later changes, so a panel that is already showing is read here.
        OnWidgetsShown(widgets is { IsAnyWidgetsActive: true });
    }

    public Unrest CurrentUnrest { get; private set; }

    /// <summary>
    /// A running program with visible widgets gives 1 | 8 = 9.
    /// </summary>
    private Unrest Flags =>
        (calibrationExecutionIsActive.Value || programExecutionIsActive.Value ? Unrest.StripRunning : Unrest.None)
        | (triggersAreActive.Value ? Unrest.TriggersActive : Unrest.None)
        | (uiIsVisible.Value ? Unrest.UINotAtRest : Unrest.None);

    public void Cleanup()
    {
        engine.UnsubscribeFromState(OnExecutionReplaced);
        engine.UnregisterExecutionStatusChangedAction(OnExecutionStatusChanged);
        engine.UnregisterTriggerStatusChangedAction(OnTriggerStatusChanged);
        widgets?.OnUIPanelVisibilityChanged -= OnWidgetsShown;
    }

    /// <summary>
    /// When no execution follows, the pattern fails on null and the triggers count as inactive.
    /// </summary>
    private void OnExecutionReplaced(Execution? old, Execution? next) => triggersAreActive.Value = next is { HasAnyActiveTriggers: true };

    private void OnExecutionStatusChanged(Execution execution, bool isRunning) =>
        (execution.ExecutionType == ExecutionType.Calibration ? calibrationExecutionIsActive : programExecutionIsActive).Value = isRunning;

    private void OnTriggerStatusChanged(bool isActive) => triggersAreActive.Value = isActive;

    private void OnWidgetsShown(bool isVisible) => uiIsVisible.Value = isVisible;

    /// <summary>A listener may start or stop the program: of that all are told when they have heard the first change.</summary>
    private void UpdateState()
    {
        // The flags are computed anew on each pass, so a change made by the listener gets a pass
        // of its own. While onChange runs, CurrentUnrest still holds the old value; it moves on
        // even if the listener throws.
        while (!isTelling && Flags is var flags && flags != CurrentUnrest)
        {
            isTelling = true;
            try
            {
                onChange(flags);
            }
            finally
            {
                (isTelling, CurrentUnrest) = (false, flags);
            }
        }
    }
}
