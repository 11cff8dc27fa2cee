/*
 * Lets callers ask whether a run is complete and report block execution to it, with a flag that
 * tells entering a block from leaving it.
 */
using Engine.Objects;

namespace Programming;

/// <summary>One run of a program.</summary>
public abstract class Execution
{
    public abstract bool IsComplete { get; }

    public abstract void FireInstructionExecutionHook(string blockID, bool enter, EngineObject? instructionView, IExecutionStripID? stripID);

    public abstract void FireDataBlockExecutionHook(
        string blockID, bool enter, EngineObject? dataBlockView, EngineObject? instructionView, IExecutionStripID? stripID);
}
