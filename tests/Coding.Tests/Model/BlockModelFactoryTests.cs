using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Modules.SnapSystem.Formula;
using Programming;

namespace Coding.Tests.Model;

public sealed class BlockModelFactoryTests : ProgramTest
{
    private readonly IInstructionBlock start;
    private readonly IInstructionBlock wait;
    private readonly IInstructionBlock speed;
    private readonly IInstructionBlock loop;

    public BlockModelFactoryTests()
    {
        (start, wait, speed, loop) = (Instruction("Start"), Instruction("WaitForTime"), Instruction("TachoMotorSpeed"), Instruction("CountLoop"));
    }

    [Fact]
    public void Connections_link_instructions()
    {
        Join(start, loop, speed);
        Snap(wait, loop, "inner_start_0");

        Assert.Equal((loop, speed, null), (start.NextInstruction, loop.NextInstruction, speed.NextInstruction));
        Assert.Equal((null, start, loop), (start.PreviousInstruction, loop.PreviousInstruction, speed.PreviousInstruction));
        Assert.Equal((wait, null, null), (loop.Inners![0], wait.PreviousInstruction, wait.NextInstruction));

        SnapModelLogic.PickUp(wait);
        SnapModelLogic.PickUp(speed);
        Assert.Equal((null, null, null), (loop.Inners[0], loop.NextInstruction, speed.PreviousInstruction));
    }

    [Fact]
    public void An_empty_loop_dropped_onto_a_strip_takes_it_in()
    {
        Join(start, wait, speed);

        SnapModelLogic.SnapFromCandidate(SnapModelLogic.ValidateSnapCandidate(Point(loop, "inner_start_0"), Point(wait, "flow_in"))!);

        Assert.Equal((loop, wait, speed), (start.NextInstruction, loop.Inners![0], wait.NextInstruction));
        Assert.Equal((null, null, start), (speed.NextInstruction, wait.PreviousInstruction, loop.PreviousInstruction));
    }

    [Fact]
    public void Nothing_follows_an_end_but_it_may_close_a_lane()
    {
        var end = Make(BlockShape.End);

        Join(start, end);
        Assert.False(Fits(wait, end, "flow_out"));

        SnapModelLogic.PickUp(end);
        Snap(end, loop, "inner_start_0");
        Assert.Same(end, loop.Inners![0]);
    }

    [Fact]
    public void Blocks_are_as_wide_and_deep_as_all_that_hangs_from_them()
    {
        Assert.Equal(new SnapPointDimension(77, 77, 150), Size(Make(BlockShape.Regular)));
        Assert.Equal(new SnapPointDimension(77, 77 + 85, 150), Size(wait));
        Assert.Equal(new SnapPointDimension(77, 77, 150 + 22), Size(Make(BlockShape.End)));
        Assert.Equal(new SnapPointDimension(77 + 20, 77 + 85, 150 + 150 + 50), Size(loop));

        var sum = Value("PlusOperator");
        Assert.Equal(new SnapPointDimension(28 + 150, 28 + 150, 31 + 85), Size(sum));

        var waitForSum = Instruction("WaitForTime");
        Plug(sum, waitForSum, 0);
        Assert.Equal(new SnapPointDimension(77, 77 + 31 + 85, 2 * (28 + 150)), Size(waitForSum));
    }

    [Fact]
    public void Replacing_a_reporter_reports_what_leaves_before_what_comes()
    {
        var host = World.StartFacade();
        var (first, second) = (Value("TachoMotorGetSpeed"), Value("TachoMotorGetSpeed"));
        (first.ParameterValueProvider, second.ParameterValueProvider) = (new ConstantValue(1f), new ConstantValue(2f));
        var socket = (DataInSnapPointBehaviour)Point(wait, "parameter_0").Behaviour;
        socket.ValidateKnob(first.AnchorSnapPoint!.Behaviour)!();
        var heard = new List<string>();
        host.OnReporterSnapping += (owner, reporter, connected, index) => heard.Add($"{owner} {index} {(connected ? '+' : '-')} {reporter}");

        socket.ValidateKnob(second.AnchorSnapPoint!.Behaviour)!();

        Assert.Equal([$"{wait.Name()} 0 - ", $"{wait.Name()} 0 + {second.Name()}"], heard);
    }

    private static SnapPointDimension Size(IBlock block) => new NormalFormulaEnvironment().Evaluate(block.AnchorSnapPoint!);

    private static bool Fits(IBlock block, IBlock placed, string pointName) =>
        SnapModelLogic.ValidateSnapCandidate(block.AnchorSnapPoint!, Point(placed, pointName)) is not null;

    private static IInstructionBlock Make(BlockShape shape, int lanes = 0) => BlockModelFactory.CreateInstruction(
        new InstructionBlockDefinition("Start", Category.FlowControl, shape, [], false, 0, PaletteVisibilityMode.Always, lanes, null));
}
