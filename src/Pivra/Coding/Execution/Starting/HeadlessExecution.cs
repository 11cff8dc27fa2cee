using Kivo.Logger;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Turns lists of block types into strips that stand on no canvas.</summary>
public static class HeadlessExecution
{
    private static readonly ILog Logger = LogManager.GetLogger(typeof(HeadlessExecution));

    /// <summary>A start block, followed by one block of each type.</summary>
    /// <param name="blockTypeNames">Of blocks that take no parameters.</param>
    /// <returns>The start block; none, with an error in the log, when a block can't be made.</returns>
    public static IInstructionBlock? BuildSequence(IEnumerable<string> blockTypeNames)
    {
        try
        {
            var first = (IInstructionBlock)BlockModelFactory.CreateBlock("Start");
            var last = first;
            foreach (var typeName in blockTypeNames)
            {
                var next = (IInstructionBlock)BlockModelFactory.CreateBlock(typeName);
                if (next.Parameters.Count > 0)
                    throw new ArgumentException($"Block with typename '{typeName}' does not take zero parameters");
                SnapSystemFacade.AttachSnapPoint(next.AnchorSnapPoint!, last.GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName)!);
                last = next;
            }

            return first;
        }
        catch (Exception error)
        {
            Logger.Error("Could not instantiate blocks: " + error.Message);
            return null;
        }
    }

    /// <param name="completionAction">Told whether all of it has run.</param>
    public static void ExecuteHeadlessly(
        ExecutionType executionType, IEnumerable<string> blockTypeNames, ExecutionScope.CompletionAction completionAction)
    {
        if (BuildSequence(blockTypeNames) is { } firstInstruction)
            ExecutionEngine.Instance.ExecuteHeadlessly(executionType, firstInstruction, completionAction);
        else
            completionAction(false);
    }
}
