/*
 * Lays out the body of a block with two lanes from the dimensions of what hangs in them.
 * Initialize looks up the snap point of each lane and does a first layout. Later,
 * UpdatePositionAndSize compares the reported snap point with those two and stores its dimension
 * before calling the base. The computed widths and heights read the stored pair, and UpdateStretch
 * applies them to the rects, so a dimension has to be stored before the stretch is updated.
 */
using Modules.Common.Extensions;
using Modules.SnapSystem;
using Modules.SnapSystem.Formula;

namespace Programming;

/// <summary>The body of a block with two lanes. The shorter one is filled up to the length of the longer.</summary>
internal sealed class SwitchInstructionBackgroundHandler : InstructionBackgroundHandler
{
    private const float PlaceholderWidth = 160;

    [Authored]
    private SnapPoint? topInnerSnapPoint;

    [Authored]
    private SnapPoint? bottomInnerSnapPoint;

    [Authored]
    private SnapPointDimension topInnerDims;

    [Authored]
    private SnapPointDimension bottomInnerDims;

    /// <summary>Show where blocks go while a lane is empty, that of the lower lane first.</summary>
    [Authored]
    public List<Image> EmptyInnerPlaceholders { get; set; } = [];

    [Authored]
    public RectTransform LeftPartRect { get; set; } = null!;

    /// <summary>All that lies around the lanes.</summary>
    [Authored]
    public RectTransform InnerStartRect { get; set; } = null!;

    /// <summary>What is around the lower lane. What is around the upper one ends where it begins.</summary>
    [Authored]
    public RectTransform BottomInnerRect { get; set; } = null!;

    [Authored]
    public RectTransform TopInnerRect { get; set; } = null!;

    /// <summary>Takes its place in the palette.</summary>
    [Authored]
    public RectTransform PaletteInnerRect { get; set; } = null!;

    [Authored]
    public InnerLane TopLane { get; set; } = null!;

    [Authored]
    public InnerLane BottomLane { get; set; } = null!;

    [Authored]
    public Image? TopInnerIcon { get; set; }

    [Authored]
    public Image? BottomInnerIcon { get; set; }

    public override float InnerLeftOffset => WidthOfSlots + DimensionConsts.SwitchMiddleWidth;

    /// <summary>
    /// Both lanes share this width, which doesn't fall below DefaultEmptyInnerWidth even when both
    /// are empty. UpdateStretch then fills each lane by its own difference to it.
    /// </summary>
    public float InnerWidth => MathF.Max(
        DimensionConsts.DefaultEmptyInnerWidth,
        MaxWithGapMinimum.Compute(topInnerDims.Depth, bottomInnerDims.Depth, DimensionConsts.MinimumLaneStretch));

    /// <summary>
    /// Takes Side2 from the upper lane but Side1 from the lower one, so the two dimensions can't be
    /// swapped. With both at zero, InnerAir and one vertical unit still remain.
    /// </summary>
    public float BlockHeight => topInnerDims.Side2 + bottomInnerDims.Side1 + DimensionConsts.InnerAir + DimensionConsts.VerticalUnitSize.Total;

    /// <summary>
    /// Counts the slots as at least one horizontal unit wide, so a block with few or narrow
    /// parameters keeps a minimum width.
    /// </summary>
    public float BlockWidth => MathF.Max(DimensionConsts.HorizontalUnitSize.Total, WidthOfSlots)
        + DimensionConsts.SwitchMiddleWidth + InnerWidth + DimensionConsts.SwitchRightWidth + DimensionConsts.RightConnectorWidth;

    public override float GetHeightWithoutKnob() => BlockHeight;

    public override void Initialize(ISnapBlock snapBlock)
    {
        // The template builds the placeholders with no width, so they get theirs here.
        foreach (var placeholder in EmptyInnerPlaceholders)
            placeholder.RectTransform.SetSizeDeltaWidth(PlaceholderWidth);
        // Index 0 is the upper lane and 1 the lower, the reverse of the order in
        // EmptyInnerPlaceholders.
        topInnerSnapPoint = snapBlock.GetSnapPointByName(BlockModelFactory.GetInnerStartSnapPointName(0));
        bottomInnerSnapPoint = snapBlock.GetSnapPointByName(BlockModelFactory.GetInnerStartSnapPointName(1));
        UpdateStretch();
    }

    public override void UpdatePositionAndSize(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        if (snapPoint == topInnerSnapPoint)
        {
            // Stored before the base call below, so that whatever reads InnerWidth or BlockHeight
            // from then on sees the new value. A snap point that is neither lane's, such as a
            // parameter's, changes no lane and just goes on to the base.
            topInnerDims = dimension;
            // The list starts with the lower lane, so the upper one's placeholder is at index 1.
            CanvasUtility.HideOnCanvas(EmptyInnerPlaceholders[1].Object, connected);
        }
        else if (snapPoint == bottomInnerSnapPoint)
        {
            bottomInnerDims = dimension;
            CanvasUtility.HideOnCanvas(EmptyInnerPlaceholders[0].Object, connected);
        }

        // The base is given false here, whatever the caller passed for onlyVisual.
        base.UpdatePositionAndSize(snapPoint, dimension, connected, onlyVisual: false);
        UpdateIconPlacement();
    }

    public override void UpdateStretch()
    {
        base.UpdateStretch();
        // The inner rect starts exactly where the left part ends. InnerLeftOffset lies
        // SwitchMiddleWidth minus InstructionPadding further right, which is the template's
        // LaneStart.
        var leftPart = WidthOfSlots + DimensionConsts.InstructionPadding;
        LeftPartRect.SetSizeDeltaWidth(leftPart);
        InnerStartRect.SetLeftOffset(leftPart);
        // The filler takes up what the lane's content leaves free: with an InnerWidth of 300 and
        // depths of 300 and 220, the upper lane gets 0 and the lower one 80.
        TopLane.SetLeftWidth(InnerWidth - topInnerDims.Depth);
        BottomLane.SetLeftWidth(InnerWidth - bottomInnerDims.Depth);

        // One value serves as the height of the lower rect and the bottom offset of the upper one,
        // so they meet without gap or overlap. If Side1 were 100 and UnitSize.Y 20, both would be
        // 120.
        var bottomHeight = bottomInnerDims.Side1 + DimensionConsts.UnitSize.Y;
        BottomInnerRect.SetSizeDeltaHeight(bottomHeight);
        TopInnerRect.SetBottomOffset(bottomHeight);
    }

    /// <summary>The icon stands on the left part.</summary>
    public void UpdateIconPlacement() => BlockView?.IconImage.RectTransform.SetAnchoredXPosition(LeftPartWidth() / 2);

    public override void SetPaletteSize()
    {
        base.SetPaletteSize();
        if (!InPalette)
            return;

        // The placeholders, lane ends and lane icons are children of this rect, so they disappear
        // with it, and the fixed palette picture takes over.
        InnerStartRect.Object.SetActive(false);
        PaletteInnerRect.Object.SetActive(true);
    }

    /// <summary>Icons say when each lane runs, that of the upper one first.</summary>
    public void SetAuxiliaryIcons(IReadOnlyList<Sprite>? icons)
    {
        SetAuxiliaryIcon(TopInnerIcon, icons, 1);
        SetAuxiliaryIcon(BottomInnerIcon, icons, 2);
    }

    protected override void CollectGhostSources(List<List<Image>> acc)
    {
        // The placeholders aren't in AllBackgroundImages, so they are added as a source of their
        // own. The list itself is passed on, not a copy.
        base.CollectGhostSources(acc);
        acc.Add(EmptyInnerPlaceholders);
    }

    private void SetAuxiliaryIcon(Image? image, IReadOnlyList<Sprite>? icons, int number)
    {
        if (image is null)
            return;

        // The number counts from 1. With a single icon, the upper lane (1) shows icons[0] and the
        // lower one (2) loses its image object; with null, both do.
        if (icons is null || icons.Count < number)
        {
            World.Destroy(image.Object);
            return;
        }

        image.Sprite = icons[number - 1];
        image.SetNaturalSize();
    }
}
