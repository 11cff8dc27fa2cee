/*
 * Builds the body in two parts that sit side by side: the left one holds the plain instruction
 * body and the frame's left pieces, the inner one the pieces that run on to the right. The track
 * and the lane's placeholder are added to the handler itself. InstructionBackgroundTemplate.FillIn
 * assigns a new AllBackgroundImages, so it has to run before the frame's pieces are appended.
 * Finally, the handler is given the rects it needs to resize the frame.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block that frames its lane: a plain one with a frame to its right, and in that a track.</summary>
internal static class ContextBackgroundTemplate
{
    private const float FrameLeftWidth = DimensionConsts.ContextblockExtraLeftWidth + DimensionConsts.ContextblockExtraLeftWidthSmall;
    private const float SideHeight = 152;
    private const float TrackToLane = 6;
    private const float EdgeHeight = DimensionConsts.ContextblockGradientBorderSize;
    private const float SideTop = DimensionConsts.EnclosingTopHeight;
    /// <summary>
    /// Where the frame's side ends and its bottom edge begins, measured from the top. Derived from
    /// SideTop and SideHeight so that the pieces stay joined when either changes.
    /// </summary>
    private const float SideBottom = SideTop + SideHeight;

    private static float BlockHeight => DimensionConsts.VerticalUnitSize.Total;

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<ContextVariantInstructionBackgroundHandler>();
        var leftPart = handler.LeftPartRect = handler.Place("LeftPart").AlongLeft(width: 0);
        var innerPart = handler.InnerPartRect = handler.Place("InnerPart").Stretch();
        // Stops FrameLeftWidth short of the left part's right edge. The frame's left pieces are
        // aligned to that edge with the same width and fill the gap.
        var plainPart = leftPart.Place("PlainPart").AlongBottom(BlockHeight, right: FrameLeftWidth).PivotAt(x: 0, y: 0);
        InstructionBackgroundTemplate.FillIn(handler, plainPart, "instructionLeft", "instructionMiddle");

        var start = leftPart.Enamelled("FrameLeft", "contextSide").TopRight(top: SideTop, width: FrameLeftWidth, height: SideHeight);
        var topLeft = leftPart.Enamelled("FrameTopLeft", "contextTopLeft").BottomRight(bottom: BlockHeight, width: FrameLeftWidth, height: EdgeHeight);
        var bottomLeft = leftPart.Enamelled("FrameBottomLeft", "contextBottomLeft").TopRight(top: SideBottom, width: FrameLeftWidth, height: EdgeHeight);
        // The three inner pieces repeat the offsets and heights of their left counterparts, so
        // that the frame runs on across the seam. Change them in pairs.
        var inner = innerPart.Enamelled("FrameRight", "contextRight").AlongTop(SideHeight, top: SideTop).PivotAt(x: 0, y: 1);
        var topInner = innerPart.Enamelled("FrameTop", "contextTop").AlongBottom(EdgeHeight, bottom: BlockHeight).PivotAt(x: 0, y: 0);
        var bottomInner = innerPart.Enamelled("FrameBottom", "contextBottom").AlongTop(EdgeHeight, top: SideBottom).PivotAt(x: 0, y: 1);

        var track = handler.ContextTrack = handler.Point("Track").TopLeft();
        // The upper piece is held at its top and the lower one at its bottom, so given a height
        // they grow towards each other.
        var trackTop = track.Sliced("TrackTop", BodyParts.Sprite("contextTrackTop")).AlongTop(height: 0).PivotAt(x: 0, y: 1);
        var trackBottom = track.Sliced("TrackBottom", BodyParts.Sprite("contextTrackBottom"))
            .AlongBottom(height: 0, bottom: DimensionConsts.ContextblockBottomBorder).PivotAt(x: 0, y: 0);

        handler.LeftStart = start.RectTransform;
        (handler.TopLeft, handler.TopInner) = (topLeft.RectTransform, topInner.RectTransform);
        (handler.BottomLeft, handler.BottomInner) = (bottomLeft.RectTransform, bottomInner.RectTransform);
        (handler.MiddleTopTrackStretch, handler.MiddleBottomTrackStretch) = (trackTop.RectTransform, trackBottom.RectTransform);
        // The track's pieces are left out. They aren't enamelled either, so they don't take the
        // block's colours.
        handler.AllBackgroundImages.AddRange([start, topLeft, bottomLeft, inner, topInner, bottomInner]);
        // The point has no height, so the placeholder stands upwards from it, 1 above the start of
        // the bottom edge. Its picture starts 6 + 5 - 3 = 8 to the right of the track.
        handler.EmptyInnerPlaceholderImage = EnclosingBackgroundTemplate.AddPlaceholder(track.Point("Lane").TopLeft(top: SideBottom - 1), TrackToLane);
    }
}
