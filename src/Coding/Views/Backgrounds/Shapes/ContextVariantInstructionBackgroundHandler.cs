/*
 * Sizes a frame and a track around the lane from the dimensions of the lane's starting point.
 * UpdatePositionAndSize first fits both to those dimensions, then lets the base classes store the
 * lane's size, place the slots and call UpdateStretch, which moves the track to the end of the
 * left part. In the palette, SetPaletteSize gives them fixed sizes instead. Both ways end in
 * SplitTrack, which shares the track's height between its upper and lower piece and so needs that
 * height set beforehand.
 */
using System.Numerics;
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block that frames its lane on all sides. The blocks in the lane lie on a track.</summary>
internal sealed class ContextVariantInstructionBackgroundHandler : OneLaneBackgroundHandler
{
    private const float BorderSize = DimensionConsts.ContextblockGradientBorderSize;
    private const float ExtraLeftWidth = DimensionConsts.ContextblockExtraLeftWidth;

    private Image middleBottomTrackStretchImage = null!;
    /// <summary>
    /// The two authored sprites, kept because UpdateFrame swaps the one on the lower piece and must
    /// be able to put it back.
    /// </summary>
    private Sprite? middleBottomTrackStretchSprite;
    private Sprite? middleTopTrackStretchSprite;

    [Authored]
    public RectTransform ContextTrack { get; set; } = null!;

    /// <summary>The frame's upper left corner, and so on; all grow with what lies in the lane.</summary>
    [Authored]
    public RectTransform TopLeft { get; set; } = null!;

    [Authored]
    public RectTransform BottomLeft { get; set; } = null!;

    /// <summary>The frame's left side.</summary>
    [Authored]
    public RectTransform LeftStart { get; set; } = null!;

    [Authored]
    public RectTransform TopInner { get; set; } = null!;

    [Authored]
    public RectTransform BottomInner { get; set; } = null!;

    [Authored]
    public RectTransform MiddleTopTrackStretch { get; set; } = null!;

    [Authored]
    public RectTransform MiddleBottomTrackStretch { get; set; } = null!;

    public override float WidthOfParameters => base.WidthOfParameters + ExtraLeftWidth;

    public override float InnerLeftOffset => WidthOfSlots + ExtraLeftWidth;

    /// <summary>
    /// Slots aren't measured in the palette, so the width there is a fixed two and a half units.
    /// </summary>
    public override float LeftPartWidth() => InPalette
        ? DimensionConsts.UnitSize.X * 2.5f
        : WidthOfSlots + DimensionConsts.InstructionPadding + ExtraLeftWidth + DimensionConsts.ContextblockExtraLeftWidthSmall;

    public override void UpdatePositionAndSize(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        // Other points, such as those of parameters, leave the frame's height alone and only pass
        // through the base.
        if (IsLaneStart(snapPoint))
            UpdateFrame(dimension, connected, onlyVisual);
        base.UpdatePositionAndSize(snapPoint, dimension, connected, onlyVisual);
        // Has to follow the base call, which stores the slot's new dimensions that WidthOfSlots
        // sums. Slots 100 wide and a left image of 40 put the icon at 50 + 10 = 60.
        BlockView?.IconImage.RectTransform.SetAnchoredXPosition((WidthOfSlots / 2) + (LeftImageRect!.Width / 4));
    }

    public override void UpdateStretch()
    {
        base.UpdateStretch();
        // Starts one border before the left part ends, so that the two overlap.
        ContextTrack.SetAnchoredXPosition(LeftPartWidth() - BorderSize);
    }

    public override void SetPaletteSize()
    {
        base.SetPaletteSize();
        if (!InPalette)
            return;

        // OnFirstUpdate calls UpdateStretch after this, which sets X anew from LeftPartWidth; the
        // Y stays.
        ContextTrack.AnchoredPosition = new Vector2(2 * DimensionConsts.UnitSize.X, -1);
        ContextTrack.Size = new Vector2(DimensionConsts.UnitSize.X / 2, DimensionConsts.VerticalUnitSize.Total + (2 * BorderSize) - 2);
        SplitTrack(BorderSize);
        RectTransform.SetAnchoredYPosition(BorderSize);
        TopLeft.SetAnchoredYPosition(DimensionConsts.VerticalUnitSize.Total);
    }

    protected override void OnCreated()
    {
        // The base remembers the images' colours here, so the call must stay.
        base.OnCreated();
        middleBottomTrackStretchImage = MiddleBottomTrackStretch.GetComponent<Image>()!;
        middleBottomTrackStretchSprite = middleBottomTrackStretchImage.Sprite;
        middleTopTrackStretchSprite = MiddleTopTrackStretch.GetComponent<Image>()!.Sprite;
    }

    /// <summary>Lets the frame and the track reach over and under what lies in the lane.</summary>
    private void UpdateFrame(SnapPointDimension lane, bool connected, bool onlyVisual)
    {
        var unit = DimensionConsts.UnitSize.Y;
        // How far the lane reaches up beyond one unit; 0 for a lane whose upper side is just that,
        // which leaves the top edge one border high.
        var rise = lane.Side1 - unit;
        var top = rise + BorderSize;
        // Never less than one border. With a unit of 50 and a border of 10, a lower side of 50
        // gives max(10, -5) = 10, and one of 120 gives max(10, 65) = 65.
        var bottom = MathF.Max(BorderSize, lane.Side2 - unit - (BorderSize / 2));
        if (connected && lane.Side2 > unit)
            bottom += DimensionConsts.EnclosingTopHeight;

        foreach (var edge in (ReadOnlySpan<RectTransform>)[TopLeft, TopInner])
            SetEdge(edge, 2 * unit, top);
        foreach (var edge in (ReadOnlySpan<RectTransform>)[BottomLeft, BottomInner])
            SetEdge(edge, (-2 * unit) - BorderSize - (2 * DimensionConsts.VisualFlowSnapPointOffset.Y), bottom);

        // While the change is only visual, the lower piece looks like the upper one.
        middleBottomTrackStretchImage.Sprite = onlyVisual ? middleTopTrackStretchSprite : middleBottomTrackStretchSprite;
        // Spans the part below the lane, the part above it and the frame's left side between them.
        ContextTrack.Size = new Vector2(lane.Depth + 8 + 12, bottom + top + LeftStart.Height);
        ContextTrack.SetAnchoredYPosition(rise - 1);
        SplitTrack(bottom);
    }

    /// <param name="bottom">How much of it lies below the lane.</param>
    private void SplitTrack(float bottom)
    {
        MiddleBottomTrackStretch.SetSizeDeltaHeight(bottom);
        // The upper piece gets what the lower one and the bottom border leave, so the three add up
        // to the track's height.
        MiddleTopTrackStretch.SetSizeDeltaHeight(ContextTrack.Height - bottom - DimensionConsts.ContextblockBottomBorder);
    }

    private static void SetEdge(RectTransform edge, float y, float height)
    {
        edge.SetAnchoredYPosition(y);
        edge.SetSizeDeltaHeight(height);
    }
}
