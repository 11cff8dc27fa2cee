using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block that lies around one lane.</summary>
internal abstract class OneLaneBackgroundHandler : InstructionBackgroundHandler
{
    /// <summary>Shows where blocks go while the lane is empty.</summary>
    [Authored]
    public Image EmptyInnerPlaceholderImage { get; set; } = null!;

    /// <summary>From the block's left edge into the lane.</summary>
    [Authored]
    public RectTransform LeftPartRect { get; set; } = null!;

    /// <summary>From there over the lane to the block's right edge.</summary>
    [Authored]
    public RectTransform InnerPartRect { get; set; } = null!;

    public override float WidthOfParameters => WidthOfSlots + InnerDepth + DimensionConsts.EnclosingInstructionRightWidth;

    /// <summary>The length of the lane.</summary>
    [Authored]
    protected float InnerDepth { get; private set; }

    /// <summary>From the foot of a plain block to the top of the highest in the lane.</summary>
    [Authored]
    protected float InnerHeight { get; private set; }

    public override float GetHeightWithoutKnob() => DimensionConsts.VerticalUnitSize.Total + DimensionConsts.EnclosingTopHeight;

    public override void UpdatePositionAndSize(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        if (IsLaneStart(snapPoint))
        {
            (InnerDepth, InnerHeight) = (dimension.Depth, dimension.Side1 + DimensionConsts.UnitSize.Y);
            var placeholder = EmptyInnerPlaceholderImage.RectTransform;
            placeholder.SetSizeDeltaWidth(dimension.Depth - placeholder.OffsetMin.X);
            CanvasUtility.HideOnCanvas(placeholder.Object, connected);
        }

        base.UpdatePositionAndSize(snapPoint, dimension, connected, onlyVisual);
    }

    public override void UpdateStretch()
    {
        base.UpdateStretch();
        var leftPart = LeftPartWidth();
        LeftPartRect.SetSizeDeltaWidth(leftPart);
        InnerPartRect.SetLeftOffset(leftPart);
    }

    /// <summary>There the placeholder is all that there is of the lane.</summary>
    public override void SetPaletteSize()
    {
        base.SetPaletteSize();
        if (!InPalette)
            return;

        EmptyInnerPlaceholderImage.Sprite = SpriteRepo.Instance?.GetSpriteFromName("loop_palette_back");
        EmptyInnerPlaceholderImage.Mode = ImageMode.Sliced;
        EmptyInnerPlaceholderImage.Material = null;
        EmptyInnerPlaceholderImage.RectTransform.SetAnchoredYPosition(1);
        (InnerDepth, InnerHeight) = (0, DimensionConsts.VerticalUnitSize.Total);
    }

    /// <summary>The point whose dimensions are those of what lies in the lane.</summary>
    protected static bool IsLaneStart(SnapPoint snapPoint) => snapPoint is { IsKnob: true, Attributes.Surface: SnapSurface.Inner };

    protected override void CollectGhostSources(List<List<Image>> acc)
    {
        base.CollectGhostSources(acc);
        acc.Add([EmptyInnerPlaceholderImage]);
    }
}
