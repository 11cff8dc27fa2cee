namespace Programming;

/// <summary>The running blocks as the host sees them.</summary>
public interface IBlockExecution
{
    /// <summary>A block has sent a value out to the host, under a number.</summary>
    event Action<int, float>? OnEventBlockExecuted;

    /// <summary>Sets what the blocks report that ask the host for this number.</summary>
    void SetReporterVariable(int blockId, float value);

    event InstructionExecutionCallback? OnInstructionExecutionStartedOrEnded;

    /// <summary>Tells the trigger's name, whether it listens now, and the object that draws it.</summary>
    event Action<string, bool, EngineObject?>? OnTriggerStartedOrEndedListening;

    event DataBlockExecutionCallback? OnDataBlockExecutionStartedOrEnded;
}
