using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block that gives a value.</summary>
internal sealed class RegularDataBlockBackgroundHandler : BackgroundHandlerWithParameters
{
    /// <summary>What plugs into a parameter.</summary>
    [Authored]
    public Image OutputImage { get; set; } = null!;

    public override SnapPointDimension FirstSlotSize => DimensionConsts.DataBlockHorizontalUnitSize;

    protected override float FirstSlotStart => DimensionConsts.DataBlockParameterBaseOffset;

    protected override float SlotShift => -5;

    public override float GetHeightWithoutKnob() => DimensionConsts.DataBlockHeight + DimensionConsts.DataBlockPadding;
}
