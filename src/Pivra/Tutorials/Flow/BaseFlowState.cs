using Kivo.Logger;

namespace Halix;

/// <summary>One station of an activity. Its set-up must end in <see cref="StateManager.NextSetup"/>, or the scene never loads.</summary>
public abstract class BaseFlowState : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<BaseFlowState>();

    public abstract FlowState FlowState { get; }

    /// <summary>Does nothing unless the flow is at this state, so that a late callback can't move it.</summary>
    public void RequestMoveToNextFlowState()
    {
        if (StateManager.Instance is { } flow && flow.CurrentFlowState == FlowState)
            flow.NextAction();
    }

    protected virtual void CallOnAwake()
    {
    }

    protected virtual void CallOnDestroy()
    {
    }

    protected virtual void Setup()
    {
    }

    protected virtual void Run()
    {
    }

    protected virtual void Abort()
    {
    }

    protected sealed override void OnCreated()
    {
        StateManager.Instance?.onStateAction += OnStateAction;
        CallOnAwake();
    }

    protected sealed override void OnDestroyed()
    {
        StateManager.Instance?.onStateAction -= OnStateAction;
        CallOnDestroy();
    }

    private void OnStateAction(FlowState newFlowState, FlowAction flowAction)
    {
        if (newFlowState != FlowState)
            return;

        Logger.Debug(FormattableString.Invariant($"{World.Clock.RealTime} - BaseFlowState.OnStateAction: State = {newFlowState}, Action = {flowAction}"));
        switch (flowAction)
        {
            case FlowAction.Setup:
                Setup();
                break;
            case FlowAction.Run:
                Run();
                break;
            case FlowAction.Abort:
                Abort();
                break;
        }
    }
}
