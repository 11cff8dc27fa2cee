/*
 * Measures block views on the canvas: the size each shape starts with, growth with inputs and
 * nested strips, and when literals and parameter signs are visible. The tests build blocks, join
 * them with Snap or Plug and mostly do so before Show, because Show places the strip and returns
 * the view of its first block. Sizes are in rect units, and a world position is a hundredth of
 * these, so 1.94 in the world is 194 units.
 */
using System.Numerics;
using Modules.Common.Extensions;
using Modules.SnapSystem;
using Modules.SnapSystem.Formula;
using Programming;

namespace Coding.Tests.Views;

public sealed class BlockViewTests : ViewTest
{
    [Theory]
    [InlineData("DrivebaseBothFloat", 164, 154)]
    [InlineData("DrivebaseBothSpeedTank", 314, 154)]
    [InlineData("Start", 186, 154)]
    [InlineData("EventStart", 211, 154)]
    [InlineData("End", 186, 154)]
    [InlineData("CountLoop", 364, 174)]
    [InlineData("LoopForever", 364, 174)]
    [InlineData("IfSwitch", 398, 324)]
    [InlineData("VisionColorIDSensor", 144, 87)]
    [InlineData("Clamp", 444, 87)]
    public void Each_shape_has_its_size(string typeName, float width, float height)
    {
        var view = Show(BlockModelFactory.CreateBlock(typeName));
        Assert.Equal(new Vector2(width, height), view.RectTransform.Size);
        Assert.Equal(view.RectTransform.Size, ((SnapBlockView)view.SnapBlockView!).RectTransform.Size);
    }

    [Fact]
    public void An_operator_is_as_wide_as_its_inputs_and_its_middle()
    {
        var sum = Value("PlusOperator");
        var view = Show(sum);
        // The dimensions are handed straight to the view with nothing plugged in, so only the
        // layout arithmetic is tested, not the snapping.
        foreach (var input in sum.Parameters)
            view.UpdateSizeForSnapPoint(Point(sum, "parameter_" + input.Position), new SnapPointDimension(70, 70, 85), false, false);
        Assert.Equal(new Vector2(336, 85), view.RectTransform.Size);
    }

    /// <summary>What follows a block must stand where the program's dimensions leave room for it.</summary>
    [Fact]
    public void Every_instruction_is_as_long_as_its_program_reckons()
    {
        var environment = new NormalFormulaEnvironment();
        foreach (var definition in BlockTable.Load(World.Resources).OfType<IInstructionBlockDefinition>())
        {
            // Without both flow points there is no distance from start to end to compare.
            if (!definition.Shape.HasFlowInSnapPoint() || !definition.Shape.HasFlowOutSnapPoint())
                continue;

            var block = BlockModelFactory.CreateInstruction(definition);
            // The snap points belong to the model and can be looked up before Show, but their
            // attach points are read only after it, once the view has placed them.
            var (start, end) = (Point(block, "flow_in"), Point(block, "flow_out"));
            Show(block);
            var length = (end.AttachPoint!.Position.X - start.AttachPoint!.Position.X) * 100;
            Assert.True(MathF.Abs(environment.Evaluate(start).Depth - length) < 0.01f, $"{definition.TypeName}: {length}");
        }
    }

    [Fact]
    public void Lanes_grow_with_what_is_in_them()
    {
        var (choice, above, below) = (Instruction("IfSwitch"), Instruction("CountLoop"), Instruction("WaitForTime"));
        Snap(above, choice, "inner_start_0");
        Snap(below, choice, "inner_start_1");
        Show(choice);

        // An empty IfSwitch is 398 wide. The loop fills 350 units of the upper lane (1.94 to 5.44)
        // and the wait 150 of the lower (1.94 to 3.44), so the longer lane adds 200 and gives 598.
        Assert.Equal(598, ViewOf(choice).RectTransform.Width, 0.01);
        Assert.Equal(new Vector2(1.94f, 0.2f), ViewOf(above).SnapBlockView!.GetWorldPosition(), Near);
        Assert.Equal(new Vector2(1.94f, -2.55f), ViewOf(below).SnapBlockView!.GetWorldPosition(), Near);
        Assert.Equal(5.44f, Point(choice, "inner_end_0").AttachPoint!.Position.X, 0.001);
        Assert.Equal(3.44f, Point(choice, "inner_end_1").AttachPoint!.Position.X, 0.001);
    }

    [Fact]
    public void The_lower_lane_makes_way_for_the_condition_of_a_choice_in_the_upper_one()
    {
        var (outer, inner, condition, below) = (Instruction("IfSwitch"), Instruction("IfSwitch"), Value("LessThanOperator"), Instruction("WaitForTime"));
        Snap(condition, inner, "parameter_0");
        Snap(inner, outer, "inner_start_0");
        Snap(below, outer, "inner_start_1");
        Show(outer);

        // A negative gap would mean that the condition overlaps the block in the lower lane, and
        // one above 1 that the lane moved further than it had to.
        Assert.InRange(ViewOf(condition).RectTransform.GetWorldSpaceRect().YMin - ViewOf(below).RectTransform.GetWorldSpaceRect().YMax, 0, 1);
    }

    [Theory]
    [InlineData("WaitForTime", 0)]
    [InlineData("DrivebaseBothSpeedTankDuration", 3)]
    public void Only_several_parameters_need_signs(string typeName, int signs) =>
        Assert.Equal(signs, Show(Instruction(typeName)).Object.GetComponentsInChildren<ParameterBlockView>().Count(view => view.Icon.Enabled));

    [Fact]
    public void A_literal_gives_way_to_what_is_plugged_in()
    {
        var (wait, sensor) = (Instruction("WaitForTime"), Value("VisionProximitySensor"));
        var literal = Show(wait).Object.GetComponentInChildren<LiteralInput>()!;

        // Calling the preview hooks by hand plays the part of a block hovering over the socket,
        // without a drag.
        var socket = (ISnapPointWithSnapPreviewAction)Point(wait, "parameter_0").Behaviour;
        socket.OnPreviewStart();
        Assert.False(literal.Object.ActiveSelf);
        socket.OnPreviewEnd();
        Assert.True(literal.Object.ActiveSelf);

        // This happens after Show, so the view already on the canvas has to follow the change in
        // the model.
        Plug(sensor, wait, 0);
        Assert.False(literal.Object.ActiveSelf);
    }

    /// <summary>
    /// Passed to Assert.Equal as its comparer, since float positions carry rounding errors that
    /// exact equality would reject.
    /// </summary>
    private static bool Near(Vector2 one, Vector2 other) => Vector2.Distance(one, other) < 0.001f;
}
