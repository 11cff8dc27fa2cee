using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block that does something.</summary>
public class InstructionBackgroundHandler : BackgroundHandlerWithParameters
{
    /// <summary>Where the block's lanes begin.</summary>
    public virtual float InnerLeftOffset => WidthOfSlots + DimensionConsts.InstructionPadding;

    public override float GetHeightWithoutKnob() => DimensionConsts.VerticalUnitSize.Total;
}
