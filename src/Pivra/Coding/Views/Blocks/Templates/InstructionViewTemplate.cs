/*
 * Builds the views of instructions: the generic Build makes the view with its flow points and
 * icon, and the public methods leave it at that or add one lane or two. A lane is an InnerView
 * with a start and an end point, named by the lane's index. These points are children of the lane,
 * so they follow when it moves or widens.
 */
using System.Numerics;
using Modules.SnapSystem;
using static Programming.BlockViewTemplate;

namespace Programming;

/// <summary>The views of instructions, without their bodies.</summary>
internal static class InstructionViewTemplate
{
    /// <summary>From the next block to the end of the knob that reaches into it.</summary>
    private const float FlowOutToEdge = DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth;

    /// <summary>Icons stand in the middle of what shows, which the knob isn't a part of.</summary>
    private static readonly Vector2 IconPivot = new(0.53f, 0.5f);

    public static void Build(EngineObject home) => Build<InstructionBlockView>(home);

    public static void BuildWithLane(EngineObject home)
    {
        var view = Build<InstructionBlockView>(home);
        // The lane hangs as far below the top as the frame's sides do in
        // ContextBackgroundTemplate.
        AddLane(view, 0, TopLeft, -DimensionConsts.EnclosingTopHeight);
    }

    public static void BuildWithTwoLanes(EngineObject home)
    {
        var view = Build<SwitchInstructionBlockView>(home);
        // Anchored to the corner, the icon no longer shifts with the middle when the view grows.
        view.IconImage.RectTransform.AnchorMin = view.IconImage.RectTransform.AnchorMax = TopLeft;
        // Lane 0 hangs from the top and lane 1 stands on the bottom, so they part as the view gets
        // higher.
        AddLane(view, 0, TopLeft, 0);
        AddLane(view, 1, Vector2.Zero, 0);
    }

    private static T Build<T>(EngineObject home)
        where T : InstructionBlockView, new()
    {
        var view = home.AddComponent<T>().PinnedTo(TopLeft, Vector2.Zero, Vector2.Zero);
        view.AddPlace(AddPoint(home.Transform, "LeftAttachPoint", BlockModelFactory.FlowInSnapPointName, TopLeft));
        view.AddPlace(
            AddPoint(home.Transform, "RightAttachPoint", BlockModelFactory.FlowOutSnapPointName, Vector2.One, new Vector2(-FlowOutToEdge, 0)));
        // The pivot of 0.53 puts the icon's own middle 3% of its width left of the view's: 3 at a
        // width of 100.
        view.IconImage = AddIcon(home.Transform, IconPivot);
        return view;
    }

    /// <summary>
    /// The index only goes into the names, while InnerViews is in the order of the calls, so lanes
    /// have to be added from 0 upwards for the two to agree.
    /// </summary>
    private static void AddLane(InstructionBlockView view, int index, Vector2 corner, float y)
    {
        var lane = view.Transform.AddChild<InnerView>("Lane").Anchor(
            corner, corner, corner, new Vector2(0, y), new Vector2(DimensionConsts.DefaultEmptyInnerWidth, DimensionConsts.VerticalUnitSize.Total));
        view.InnerViews.Add(lane);
        view.AddPlace(AddPoint(lane.Transform, "Start", BlockModelFactory.GetInnerStartSnapPointName(index), TopLeft));
        view.AddPlace(AddPoint(lane.Transform, "End", BlockModelFactory.GetInnerEndSnapPointName(index), Vector2.One));
    }
}
