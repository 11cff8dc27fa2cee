namespace Halix;

/// <summary>
/// Carries out one action that takes time. It is set up, asked in every frame, and torn down when it has raised
/// <see cref="onCompleted"/>. A pause tears it down too, and sets the same object up again: its fields are as it left them.
/// </summary>
public abstract class TutorialStep
{
    private bool isSkipped;

    public event Action? onCompleted;

    /// <summary>Whether it can be done while the hints cover the canvas.</summary>
    public virtual bool LeavesHintsOpen => false;

    /// <summary>Whether the palette is covered, but for what it singles out there. A step that takes no time says so too, or the palette would light up for a moment.</summary>
    public virtual bool CoversPalette => false;

    protected static CanvasInteractionController Canvas => ZIBHub.CanvasInteractionController;

    protected static CanvasInteractionEventHandler CanvasEvents => ZIBHub.CanvasInteractionEventHandler;

    protected static ExecutionEngineEventHandler ExecutionEvents => ZIBHub.ExecutionEngineEventHandler;

    protected TutorialController Controller { get; private set; } = null!;

    protected TutorialAction Action { get; private set; } = null!;

    protected TutorialPanel Panel { get; private set; } = null!;

    protected DeviceConnectionPanel? ConnectionPanel { get; private set; }

    /// <summary>None in an activity without hints.</summary>
    protected UIHintsPanel? HintsPanel { get; private set; }

    protected TutorialHand Hand => Panel.TutorialHand;

    protected TrackedWork Tracked => Controller.Tracked;

    /// <param name="completionTest">To be called in every frame.</param>
    public void Setup(TutorialController controller, TutorialAction action, out Func<bool> completionTest)
    {
        (Controller, Action) = (controller, action);
        Panel = UIManager.Instance.Get<TutorialPanel>() ?? throw new InvalidOperationException($"There is no tutorial panel: build the scene with {nameof(TutorialBuilder)}.");
        ConnectionPanel = UIManager.Instance.Get<DeviceConnectionPanel>();
        HintsPanel = ZIBHub.Instance.CurrentActivityData?.Hints is { Length: > 0 } ? UIManager.Instance.Get<UIHintsPanel>() : null;
        completionTest = () => CompleteIf(isSkipped) || CheckStepCompleted();
        Setup();
    }

    /// <summary>The child takes a block out of the palette. A finger that lies there already may do so in a pause, too.</summary>
    public virtual void OnBlockDraggedOntoCanvas(string blockId)
    {
    }

    /// <summary>Undoes what it has subscribed to, or switched.</summary>
    public virtual void TearDown()
    {
    }

    protected virtual void Setup()
    {
    }

    /// <summary>Ends the step through <see cref="CompleteIf"/>.</summary>
    protected abstract bool CheckStepCompleted();

    protected bool CompleteIf(bool isDone)
    {
        if (isDone)
            onCompleted?.Invoke();
        return isDone;
    }

    /// <summary>For what no child could do: the step ends when it is next asked.</summary>
    protected void Skip(string reason)
    {
        if (!isSkipped)
            Controller.LogSkipped(reason);
        isSkipped = true;
    }
}
