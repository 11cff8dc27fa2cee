/*
 * Builds two kinds of loop body: one that stretches around its lane, and one that runs forever and
 * has a separate right part with an arm. Both start from InstructionBackgroundTemplate.FillIn and
 * then append their own pictures to the list it assigned. AddPlaceholder makes the picture of an
 * empty lane for both, and for the context body too.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The bodies of loops.</summary>
internal static class EnclosingBackgroundTemplate
{
    /// <summary>
    /// How far left of the inner part the lane starts. It is passed negated, as the placeholder is
    /// a child of that part.
    /// </summary>
    private const float LaneToInnerPart = DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth;
    private const float ForeverIconPartWidth = 100;

    private static float BlockHeight => DimensionConsts.VerticalUnitSize.Total;

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<StretchableEnclosingInstructionBackgroundHandler>();
        handler.InnerPartRect = handler.Place("InnerPart").Stretch();
        // Added before the Lane picture in the same parent, so that it is drawn below it.
        handler.EmptyInnerPlaceholderImage = AddPlaceholder(handler.InnerPartRect, laneStart: -LaneToInnerPart);
        handler.LeftPartRect = handler.Place("LeftPart").AlongLeft(width: 0);
        InstructionBackgroundTemplate.FillIn(handler, handler.LeftPartRect, "instructionLeft", "loopRight");
        // Has to follow FillIn, which replaces the list.
        handler.AllBackgroundImages.Add(handler.InnerPartRect.Enamelled("Lane", "loopInner"));
    }

    public static void BuildForever(EngineObject home)
    {
        var handler = home.AddComponent<LoopForeverInstructionBackgroundHandler>();
        handler.InnerPartRect = handler.Place("InnerPart").Stretch(left: handler.InnerLeftOffset);
        handler.EmptyInnerPlaceholderImage = AddPlaceholder(handler.InnerPartRect, laneStart: 0);

        InstructionBackgroundTemplate.FillIn(handler, handler, "foreverLeft", "foreverRightLow");
        // Here the left picture itself serves as the left part, widened from FillIn's 38 to 64.
        handler.LeftPartRect = handler.LeftImage!.AlongLeft(width: 64).RectTransform;
        // FillIn stretched this picture over the rest of the body. Here it gets a fixed size
        // instead, directly left of the right part, which takes up the last 100.
        handler.RightStretchImage!.BottomRight(right: ForeverIconPartWidth, width: 59, height: 104);

        // Taller than the block's own row by EnclosingTopHeight, so it reaches up to the part
        // above the lane.
        var rightPart = handler.Enamelled("RightPart", "foreverRight").BottomRight(width: ForeverIconPartWidth, height: BlockHeight + DimensionConsts.EnclosingTopHeight);
        // This and the next three parts start without width or height. They reach the handler
        // below as the rects and images it stretches.
        var bar = handler.Enamelled("Bar", "foreverBar").TopRight(width: 0, height: 41);
        var top = handler.Enamelled("Top", "foreverTop").TopRight(right: ForeverIconPartWidth, width: 0, height: 0);
        var foot = handler.Enamelled("ArmFoot", "foreverArmFoot").TopRight(right: 133, width: 26, height: 0);
        var arm = handler.Enamelled("Arm", "foreverArm").AlongRight(width: 0).PivotAt(x: 1, y: 1);

        handler.RightPartRect = rightPart.RectTransform;
        handler.TopInnerRightRect = bar.RectTransform;
        handler.TopStretchRect = top.RectTransform;
        handler.TopStretchNoHighlightImage = foot;
        handler.RightVerticalStretchImage = arm;
        handler.AllBackgroundImages.AddRange([rightPart, bar, top, foot, arm]);
    }

    /// <summary>It fills the lane up to the edges of what lies around it, and is drawn below that.</summary>
    public static Image AddPlaceholder(Component parent, float laneStart)
    {
        // With a laneStart of 0, the place begins at 5 and the picture at 5 - 3 = 2. The overlap
        // is added to the width as well, so the right end stays at 5 +
        // DefaultEmptyInnerWidthPalette.
        const float edge = 5;
        const float overlap = 3;
        return parent.Place("EmptyLane").AlongLeft(width: 0, left: laneStart + edge)
            .Sliced("Picture", BodyParts.Sprite("loop_palette_back"))
            .BottomLeft(left: -overlap, width: DimensionConsts.DefaultEmptyInnerWidthPalette + overlap, height: BlockHeight);
    }
}
