namespace Programming;

/// <summary>An interpreter that keeps something for each block.</summary>
internal interface IInstructionStateProvider
{
    object CreateInstructionState(IInstructionBlock instruction);
}
