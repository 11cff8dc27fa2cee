/*
 * Checks how the sizes of snap points are computed from formulas that follow connections between
 * blocks. NormalFormulaEnvironment measures what is connected and stores the result on the snap
 * points, whereas HypotheticalFormulaEnvironment measures as if a snap candidate were already
 * joined and must leave those stored values alone. Further tests bound the work for deep nesting
 * and for very long strips.
 */
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Modules.SnapSystem.Formula;
using static Modules.SnapSystem.SnapPointDimensionComponent;

namespace Coding.Tests.Snap;

public sealed class FormulaTests
{
    /// <summary>
    /// Equal lanes keep their length, and a difference of 23 or more gives the longer one. Anything
    /// between is widened to the longer lane plus 23: 150 and 160 give 183, in either order.
    /// </summary>
    [Theory]
    [InlineData(150, 150, 150)]
    [InlineData(150, 160, 183)]
    [InlineData(160, 150, 183)]
    [InlineData(150, 173, 173)]
    [InlineData(150, 200, 200)]
    public void Two_lanes_end_at_one_place_or_clearly_apart(float first, float second, float length) =>
        Assert.Equal(length, MaxWithGapMinimum.Compute(first, second, DimensionConsts.MinimumLaneStretch));

    [Fact]
    public void Real_dimensions_are_computed_once_and_then_remembered()
    {
        var (a, b) = (TestBlock.Step("A"), TestBlock.Step("B"));
        TestBlock.Join(a, b);

        Assert.Equal(300, new NormalFormulaEnvironment().GetValueOf(a.In, Depth));
        TestBlock.Join(b, TestBlock.Step("C"));

        // With C attached the strip would measure 450, but even a new environment returns the
        // stored 300, since joining here does not clear it.
        Assert.Equal(300, new NormalFormulaEnvironment().GetValueOf(a.In, Depth));
    }

    [Fact]
    public void A_hypothesis_reckons_with_what_would_be_connected_and_leaves_no_trace()
    {
        var (a, b, dragged) = (TestBlock.Step("A"), TestBlock.Step("B"), TestBlock.Step("dragged"));
        TestBlock.Join(a, b);
        // Stores 300 on A first, so that there is a value which the hypothesis could wrongly
        // overwrite.
        _ = new NormalFormulaEnvironment().GetValueOf(a.In, Depth);

        var env = new HypotheticalFormulaEnvironment(SnapModelLogic.ValidateSnapCandidate(dragged.In, a.Out)!);

        // The dragged step is reckoned between A and B, making three steps of 150.
        Assert.Equal(450, env.Evaluate(a.In).Depth);
        Assert.Equal((dragged.In, a.Out, b.In), (env.GetPeerOf(a.Out), env.GetPeerOf(dragged.In), env.GetPeerOf(dragged.Out)));
        Assert.Equal((300, false), (a.In.CurrentDimensions.Depth, dragged.In.CurrentDimensions.Valid));
    }

    [Fact]
    public void A_hypothesis_over_deeply_nested_values_computes_each_once()
    {
        var evaluations = 0;
        var socket = TestBlock.Step("owner", slots: 1)["parameter_0"];
        // Keeps hold of the outermost socket, while socket moves one level inwards in each round.
        var owner = socket;
        for (var level = 0; level < 60; level++)
        {
            var value = new TestBlock("value");
            var inner = value.Add("parameter_0", PhysicalDirection.Down, SnapSurface.Outer, true, new TestBlock.DataSocket(), DimensionConsts.HorizontalAdaptToPeerParameterFormula);
            // Each total needs three dimensions of the inner socket, and each of those leads to a
            // total one level deeper. Without remembered results the work would multiply at every
            // level.
            SnapPointFormula total = new OtherSnapPoint(inner, Side1) + new OtherSnapPoint(inner, Side2) + new OtherSnapPoint(inner, Depth) + new Counting(() => evaluations++);
            var output = value.Add("output", PhysicalDirection.Up, SnapSurface.Outer, false, new TestBlock.DataKnob(), new(total, total, total));
            SnapSystemFacade.AttachSnapPoint(output, socket);
            socket = inner;
        }

        var (a, b) = (TestBlock.Step("A"), TestBlock.Step("B"));
        // The candidate has nothing to do with the nested values; it is only needed to create a
        // hypothetical environment.
        new HypotheticalFormulaEnvironment(SnapModelLogic.ValidateSnapCandidate(b.In, a.Out)!).Evaluate(owner);

        // Sixty values with three dimensions each make 180 evaluations, one for each dimension.
        Assert.Equal(60 * 3, evaluations);
    }

    [Fact]
    public void A_strip_of_any_length_can_be_measured()
    {
        // Long enough that measuring by one nested call per step could exhaust the stack.
        var strip = Enumerable.Range(0, 30_000).Select(i => TestBlock.Step("step")).ToArray();
        TestBlock.Join(strip);

        Assert.Equal(30_000 * TestBlock.StepWidth, new NormalFormulaEnvironment().GetValueOf(strip[0].In, Depth));
    }

    /// <summary>
    /// Adds zero to a formula, so it counts evaluations without changing the size, and it declares
    /// no dependencies because its value is constant.
    /// </summary>
    private sealed class Counting(Action count) : SnapPointFormula
    {
        public override float Evaluate(SnapPoint sp, FormulaEnvironment env)
        {
            count();
            return 0;
        }

        public override bool DependsOnPeer() => false;

        public override bool DependsOnFellowSnapPoint(SnapPoint fellow) => false;
    }
}
