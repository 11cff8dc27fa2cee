/*
 * Builds a block body from three places: a left part with the plain body and the frame's left
 * side, an inner part with the rest of the frame, and a track that holds the empty lane. Build
 * makes the pieces, some still without width or height, and hands their rects to the
 * ContextVariantInstructionBackgroundHandler. InstructionBackgroundTemplate.FillIn does the plain
 * body and starts the image list, which Build then extends.
 */
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a block that frames its lane: a plain one with a frame to its right, and in that a track.</summary>
internal static class ContextBackgroundTemplate
{
    private const float FrameLeftWidth = DimensionConsts.ContextblockExtraLeftWidth + DimensionConsts.ContextblockExtraLeftWidthSmall;
    private const float SideHeight = 152;
    private const float TrackToLane = 6;

    private static readonly Vector2 TopLeft = new(0, 1);

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<ContextVariantInstructionBackgroundHandler>();
        var leftPart = handler.LeftPartRect = home.Transform.AddPlace("LeftPart").AsColumn(0, 0);
        var innerPart = handler.InnerPartRect = home.Transform.AddPlace("InnerPart").AsStretch();

        // A negative width counts from the parent's: the plain part ends FrameLeftWidth short of
        // the left part's right edge, which leaves just the strip that the frame's left side and
        // corners are pinned to.
        var plainSize = new Vector2(-FrameLeftWidth, DimensionConsts.VerticalUnitSize.Total);
        var plainPart = leftPart.AddPlace("PlainPart").Anchor(Vector2.Zero, new Vector2(1, 0), Vector2.Zero, Vector2.Zero, plainSize);
        InstructionBackgroundTemplate.FillIn(handler, plainPart, "instructionLeft", "instructionMiddle");

        var belowTop = new Vector2(0, -DimensionConsts.EnclosingTopHeight);
        var start = leftPart.AddPiece("FrameLeft", "contextSide").PinnedTo(Vector2.One, belowTop, new Vector2(FrameLeftWidth, SideHeight));
        var topLeft = AddEdge(leftPart, "FrameTopLeft", "contextTopLeft", isTop: true, right: true);
        var bottomLeft = AddEdge(leftPart, "FrameBottomLeft", "contextBottomLeft", isTop: false, right: true);
        // Its anchors span the upper edge, so a width of 0 means as wide as the inner part, while
        // the height stays 152.
        var inner = innerPart.AddPiece("FrameRight", "contextRight").Anchor(TopLeft, Vector2.One, TopLeft, belowTop, new Vector2(0, SideHeight));
        var topInner = AddEdge(innerPart, "FrameTop", "contextTop", isTop: true, right: false);
        var bottomInner = AddEdge(innerPart, "FrameBottom", "contextBottom", isTop: false, right: false);

        var track = handler.ContextTrack = home.Transform.AddPlace("Track").PinnedTo(TopLeft, Vector2.Zero, Vector2.Zero);
        var trackTop = track.AddPicture("TrackTop", "contextTrackTop").Anchor(TopLeft, Vector2.One, TopLeft, Vector2.Zero, Vector2.Zero);
        var trackBottom = track.AddPicture("TrackBottom", "contextTrackBottom")
            .Anchor(Vector2.Zero, new Vector2(1, 0), Vector2.Zero, new Vector2(0, DimensionConsts.ContextblockBottomBorder), Vector2.Zero);

        handler.LeftStart = start.RectTransform;
        (handler.TopLeft, handler.TopInner) = (topLeft.RectTransform, topInner.RectTransform);
        (handler.BottomLeft, handler.BottomInner) = (bottomLeft.RectTransform, bottomInner.RectTransform);
        (handler.MiddleTopTrackStretch, handler.MiddleBottomTrackStretch) = (trackTop.RectTransform, trackBottom.RectTransform);
        // FillIn has assigned a new list with the plain part's two images, so this has to come
        // after it.
        handler.AllBackgroundImages.AddRange([start, topLeft, bottomLeft, inner, topInner, bottomInner]);
        // One unit above the lower end of the frame's side, which is at -SideHeight -
        // EnclosingTopHeight. The placeholder stands on this point, and its picture begins 6 + 5 -
        // 3 = 8 to the right of it.
        var lane = track.AddPlace("Lane").AsPoint(TopLeft, new Vector2(0, 1 - SideHeight - DimensionConsts.EnclosingTopHeight));
        handler.EmptyInnerPlaceholderImage = EnclosingBackgroundTemplate.AddPlaceholder(lane, TrackToLane);
    }

    /// <param name="right">Whether it only covers the right end of its parent, and not all of it.</param>
    private static Image AddEdge(RectTransform home, string name, string sprite, bool isTop, bool right)
    {
        // Above the side, counted from the bottom, or below it, counted from the top.
        var end = new Vector2(1, isTop ? 0 : 1);
        // This is the lower anchor and the pivot in one. For a right end both anchors are at X = 1
        // and the width is FrameLeftWidth; otherwise they span 0 to 1, and a width of 0 fills the
        // parent.
        var start = end with { X = right ? 1 : 0 };
        // The top edge stands VerticalUnitSize.Total above the parent's bottom, and the frame's
        // side begins EnclosingTopHeight below its top, so the two meet when the parent is as high
        // as both values together.
        var y = isTop ? DimensionConsts.VerticalUnitSize.Total : -SideHeight - DimensionConsts.EnclosingTopHeight;
        var size = new Vector2(right ? FrameLeftWidth : 0, DimensionConsts.ContextblockGradientBorderSize);
        return home.AddPiece(name, sprite).Anchor(start, end, start, new Vector2(0, y), size);
    }
}
