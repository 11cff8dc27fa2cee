namespace Programming;

/// <summary>The view of a block with two lanes.</summary>
internal sealed class SwitchInstructionBlockView : InstructionBlockView
{
    public override float Width => ((SwitchInstructionBackgroundHandler)Background).BlockWidth;

    public override float Height => ((SwitchInstructionBackgroundHandler)Background).BlockHeight;
}
