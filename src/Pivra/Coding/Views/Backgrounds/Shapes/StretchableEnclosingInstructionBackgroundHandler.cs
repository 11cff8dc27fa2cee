using System.Numerics;
using Engine.Objects;
using Engine.Ui;
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a loop, which stretches over its lane.</summary>
public class StretchableEnclosingInstructionBackgroundHandler : InstructionBackgroundHandler
{
    private const float InnerOffset = 20;

    /// <summary>Of the lane: its length, and its height from the foot of a plain block to the top of the highest.</summary>
    private Vector2 innerDimensions;

    /// <summary>Shows where blocks go while the lane is empty.</summary>
    [Authored]
    public Image EmptyInnerPlaceholderImage { get; set; } = null!;

    /// <summary>From the block's left edge into the lane.</summary>
    [Authored]
    public RectTransform LeftPartRect { get; set; } = null!;

    /// <summary>From there over the lane to the block's right edge.</summary>
    [Authored]
    public RectTransform InnerPartRect { get; set; } = null!;

    public override float WidthOfParameters => WidthOfSlots + innerDimensions.X + DimensionConsts.EnclosingInstructionRightWidth;

    public override float InnerLeftOffset => WidthOfSlots;

    protected float InnerDepth => innerDimensions.X;

    protected float InnerHeight => innerDimensions.Y;

    public virtual float LeftPartWidth() => WidthOfSlots + DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth;

    public override float GetHeightWithoutKnob() => DimensionConsts.VerticalUnitSize.Total + InnerOffset;

    public override void UpdatePositionAndSize(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        if (snapPoint is { IsKnob: true, Attributes.Surface: SnapSurface.Inner })
        {
            innerDimensions = new Vector2(dimension.Depth, dimension.Side1 + DimensionConsts.UnitSize.Y);
            EmptyInnerPlaceholderImage.FillLane(dimension.Depth, connected);
        }

        base.UpdatePositionAndSize(snapPoint, dimension, connected, onlyVisual: false);
        UpdateIconPlacement();
    }

    public override void UpdateStretch()
    {
        base.UpdateStretch();
        var leftPart = LeftPartWidth();
        LeftPartRect.SetSizeDeltaWidth(leftPart);
        InnerPartRect.SetLeftOffset(leftPart);
        RectTransform.SetTopOffset(DimensionConsts.VerticalUnitSize.Total - InnerHeight);
    }

    /// <summary>The icon stands on the left part.</summary>
    public virtual void UpdateIconPlacement() => BlockView?.IconImage.RectTransform.SetAnchoredXPosition(LeftPartRect.Width / 2);

    public override void SetPaletteSize()
    {
        base.SetPaletteSize();
        if (InPalette)
            innerDimensions = EmptyInnerPlaceholderImage.ShowInPalette();
    }

    protected override void CollectGhostSources(List<List<Image>> acc)
    {
        base.CollectGhostSources(acc);
        acc.Add([EmptyInnerPlaceholderImage]);
    }
}
