using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block that does something.</summary>
internal class InstructionBackgroundHandler : BackgroundHandlerWithParameters
{
    /// <summary>Where the block's lanes begin.</summary>
    public virtual float InnerLeftOffset => WidthOfSlots + DimensionConsts.InstructionPadding;

    /// <summary>From the block's left edge to the end of what stands before the lanes.</summary>
    public virtual float LeftPartWidth() => WidthOfSlots + DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth;

    public override float GetHeightWithoutKnob() => DimensionConsts.VerticalUnitSize.Total;
}
