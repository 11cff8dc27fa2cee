/*
 * Builds a left part with the usual instruction pictures, and an inner part with the surroundings,
 * placeholders, fillers and icons of two lanes. The lanes mirror each other: the upper one's parts
 * are anchored to the top, the lower one's to the bottom. FillIn must run first, because it
 * assigns the image list that later steps, AddLaneEnd included, append to. Widths and heights
 * given as 0 are left for SwitchInstructionBackgroundHandler to set.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block with two lanes.</summary>
internal static class SwitchBackgroundTemplate
{
    /// <summary>From the block's left part to the lanes.</summary>
    private const float LaneStart = DimensionConsts.SwitchMiddleWidth - DimensionConsts.InstructionPadding;

    /// <summary>How far a lane's end reaches into the right column.</summary>
    private const float LaneEndWidth = 11;

    /// <summary>
    /// The handler's BlockWidth reserves SwitchRightWidth and RightConnectorWidth to the right of
    /// the lanes. Ending 11 short of that sum makes a lane's end reach 11 into the column.
    /// </summary>
    private const float LaneEndToEdge = DimensionConsts.SwitchRightWidth + DimensionConsts.RightConnectorWidth - LaneEndWidth;
    private const float InnerWidthInPalette = 104;
    private const float IconSize = 32;

    private static float LaneHeight => DimensionConsts.VerticalUnitSize.Total;

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<SwitchInstructionBackgroundHandler>();
        handler.LeftPartRect = handler.Place("LeftPart").AlongLeft(width: 0);
        InstructionBackgroundTemplate.FillIn(handler, handler.LeftPartRect, "switchLeft", "instructionMiddle");

        var inner = handler.InnerStartRect = handler.Place("Inner").Stretch();
        // The lower lane's comes first, as the handler picks them by index. They start 2 before
        // the lane and are added ahead of the Top and Bottom pictures, which therefore cover their
        // edges.
        handler.EmptyInnerPlaceholders = [AddPlaceholder(inner).BottomLeft(left: LaneStart - 2), AddPlaceholder(inner).TopLeft(left: LaneStart - 2)];
        var top = inner.Enamelled("Top", "switchTop");
        // Held at its lower edge, so it grows upwards. Top fills the whole inner part until the
        // handler's UpdateStretch raises its bottom by the same height.
        var bottom = inner.Enamelled("Bottom", "switchBottom").AlongBottom(height: 0).PivotAt(x: 0, y: 0);
        (handler.TopInnerRect, handler.BottomInnerRect) = (top.RectTransform, bottom.RectTransform);
        handler.AllBackgroundImages.AddRange([top, bottom]);

        // Each call also appends a filler, so the images end up as left, right, top, bottom, upper
        // filler, lower filler.
        handler.TopLane = AddLaneEnd(handler, inner).TopRight(right: LaneEndToEdge);
        handler.BottomLane = AddLaneEnd(handler, inner).BottomRight(right: LaneEndToEdge);

        // In the middle column, on the lines along which the lanes run.
        handler.TopInnerIcon = AddIcon(inner).TopLeft(left: LaneStart / 2, top: LaneHeight / 2).HeldAt(x: 0.5f, y: 0.5f);
        handler.BottomInnerIcon = AddIcon(inner).BottomLeft(left: LaneStart / 2, bottom: LaneHeight / 2).HeldAt(x: 0.5f, y: 0.5f);

        // Starts where the inner part would with slots one horizontal unit wide. It stays inactive
        // until the handler's SetPaletteSize swaps it in.
        handler.PaletteInnerRect = handler.Enamelled("PaletteInner", "switchPaletteInner")
            .AlongLeft(InnerWidthInPalette, left: DimensionConsts.HorizontalUnitSize.Total + DimensionConsts.InstructionPadding).Inactive().RectTransform;
    }

    /// <summary>It lies below the edges of what is around the lane.</summary>
    private static Image AddPlaceholder(RectTransform inner) => inner.Sliced("EmptyLane", BodyParts.Sprite("loop_palette_back")).Center(width: 0, height: LaneHeight);

    private static InnerLane AddLaneEnd(SwitchInstructionBackgroundHandler handler, RectTransform inner)
    {
        var lane = inner.Add<InnerLane>("LaneEnd").Center(width: 0, height: LaneHeight);
        // Isn't placed, so it fills the lane's end and widens with it, while the simple form keeps
        // its fixed width at the left.
        var filler = lane.Enamelled("Extended", "laneFiller");
        handler.AllBackgroundImages.Add(filler);
        lane.ExtendedForm = filler.RectTransform;
        lane.SimpleForm = lane.Place("Simple").AlongLeft(LaneEndWidth);
        return lane;
    }

    private static Image AddIcon(RectTransform inner) => inner.Pictogram("LaneIcon").Center(width: IconSize, height: IconSize);
}
