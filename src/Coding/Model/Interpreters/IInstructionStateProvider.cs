namespace Programming;

/// <summary>An interpreter that keeps something for each block.</summary>
public interface IInstructionStateProvider
{
    object CreateInstructionState(IInstructionBlock instruction);
}
