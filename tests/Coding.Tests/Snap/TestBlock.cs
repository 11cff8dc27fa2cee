using Engine.Input.Events;
using Modules.SnapSystem;
using Modules.SnapSystem.Formula;
using static Modules.SnapSystem.PhysicalDirection;
using static Modules.SnapSystem.SnapPointDimensionComponent;
using static Modules.SnapSystem.SnapSurface;

namespace Coding.Tests.Snap;

/// <summary>A block without a program behind it: a start, a step, a loop or a value, with points as such blocks have them.</summary>
internal sealed class TestBlock(string name) : ISnapBlock
{
    public const float StepWidth = 150;
    public const float LoopEdge = 50;

    public List<SnapPoint> SnapPoints { get; set; } = [];

    public SnapPoint? AnchorSnapPoint { get; set; }

    public ISnapBlockView? View { get; set; }

    public bool DragEnabled { get; set; } = true;

    public int Taps { get; private set; }

    public SnapPoint In => this["flow_in"];

    public SnapPoint Out => this["flow_out"];

    public SnapPoint this[string pointName] => GetSnapPointByName(pointName)!;

    public static TestBlock Start(string name)
    {
        var block = new TestBlock(name);
        block.AddOut();
        return block;
    }

    public static TestBlock Step(string name, int slots = 0)
    {
        var block = Start(name);
        block.AddSlots(slots);
        block.AddIn(StepWidth);
        return block;
    }

    public static TestBlock Loop(string name, int lanes = 1)
    {
        var block = Start(name);
        SnapPointFormula width = LoopEdge;
        for (var lane = 0; lane < lanes; lane++)
        {
            var start = block.Add($"inner_start_{lane}", Right, Inner, true, new FlowKnob(), DimensionConsts.InnerDefaultFormula);
            var end = block.Add($"inner_end_{lane}", Left, Inner, true, new FlowSocket(), DimensionConsts.VerticalUnitDimensions);
            SnapSystemFacade.ConnectInnerPair(start, end);
            width += new OtherSnapPoint(start, Depth);
        }

        block.AddIn(width);
        return block;
    }

    public static TestBlock Value(string name, int slots = 0)
    {
        var block = new TestBlock(name);
        block.AddSlots(slots);
        block.AnchorSnapPoint = block.Add("output", Up, Outer, false, new DataKnob(), DimensionConsts.HorizontalUnitDimensions);
        return block;
    }

    /// <summary>Strings the blocks together from left to right.</summary>
    public static void Join(params TestBlock[] blocks)
    {
        for (var i = 1; i < blocks.Length; i++)
            SnapSystemFacade.AttachSnapPoint(blocks[i].In, blocks[i - 1].Out);
    }

    /// <summary>The program from here on: "Start → Loop(A → B)".</summary>
    public string Strip()
    {
        var lanes = SnapPoints.Where(point => point.Name.StartsWith("inner_start")).Select(point => StripAt(point)).ToList();
        var text = lanes.Count == 0 ? name : $"{name}({string.Join(" | ", lanes)})";
        return StripAt(Out) is { Length: > 0 } rest ? $"{text} → {rest}" : text;
    }

    public SnapPoint Add(
        string pointName, PhysicalDirection direction, SnapSurface surface, bool sticky, CommonSnapPointBehaviour behaviour, SnapPointDimensionFormula size)
    {
        var point = new SnapPoint(pointName, new SnapPointAttributes(direction, surface, sticky), this, behaviour, size);
        SnapPoints.Add(point);
        return point;
    }

    public string Name() => name;

    public SnapPoint? GetSnapPointByName(string pointName) => SnapPoints.Find(point => point.Name == pointName);

    public void OnPotentialDrag(PointerEventData eventData)
    {
    }

    public void OnSingleTap(PointerEventData eventData) => Taps++;

    public void OnDeleteBlock()
    {
    }

    public override string ToString() => name;

    private static string StripAt(SnapPoint point) =>
        point.ConnectedTo is { Name: "flow_in" } next ? ((TestBlock)next.SnapBlock).Strip() : "";

    private void AddOut() => Add("flow_out", Right, Outer, true, new FlowKnob(), DimensionConsts.VerticalAdaptToPeerFormula);

    private void AddIn(SnapPointFormula width) => AnchorSnapPoint = Add(
        "flow_in", Left, Outer, false, new FlowSocket(), DimensionConsts.VerticalUnitDimensions with { Depth = width + new OtherSnapPoint(Out, Depth) });

    private void AddSlots(int count)
    {
        for (var i = 0; i < count; i++)
            Add($"parameter_{i}", Down, Outer, true, new DataSocket(), DimensionConsts.HorizontalAdaptToPeerParameterFormula);
    }

    public sealed class FlowKnob : KnobBehaviour<string, string>;

    public sealed class FlowSocket : SocketBehaviour<string, string>;

    public sealed class DataKnob : KnobBehaviour<string, int>;

    public sealed class DataSocket : SocketBehaviour<string, int>
    {
        public override bool AllowsMiddleSnapping => false;
    }
}
