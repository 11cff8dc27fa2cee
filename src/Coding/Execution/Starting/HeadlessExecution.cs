using Kivo.Logger;
using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

/// <summary>Turns lists of block types into strips that stand on no canvas.</summary>
internal static class HeadlessExecution
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(HeadlessExecution));

    /// <summary>A start block, followed by one block of each type.</summary>
    public static PSequence BuildPSequence(IEnumerable<string> blockTypeNames) =>
        new() { instructions = [.. blockTypeNames.Prepend("Start").Select(typeName => new PInstruction(typeName, []))] };

    /// <returns>The first block; none, with an error in the log, when a block is unknown or takes parameters.</returns>
    public static IInstructionBlock? BuildSequence(PSequence sequence)
    {
        try
        {
            var first = new ProjectDeserializer(SnapSystemFacade.CreateSimpleSnapBlockWorld()).DeserializeSequence(sequence);
            for (var block = first; block is not null; block = block.NextInstruction)
            {
                if (block.Definition.ParameterDefinitions.Count > 0)
                    throw new ArgumentException($"Block with typename '{block.Definition.TypeName}' does not take zero parameters");
            }

            return first;
        }
        catch (Exception error)
        {
            Logger.Error("Could not instantiate blocks: " + error.Message);
            return null;
        }
    }

    /// <inheritdoc cref="ExecuteHeadlessly(ExecutionType, PSequence, ExecutionScope.CompletionAction)"/>
    public static void ExecuteHeadlessly(
        ExecutionType executionType, IEnumerable<string> blockTypeNames, ExecutionScope.CompletionAction completionAction) =>
        ExecuteHeadlessly(executionType, BuildPSequence(blockTypeNames), completionAction);

    /// <param name="completionAction">Told whether all of it has run.</param>
    public static void ExecuteHeadlessly(ExecutionType executionType, PSequence sequence, ExecutionScope.CompletionAction completionAction)
    {
        if (BuildSequence(sequence) is { } firstInstruction)
            ExecutionEngine.Instance.ExecuteHeadlessly(executionType, firstInstruction, completionAction);
        else
            completionAction(false);
    }
}
