namespace Programming.Blocks;

/// <summary>An instruction or trigger that was built from other blocks.</summary>
public sealed class CompositeInstructionBlock(IInstructionBlockDefinition definition) : InstructionBlock(definition);
