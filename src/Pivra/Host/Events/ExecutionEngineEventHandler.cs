using Programming;

namespace Halix;

/// <summary>Tells the app what runs.</summary>
public sealed class ExecutionEngineEventHandler : IBaseEventHandler
{
    /// <param name="block">None for a block that isn't on the canvas.</param>
    public delegate void OnExecutionStartedOrEnded(ExecutionType executionType, string blockTypeName, bool started, EngineObject? block, object? stripExecutionId);

    /// <summary>A program has started (true) or ended.</summary>
    public event Action<bool>? onCodeExecutionCallBack;

    /// <summary>A run was refused, since no hub is ready.</summary>
    public event Action? onExecutionWithoutConnection;

    /// <summary>A calibration has started (true) or ended.</summary>
    public event Action<bool>? onCalibrationCallBack;

    /// <inheritdoc cref="IBlockExecution.OnTriggerStartedOrEndedListening"/>
    public event Action<string, bool, EngineObject?>? onTriggerStartedOrEndedListening;

    /// <summary>For each instruction of a program, but not of a calibration.</summary>
    public event OnExecutionStartedOrEnded? onExecutionStartedOrEnded;

    /// <summary>Whether a program runs.</summary>
    public bool IsExecuting { get; private set; }

    public bool IsCalibrating { get; private set; }

    public void OnZIBInitialized(IZIBInterface zibInterface)
    {
        zibInterface.OnExecutionStatusChanged += ExecutionCallback;
        zibInterface.BlockExecution.OnInstructionExecutionStartedOrEnded += OnInstructionExecutionStartedOrEnded;
        zibInterface.BlockExecution.OnTriggerStartedOrEndedListening += OnTrigger;
        zibInterface.OnExecuteRequestWithoutRequiredConnection += OnRefused;
    }

    public void OnCodingComponentDisposed(IZIBInterface zibInterface)
    {
        zibInterface.OnExecutionStatusChanged -= ExecutionCallback;
        zibInterface.BlockExecution.OnInstructionExecutionStartedOrEnded -= OnInstructionExecutionStartedOrEnded;
        zibInterface.BlockExecution.OnTriggerStartedOrEndedListening -= OnTrigger;
        zibInterface.OnExecuteRequestWithoutRequiredConnection -= OnRefused;
    }

    public void ExecutionCallback(ExecutionType type, bool state)
    {
        if (type == ExecutionType.Program)
        {
            IsExecuting = state;
            onCodeExecutionCallBack?.Invoke(state);
        }
        else
        {
            IsCalibrating = state;
            onCalibrationCallBack?.Invoke(state);
        }
    }

    private void OnInstructionExecutionStartedOrEnded(ExecutionType type, string blockTypeName, bool started, EngineObject? block, object? strip)
    {
        if (type == ExecutionType.Program)
            onExecutionStartedOrEnded?.Invoke(type, blockTypeName, started, block, strip);
    }

    private void OnTrigger(string name, bool listening, EngineObject? block) => onTriggerStartedOrEndedListening?.Invoke(name, listening, block);

    private void OnRefused() => onExecutionWithoutConnection?.Invoke();
}
