/*
 * Builds instruction views with their flow points and icon, and with no lane, one or two. The
 * private Build does what all have in common, and AddLane then adds each lane with a start and an
 * end point. Callers anchor the returned lane themselves, which replaces the centred placement it
 * is made with.
 */
using Modules.SnapSystem;
using static Programming.BlockViewTemplate;

namespace Programming;

/// <summary>The views of instructions, without their bodies.</summary>
internal static class InstructionViewTemplate
{
    /// <summary>From the next block to the end of the knob that reaches into it.</summary>
    private const float FlowOutToEdge = DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth;

    /// <summary>Icons stand in the middle of what shows, which the knob isn't a part of.</summary>
    private const float IconMiddle = 0.53f;

    public static void Build(EngineObject home) => Build<InstructionBlockView>(home);

    /// <summary>
    /// The lane starts below the top part, whose height InstructionBlockView.Height adds for blocks
    /// that enclose others.
    /// </summary>
    public static void BuildWithLane(EngineObject home) => AddLane(Build<InstructionBlockView>(home), index: 0).TopLeft(top: DimensionConsts.EnclosingTopHeight);

    public static void BuildWithTwoLanes(EngineObject home)
    {
        var view = Build<SwitchInstructionBlockView>(home);
        view.IconImage.TopLeft().HeldAt(x: IconMiddle, y: 0.5f);
        // The index goes into the names of the lane's points, so lane 0 is the upper one and lane
        // 1 the lower.
        AddLane(view, index: 0).TopLeft();
        AddLane(view, index: 1).BottomLeft();
    }

    private static T Build<T>(EngineObject home)
        where T : InstructionBlockView, new()
    {
        var view = AddView<T>(home);
        AddPoint(view, BlockModelFactory.FlowInSnapPointName, view.Point("LeftAttachPoint").TopLeft());
        // The block's width includes the padding and the knob, so the point is set in by both from
        // the right edge.
        AddPoint(view, BlockModelFactory.FlowOutSnapPointName, view.Point("RightAttachPoint").TopRight(right: FlowOutToEdge));
        AddIcon(view).HeldAt(x: IconMiddle, y: 0.5f);
        return view;
    }

    private static InnerView AddLane(InstructionBlockView view, int index)
    {
        // The same size that InnerView.UpdateSize gives a lane with nothing deeper in it.
        var lane = view.Add<InnerView>("Lane").Center(width: DimensionConsts.DefaultEmptyInnerWidth, height: DimensionConsts.VerticalUnitSize.Total);
        view.InnerViews.Add(lane);
        // Both points hang under the lane: they move and stretch with it, and InstructionBlockView
        // finds the lane through them.
        AddPoint(view, BlockModelFactory.GetInnerStartSnapPointName(index), lane.Point("Start").TopLeft());
        AddPoint(view, BlockModelFactory.GetInnerEndSnapPointName(index), lane.Point("End").TopRight());
        return lane;
    }
}
