/*
 * Passes the engine's execution hooks on to the host as events, and lets the host set the values
 * that reporter blocks read. The constructor connects everything and Dispose undoes it, which
 * ZIBInterface calls when it stops listening. In between, the private Raise methods forward each
 * call with its arguments unchanged.
 */
using System.Globalization;
using Programming.AtomicBlocks;

namespace Programming;

internal sealed class BlockExecution : IBlockExecution, IDisposable
{
    private readonly ExecutionEngine executionEngine;

    public BlockExecution(ExecutionEngine executionEngine)
    {
        this.executionEngine = executionEngine;
        // This event belongs to the instruction's type and not to an engine, so it would keep this
        // object alive and called until Dispose removes the handler.
        SendValueOutOfZIBInstruction.OnBlockExecuted += RaiseValue;
        executionEngine.InstructionExecutionHook += RaiseInstruction;
        executionEngine.DataBlockExecutionHook += RaiseDataBlock;
        executionEngine.TriggerListeningHook += RaiseTrigger;
    }

    public event Action<int, float>? OnEventBlockExecuted;

    public event InstructionExecutionCallback? OnInstructionExecutionStartedOrEnded;

    public event Action<string, bool, EngineObject?>? OnTriggerStartedOrEndedListening;

    public event DataBlockExecutionCallback? OnDataBlockExecutionStartedOrEnded;

    /// <summary>
    /// The number becomes a global variable's name: block 7 is stored as "e7". The invariant
    /// culture keeps that name the same under every language setting.
    /// </summary>
    public void SetReporterVariable(int blockId, float value) =>
        executionEngine.RootScope.GlobalVariableScope.SetValue("e" + blockId.ToString(CultureInfo.InvariantCulture), value);

    public void Dispose()
    {
        // Named methods are used for the hooks because a removal has to name the same method that
        // was added.
        SendValueOutOfZIBInstruction.OnBlockExecuted -= RaiseValue;
        executionEngine.InstructionExecutionHook -= RaiseInstruction;
        executionEngine.DataBlockExecutionHook -= RaiseDataBlock;
        executionEngine.TriggerListeningHook -= RaiseTrigger;
    }

    private void RaiseValue(int id, float value) => OnEventBlockExecuted?.Invoke(id, value);

    private void RaiseInstruction(ExecutionType type, string block, bool started, EngineObject? instruction, IExecutionStripID? strip) =>
        OnInstructionExecutionStartedOrEnded?.Invoke(type, block, started, instruction, strip);

    private void RaiseDataBlock(ExecutionType type, string block, bool started, EngineObject? dataBlock, EngineObject? instruction, IExecutionStripID? strip) =>
        OnDataBlockExecutionStartedOrEnded?.Invoke(type, block, started, dataBlock, instruction, strip);

    private void RaiseTrigger(string block, bool listening, EngineObject? trigger) => OnTriggerStartedOrEndedListening?.Invoke(block, listening, trigger);
}
