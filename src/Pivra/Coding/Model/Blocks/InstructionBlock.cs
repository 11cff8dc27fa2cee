/*
 * Keeps an instruction in its program: its neighbours in the strip, the first blocks of its lanes
 * and whatever state its interpreter supplies.
 */
using Modules.SnapSystem;

namespace Programming.Blocks;

public class InstructionBlock : Block, IInstructionBlock
{
    public InstructionBlock(IInstructionBlockDefinition definition)
        : base(definition)
    {
        // Without lanes Inners stays null instead of empty, so readers have to allow for that; a
        // filled array can still hold null for an empty lane.
        if (definition.NumberOfInnerSequences > 0)
            Inners = new IInstructionBlock?[definition.NumberOfInnerSequences];
        InstructionState = (definition.Interpreter as IInstructionStateProvider)?.CreateInstructionState(this);
    }

    public IInstructionBlockDefinition InstructionDefinition => (IInstructionBlockDefinition)Definition;

    public IInstructionBlock? NextInstruction { get; internal set; }

    public IInstructionBlock? PreviousInstruction { get; internal set; }

    public IInstructionBlock?[]? Inners { get; }

    /// <summary>
    /// Also true when the block has no flow-in snap point at all.
    /// </summary>
    public bool IsFirstInstructionInSequence => GetSnapPointByName(BlockModelFactory.FlowInSnapPointName) is not { IsConnected: true };

    public object? InstructionState { get; }

    public override void OnDeleteBlock() => View = null;

    public override string ToString() => $"<InstructionBlock typename={Definition.TypeName}>";
}
