/*
 * Models one instruction or trigger in a strip: its neighbours, the lanes that it encloses and its
 * own interpreter state. The links to neighbours are set from elsewhere in the assembly; this
 * class only holds them. A tap on a start block goes through SingleTapAction to the
 * ExecutionManager, which runs the strip or toggles the trigger.
 */
using Modules.SnapSystem;

namespace Programming.Blocks;

public class InstructionBlock : Block, IInstructionBlock
{
    public InstructionBlock(IInstructionBlockDefinition definition)
        : base(definition)
    {
        if (definition.NumberOfInnerSequences > 0)
            Inners = new IInstructionBlock?[definition.NumberOfInnerSequences];
        // The interpreter gets this block itself, so Inners must be set up before. Interpreters
        // that provide no state leave this null.
        InstructionState = (definition.Interpreter as IInstructionStateProvider)?.CreateInstructionState(this);
    }

    public IInstructionBlockDefinition InstructionDefinition => (IInstructionBlockDefinition)Definition;

    public IInstructionBlock? NextInstruction { get; internal set; }

    public IInstructionBlock? PreviousInstruction { get; internal set; }

    public IInstructionBlock?[]? Inners { get; }

    /// <summary>
    /// Also true for a block without a flow-in point, such as a start block: a null snap point
    /// fails the pattern too.
    /// </summary>
    public bool IsFirstInstructionInSequence => GetSnapPointByName(BlockModelFactory.FlowInSnapPointName) is not { IsConnected: true };

    public object? InstructionState { get; }

    /// <summary>A start block runs its strip; a trigger is armed, or disarmed.</summary>
    public override void SingleTapAction()
    {
        if (Definition.Shape != BlockShape.Start || !ExecutionEngine.AllowExecuteOnSingleTap)
            return;

        if (StartsStripWhenTapped)
        {
            ExecutionManager.Instance.StartRootExecutionThread(this, null);
        }
        else if (Definition is ITriggerBlockDefinition)
        {
            // IsPulsing is read before the toggle, so it still tells the state that the tap is
            // about to end.
            SnapSystemConfiguration.SnapSoundRepo?.PlaySound(IsPulsing ? "DisableTrigger" : "EnableTrigger");
            ExecutionManager.Instance.ToggleTriggerThread(this);
        }
    }

    public override void OnDeleteBlock() => View = null;

    private bool StartsStripWhenTapped => Definition is ICompositeTriggerBlockDefinition composite
        ? composite.SerializableBlockDefinition.variant
        : Definition.TypeName is "Start" or "EventStart";

    public override string ToString() => $"<InstructionBlock typename={Definition.TypeName}>";
}
