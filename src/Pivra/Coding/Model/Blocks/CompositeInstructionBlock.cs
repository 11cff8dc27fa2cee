namespace Programming.Blocks;

/// <summary>An instruction or trigger that was built from other blocks.</summary>
public sealed class CompositeInstructionBlock(IInstructionBlockDefinition definition) : InstructionBlock(definition)
{
    /// <summary>The local variable that holds the view of the block while its canvas runs.</summary>
    public const string VIEW_OF_CONTAINING_COMPOSITE_BLOCK_KEY = "viewOfContainingCompositeBlock";
}
