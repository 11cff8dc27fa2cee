using Modules.SnapSystem;
using Modules.SnapSystem.Engine;

namespace Coding.Tests.Snap;

public sealed class SnapModelLogicTests : AppTest
{
    private readonly TestBlock start = TestBlock.Start("Start");
    private readonly TestBlock a = TestBlock.Step("A");
    private readonly TestBlock b = TestBlock.Step("B");
    private readonly TestBlock c = TestBlock.Step("C");
    private readonly TestBlock d = TestBlock.Step("D");
    private readonly TestBlock loop = TestBlock.Loop("Loop");

    [Fact]
    public void Picking_up_the_middle_block_of_five_takes_everything_to_its_right()
    {
        TestBlock.Join(start, a, b, c, d);

        var picked = SnapModelLogic.PickUp(b);

        Assert.Equal([b, c, d], Blocks(picked));
        Assert.Equal(("Start → A", "B → C → D"), (start.Strip(), b.Strip()));
        Assert.Equal([a.Out], picked.DisconnectedPoints);
        Assert.Equal([b.In, d.Out], picked.EdgePoints);
    }

    [Fact]
    public void A_lane_closes_behind_what_is_taken_out_of_it()
    {
        TestBlock.Join(start, loop, d);
        Put(a, loop["inner_start_0"]);
        TestBlock.Join(a, b);

        SnapModelLogic.PickUp(b);
        Assert.Equal("Start → Loop(A) → D", start.Strip());
        Assert.Same(a.Out, loop["inner_end_0"].ConnectedTo);

        SnapModelLogic.PickUp(a);
        Assert.Equal("Start → Loop() → D", start.Strip());
        Assert.Same(loop["inner_start_0"], loop["inner_end_0"].ConnectedTo);
    }

    [Fact]
    public void An_enclosing_block_takes_its_lanes_and_slots_along()
    {
        var (step, sum, number) = (TestBlock.Step("Step", slots: 1), TestBlock.Value("Sum", slots: 2), TestBlock.Value("Number"));
        Put(number, sum["parameter_1"]);
        Put(sum, step["parameter_0"]);
        TestBlock.Join(start, loop, d);
        Put(step, loop["inner_start_0"]);

        Assert.Equal([loop, d, step, sum, number], Blocks(SnapModelLogic.PickUp(loop)));
        Assert.Equal([sum, number], Blocks(SnapModelLogic.PickUp(sum)));
        Assert.False(step["parameter_0"].IsConnected);
    }

    [Fact]
    public void An_empty_loop_dropped_by_its_inner_start_wraps_all_behind_the_start()
    {
        TestBlock.Join(start, a, b);

        SnapModelLogic.SnapFromCandidate(SnapModelLogic.ValidateSnapCandidate(loop["inner_start_0"], b.In)!);

        Assert.Equal("Start → Loop(A → B)", start.Strip());
        Assert.Same(b.Out, loop["inner_end_0"].ConnectedTo);
    }

    [Fact]
    public void Blocks_go_between_others_but_not_into_a_taken_slot()
    {
        var step = TestBlock.Step("Step", slots: 1);
        TestBlock.Join(start, d);
        TestBlock.Join(a, step);

        var candidate = SnapModelLogic.ValidateSnapCandidate(a.In, start.Out)!;
        Assert.True(candidate.IsMiddleSnap);
        Assert.Same(step.Out, candidate.OtherDraggedPoint);
        candidate.Apply();
        Assert.Equal("Start → A → Step → D", start.Strip());

        Put(TestBlock.Value("Number"), step["parameter_0"]);
        Assert.Null(SnapModelLogic.ValidateSnapCandidate(TestBlock.Value("Other").AnchorSnapPoint!, step["parameter_0"]));
    }

    [Fact]
    public void Only_a_single_block_with_one_empty_lane_can_wrap_others()
    {
        var (full, twoLanes) = (TestBlock.Loop("Full"), TestBlock.Loop("TwoLanes", lanes: 2));
        Put(a, full["inner_start_0"]);
        TestBlock.Join(loop, b);

        Assert.All([full, twoLanes, loop], block => Assert.False(CanWrap(block)));
        SnapModelLogic.PickUp(b);
        Assert.True(CanWrap(loop));

        static bool CanWrap(TestBlock block) =>
            SnapModelLogic.PickUp(block).EdgePoints.Exists(point => point.Attributes.Surface == SnapSurface.Inner);
    }

    private static IEnumerable<ISnapBlock> Blocks(ConnectedBlocks set) => set.Blocks.Select(item => item.Block);

    private static void Put(TestBlock block, SnapPoint place) => SnapSystemFacade.AttachSnapPoint(block.AnchorSnapPoint!, place);
}
