using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>
/// The body of a loop without end: a small left part, a bar over the lane, and a right part that bears the icon and keeps
/// its height. Over a high lane an arm rises from there to the bar.
/// </summary>
internal sealed class LoopForeverInstructionBackgroundHandler : StretchableEnclosingInstructionBackgroundHandler
{
    private const float LeftWidth = 54;
    private const float TopStretchHeight = 97;
    private const float TopStretchWidth = 59;
    private const float TopStretchWidthBesideArm = 33;
    private const float RightVerticalStretchWidth = 29;
    private const float OutlineHeight = 3;
    private const float TopInnerRightOffset = 9;

    /// <summary>The bar over the lane.</summary>
    [Authored]
    public RectTransform TopInnerRightRect { get; set; } = null!;

    [Authored]
    public RectTransform RightPartRect { get; set; } = null!;

    /// <summary>The upper edge of the right part, between its arm and its icon.</summary>
    [Authored]
    public RectTransform TopStretchRect { get; set; } = null!;

    /// <summary>What the arm stands on.</summary>
    [Authored]
    public Image TopStretchNoHighlightImage { get; set; } = null!;

    /// <summary>The arm.</summary>
    [Authored]
    public Image RightVerticalStretchImage { get; set; } = null!;

    public RectTransform TopStretchNoHighlightRect => TopStretchNoHighlightImage.RectTransform;

    public RectTransform RightVerticalStretchRect => RightVerticalStretchImage.RectTransform;

    public override float InnerLeftOffset => LeftWidth - DimensionConsts.InstructionPadding;

    public override float LeftPartWidth() => LeftWidth;

    public override void UpdateIconPlacement()
    {
    }

    public override void UpdateStretch()
    {
        var rise = InnerHeight - DimensionConsts.VerticalUnitSize.Total;
        var isTall = rise > 0;
        TopInnerRightRect.SetAnchoredXPosition(-(RightPartRect.Width + RightStretchRect!.Width));
        TopInnerRightRect.SetSizeDeltaWidth(
            (InnerDepth.Approximately(0) ? DimensionConsts.DefaultEmptyInnerWidthPalette : InnerDepth) - TopInnerRightOffset);

        PlaceUnderTop(TopStretchRect, rise, TopStretchHeight);
        TopStretchRect.SetSizeDeltaWidth(isTall ? TopStretchWidthBesideArm : TopStretchWidth);
        if (isTall)
        {
            RightVerticalStretchRect.SetAnchoredXPosition(TopInnerRightRect.AnchoredPosition.X + RightVerticalStretchWidth);
            RightVerticalStretchRect.SetBottomOffset(GetHeightWithoutKnob() - OutlineHeight);
            RightVerticalStretchRect.SetSizeDeltaWidth(RightVerticalStretchWidth);
            PlaceUnderTop(TopStretchNoHighlightRect, rise + OutlineHeight, TopStretchHeight - OutlineHeight);
        }

        CanvasUtility.HideOnCanvas(RightVerticalStretchImage.Object, !isTall);
        CanvasUtility.HideOnCanvas(TopStretchNoHighlightImage.Object, !isTall);
        RectTransform.SetTopOffset(-rise);
    }

    private static void PlaceUnderTop(RectTransform place, float distance, float height)
    {
        place.SetAnchoredYPosition(-distance);
        place.SetSizeDeltaHeight(height);
    }
}
