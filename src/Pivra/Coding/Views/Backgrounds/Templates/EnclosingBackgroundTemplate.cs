/*
 * Builds two loop bodies: Build makes a left part with a lane beside it, and BuildForever a frame
 * with more pieces around its right end. Both add the inner part and its placeholder first, so
 * that later pieces are drawn over them. Both let InstructionBackgroundTemplate.FillIn make the
 * common pieces before they extend the image list that it assigns. ContextBackgroundTemplate uses
 * AddPlaceholder too.
 */
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The bodies of loops.</summary>
internal static class EnclosingBackgroundTemplate
{
    private const float LaneToInnerPart = DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth;
    private const float ForeverLeftWidth = 64;
    private const float ForeverBarHeight = 41;
    private const float ForeverIconPartWidth = 100;
    private const float ForeverArmFootWidth = 26;
    /// <summary>
    /// The foot spans from 159 to 133 left of the right edge, as -133 - 26 = -159. The low right
    /// piece begins there too, at -100 - 59, so these numbers have to change together.
    /// </summary>
    private const float ForeverArmFootEnd = -133;

    private static readonly Vector2 ForeverLowPart = new(59, 104);
    private static readonly Vector2 BottomRight = new(1, 0);

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<StretchableEnclosingInstructionBackgroundHandler>();
        handler.InnerPartRect = home.Transform.AddPlace("InnerPart").AsStretch();
        // The lane begins to the left of the inner part, hence the minus.
        handler.EmptyInnerPlaceholderImage = AddPlaceholder(handler.InnerPartRect, -LaneToInnerPart);
        handler.LeftPartRect = home.Transform.AddPlace("LeftPart").AsColumn(0, 0);
        InstructionBackgroundTemplate.FillIn(handler, handler.LeftPartRect, "instructionLeft", "loopRight");
        // This has to follow FillIn, which replaces AllBackgroundImages.
        handler.AllBackgroundImages.Add(handler.InnerPartRect.AddPiece("Lane", "loopInner"));
    }

    public static void BuildForever(EngineObject home)
    {
        var handler = home.AddComponent<LoopForeverInstructionBackgroundHandler>();
        var parts = home.Transform;
        // The offset is read from the handler, so the component has to exist first.
        handler.InnerPartRect = parts.AddPlace("InnerPart").AsStretch(left: handler.InnerLeftOffset);
        handler.EmptyInnerPlaceholderImage = AddPlaceholder(handler.InnerPartRect, 0);
        InstructionBackgroundTemplate.FillIn(handler, parts, "foreverLeft", "foreverRightLow");
        // FillIn laid out the left and right images as for a plain instruction, 38 wide and
        // stretched from there. Both are placed anew here, which would be undone if FillIn came
        // later.
        handler.LeftImage!.AsColumn(0, ForeverLeftWidth);
        // This body has no separate place for its left part: the left image doubles as one.
        handler.LeftPartRect = handler.LeftImage!.RectTransform;
        handler.RightStretchImage!.PinnedTo(BottomRight, new Vector2(-ForeverIconPartWidth, 0), ForeverLowPart);

        var iconPart = new Vector2(ForeverIconPartWidth, DimensionConsts.VerticalUnitSize.Total + DimensionConsts.EnclosingTopHeight);
        var rightPart = parts.AddPiece("RightPart", "foreverRight").PinnedTo(BottomRight, Vector2.Zero, iconPart);
        var bar = parts.AddPiece("Bar", "foreverBar").PinnedTo(Vector2.One, Vector2.Zero, new Vector2(0, ForeverBarHeight));
        var top = parts.AddPiece("Top", "foreverTop").PinnedTo(Vector2.One, new Vector2(-ForeverIconPartWidth, 0), Vector2.Zero);
        var foot = parts.AddPiece("ArmFoot", "foreverArmFoot")
            .PinnedTo(Vector2.One, new Vector2(ForeverArmFootEnd, 0), new Vector2(ForeverArmFootWidth, 0));
        // Its anchors span the right edge from bottom to top, so a height of 0 means as high as
        // the parent. Both are at X = 1, so a width of 0 really is none.
        var arm = parts.AddPiece("Arm", "foreverArm").Anchor(BottomRight, Vector2.One, Vector2.One, Vector2.Zero, Vector2.Zero);

        handler.RightPartRect = rightPart.RectTransform;
        handler.TopInnerRightRect = bar.RectTransform;
        handler.TopStretchRect = top.RectTransform;
        handler.TopStretchNoHighlightImage = foot;
        handler.RightVerticalStretchImage = arm;
        handler.AllBackgroundImages.AddRange([rightPart, bar, top, foot, arm]);
    }

    /// <summary>It fills the lane up to the edges of what lies around it, and is drawn below that.</summary>
    /// <param name="laneStart">Where the lane begins.</param>
    public static Image AddPlaceholder(RectTransform home, float laneStart)
    {
        // The picture starts edge - overlap = 2 after laneStart. The overlap is added to its width
        // again, so it ends at laneStart + 5 + DefaultEmptyInnerWidthPalette.
        const float edge = 5;
        const float overlap = 3;
        return home.AddPlace("EmptyLane").AsColumn(laneStart + edge, 0).AddPicture("Picture", "loop_palette_back").PinnedTo(
            Vector2.Zero,
            new Vector2(-overlap, 0),
            new Vector2(DimensionConsts.DefaultEmptyInnerWidthPalette + overlap, DimensionConsts.VerticalUnitSize.Total));
    }
}
