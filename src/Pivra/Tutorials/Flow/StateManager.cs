using System.Collections;
using Modules.Common.Singletons;

namespace Halix;

/// <summary>
/// Leads the child through an activity, from the building instructions to the tutorial, in two passes: first each
/// state sets itself up, then each runs until it asks for the next.
/// </summary>
public sealed class StateManager : SceneSingleton<StateManager>
{
    private FlowState currentSetup;
    private ExecutionEngineEventHandler? execution;

    public event Action? onSetupComplete;

    /// <summary>All states hear everything, and answer to their own name.</summary>
    public event Action<FlowState, FlowAction>? onStateAction;

    public FlowState CurrentFlowState { get; private set; }

    public bool SetupCompleted { get; private set; }

    public void Setup()
    {
        ZIBHub.ExecutionEngineController.ToggleAutoCalibration(false);
        SetupCompleted = false;
        currentSetup = CurrentFlowState = FlowState.BuildingInstructions;
        DoSetup();
    }

    /// <summary>Each state calls it once when its set-up has ended, also when that has failed.</summary>
    public void NextSetup()
    {
        if (currentSetup++ != FlowState.Tutorial)
        {
            DoSetup();
            return;
        }

        SetupCompleted = true;
        onSetupComplete?.Invoke();
    }

    public void DoAction() => onStateAction?.Invoke(CurrentFlowState, FlowAction.Run);

    public void NextAction()
    {
        if (!SetupCompleted)
            return;

        PrepareForNewAction();
        if (CurrentFlowState == FlowState.Activity)
        {
            EndFlow();
            return;
        }

        CurrentFlowState++;
        DoAction();
    }

    /// <summary>Runs all states again from the end of this frame on, without a new set-up.</summary>
    public void Reset()
    {
        AbortFlow(noConnection: false);
        CurrentFlowState = FlowState.BuildingInstructions;
        StartRoutine(DelayDoAction());
    }

    public void AbortFlow(bool noConnection)
    {
        Logger.Debug("Aborting Flow: connection = " + !noConnection);
        foreach (var state in Enum.GetValues<FlowState>())
            onStateAction?.Invoke(state, FlowAction.Abort);
    }

    protected override void Init()
    {
        base.Init();
        if (ZIBHub.Instance is null)
            return;

        execution = ZIBHub.ExecutionEngineEventHandler;
        execution.onExecutionWithoutConnection += Reset;
    }

    protected override void OnDestroyed()
    {
        execution?.onExecutionWithoutConnection -= Reset;
        base.OnDestroyed();
    }

    private static void PrepareForNewAction() => ZIBHub.DeviceConnectionController.CloseHardwareConnectionDialog();

    private static void EndFlow() => ZIBHub.ExecutionEngineController.ToggleAutoCalibration(true);

    private void DoSetup() => onStateAction?.Invoke(currentSetup, FlowAction.Setup);

    private IEnumerator DelayDoAction()
    {
        yield return Pause.EndOfFrame;
        DoAction();
    }
}
