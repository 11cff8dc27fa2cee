/*
 * Builds a body with a left part, an inner part with one lane along its top and one along its
 * bottom, and a hidden piece for the palette. The helpers take y as a share of the height, 1 for
 * the upper lane and 0 for the lower, and anchor by it, so that each lane keeps to its own edge
 * when the height changes. FillIn has to run before AddLaneEnd, which adds to the image list that
 * FillIn assigns.
 */
using System.Numerics;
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
    /// Counted leftwards from the inner part's right edge: the right column and the connector, less
    /// the 11 that a lane's end reaches in.
    /// </summary>
    private const float LaneEndToEdge = DimensionConsts.SwitchRightWidth + DimensionConsts.RightConnectorWidth - LaneEndWidth;
    private const float InnerWidthInPalette = 104;

    private static readonly Vector2 IconSize = new(32);

    /// <summary>As high as a lane; its width changes.</summary>
    private static readonly Vector2 LaneSize = new(0, DimensionConsts.VerticalUnitSize.Total);

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<SwitchInstructionBackgroundHandler>();
        handler.LeftPartRect = home.Transform.AddPlace("LeftPart").AsColumn(0, 0);
        InstructionBackgroundTemplate.FillIn(handler, handler.LeftPartRect, "switchLeft", "instructionMiddle");

        var inner = handler.InnerStartRect = home.Transform.AddPlace("Inner").AsStretch();
        // These have to come before Top and Bottom, as later children are drawn over earlier ones.
        handler.EmptyInnerPlaceholders = [AddPlaceholder(inner, 0), AddPlaceholder(inner, 1)];
        // Top keeps the layout that AddPiece gives it and fills the inner part, while Bottom lies
        // along the lower edge with a height of 0.
        var top = inner.AddPiece("Top", "switchTop");
        var bottom = inner.AddPiece("Bottom", "switchBottom").Anchor(Vector2.Zero, new Vector2(1, 0), Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (handler.TopInnerRect, handler.BottomInnerRect) = (top.RectTransform, bottom.RectTransform);
        handler.AllBackgroundImages.AddRange([top, bottom]);

        handler.TopLane = AddLaneEnd(handler, inner, 1);
        handler.BottomLane = AddLaneEnd(handler, inner, 0);
        handler.TopInnerIcon = AddIcon(inner, 1);
        handler.BottomInnerIcon = AddIcon(inner, 0);

        var palette = home.Transform.AddPiece("PaletteInner", "switchPaletteInner");
        palette.AsColumn(DimensionConsts.HorizontalUnitSize.Total + DimensionConsts.InstructionPadding, InnerWidthInPalette);
        // It starts out inactive, and the handler gets its rect to reach it by.
        palette.Object.SetActive(false);
        handler.PaletteInnerRect = palette.RectTransform;
    }

    /// <summary>It lies below the edges of what is around the lane.</summary>
    private static Image AddPlaceholder(RectTransform home, int y) =>
        home.AddPicture("EmptyLane", "loop_palette_back").PinnedTo(new Vector2(0, y), new Vector2(LaneStart - 2, 0), LaneSize);

    /// <summary>
    /// The lane's end has no width here, and neither has the extended form that fills it. The
    /// simple form is 11 wide from the same left edge.
    /// </summary>
    private static InnerLane AddLaneEnd(SwitchInstructionBackgroundHandler handler, RectTransform home, int y)
    {
        var lane = home.AddChild<InnerLane>("LaneEnd").PinnedTo(new Vector2(1, y), new Vector2(-LaneEndToEdge, 0), LaneSize);
        var filler = lane.Transform.AddPiece("Extended", "laneFiller");
        // Only the extended form has an image; the simple one is an empty place.
        handler.AllBackgroundImages.Add(filler);
        lane.ExtendedForm = filler.RectTransform;
        lane.SimpleForm = lane.Transform.AddPlace("Simple").AsColumn(0, LaneEndWidth);
        return lane;
    }

    /// <summary>In the middle column, on the line along which the lane runs.</summary>
    private static Image AddIcon(RectTransform home, int y)
    {
        // The line is half of VerticalUnitSize.Total away from the lane's edge, towards the
        // inside: y = 1 gives -0.5 of it, below the top, and y = 0 gives +0.5, above the bottom.
        var (corner, line) = (new Vector2(0, y), (0.5f - y) * DimensionConsts.VerticalUnitSize.Total);
        var icon = home.AddChild<Pictogram>("LaneIcon").Anchor(corner, corner, new Vector2(0.5f), new Vector2(LaneStart / 2, line), IconSize);
        icon.TakesHits = false;
        return icon;
    }
}
