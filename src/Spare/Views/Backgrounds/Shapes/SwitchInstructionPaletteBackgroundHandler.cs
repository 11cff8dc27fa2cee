namespace Programming;

/// <summary>The body of a switch that is only ever shown in the palette.</summary>
internal sealed class SwitchInstructionPaletteBackgroundHandler : InstructionBackgroundHandler
{
    private const float BlockHeight = 173;

    [Authored]
    public List<RectTransform> EmptyInnerPlaceholders { get; set; } = [];

    public override float GetHeightWithoutKnob() => BlockHeight;

    public override void UpdateStretch()
    {
    }
}
