namespace Halix;

public sealed class ExecutionEngineEventHandler
{
    /// <summary>A program has started (true) or ended.</summary>
    public Action<bool>? onCodeExecutionCallBack;

    /// <summary>A calibration has started (true) or ended.</summary>
    public Action<bool>? onCalibrationCallBack;
}
