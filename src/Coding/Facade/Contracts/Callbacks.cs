namespace Programming;

/// <param name="rightOperation">The block that now follows, or that no longer does; none for a lane that is made empty.</param>
/// <param name="innerIndex">The lane of the left block, or −1 when the right one follows behind it.</param>
public delegate void InstructionSnappingCallback(string leftOperation, string? rightOperation, bool connected, int innerIndex);

/// <param name="reporter">The block that now gives the value; none when one was taken out.</param>
public delegate void ReporterSnappingCallback(string parameterOwner, string? reporter, bool connected, int parameterIndex);

/// <param name="instruction">None for a block that isn't on the canvas.</param>
public delegate void InstructionExecutionCallback(ExecutionType executionType, string blockTypeName, bool started, EngineObject? instruction, object? stripExecutionId);

/// <param name="instruction">The one that asks for the value.</param>
public delegate void DataBlockExecutionCallback(
    ExecutionType executionType, string blockTypeName, bool started, EngineObject? dataBlock, EngineObject? instruction, object? stripExecutionId);
