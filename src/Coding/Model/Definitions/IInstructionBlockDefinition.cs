namespace Programming;

public interface IInstructionBlockDefinition : IBlockDefinition
{
    /// <summary>Runs all blocks of the type. None, with an error in the log, when there is no such class.</summary>
    IInstructionInterpreter? Interpreter { get; }

    int NumberOfInnerSequences { get; }
}
