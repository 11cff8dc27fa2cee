using System.Numerics;
using Engine.Objects;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;

namespace Coding.Tests.Snap;

public sealed class SnapBlockWorldTests : AppTest
{
    private readonly List<string> heard = [];
    private readonly TestBlock start = TestBlock.Start("Start");
    private readonly TestBlock a = TestBlock.Step("A", slots: 1);
    private readonly TestBlock b = TestBlock.Step("B");
    private readonly TestBlock c = TestBlock.Step("C");
    private readonly TestBlock loop = TestBlock.Loop("Loop");

    public SnapBlockWorldTests()
    {
        World.CreateObject("factory").AddComponent<SnapSystemViewFactory>().Initialize(null!);
        var manager = new SnapBlockManager();
        manager.Initialize(null!);
        new SnapSystemFacade().Initialize(new ManagerBundle([typeof(SnapBlockManager)], _ => manager));
        SnapSystemFacade.Instance.BlockAddedCallback += block => heard.Add("+" + block.Name());
        SnapSystemFacade.Instance.BlockRemovedCallback += block => heard.Add("-" + block.Name());
    }

    private static SnapBlockManager Canvas => SnapBlockManager.Instance;

    [Fact]
    public void A_snap_sizes_and_places_all_that_it_touches()
    {
        Show(start, a, b, c, loop);
        TestBlock.Join(start, loop, c);
        Canvas.PositionAndPlaceStrip(start.View!, new Vector2(10, 5));
        Assert.Equal((160, 360), (X(loop), X(c)));

        TestBlock.Join(a, b);
        Snap(a.In, loop["inner_start_0"]);
        Assert.Equal("Start → Loop(A → B) → C", start.Strip());
        Assert.Equal((185, 335, 510), (X(a), X(b), X(c)));
        Assert.Equal(50 + 300 + 150, start.Out.CurrentDimensions.Depth);

        SnapModelLogic.PickUp(a);
        Canvas.PlaceStrip(start);
        Assert.Equal(360, X(c));
    }

    [Fact]
    public void A_preview_moves_only_what_is_seen()
    {
        var view = Show(a);
        view.SetWorldPosition(new Vector2(1, 2));
        var putBack = view.ActionToResetToCurrentPosition();

        view.SetPositionInstantly(new Vector2(5, 6), onlyVisual: true);
        Assert.Equal((new Vector2(1, 2), new Vector3(5, 6, 0)), (view.GetWorldPosition(), view.ContentView!.VisualPosition));

        view.SetWorldPosition(new Vector2(5, 6));
        Assert.Equal((new Vector3(5, 6, 0), view.VisualPosition), (view.ContentView.VisualPosition, view.Transform.Position));

        putBack();
        Assert.Equal(new Vector3(1, 2, 0), view.ContentView.VisualPosition);
    }

    [Fact]
    public void A_preview_remembers_where_attach_points_were()
    {
        var view = Show(loop);

        Resize(500, onlyVisual: true);
        Resize(700, onlyVisual: true);
        Assert.Equal((200, 750), (view.NonPreviewAttachPointPosition(loop.Out).X, loop.Out.VisualPosition.X));

        Resize(300, onlyVisual: false);
        Assert.Equal(350, view.NonPreviewAttachPointPosition(loop.Out).X);

        void Resize(float depth, bool onlyVisual) =>
            view.UpdateSizeForSnapPoint(loop["inner_start_0"], new SnapPointDimension(77, 77, depth), false, onlyVisual);
    }

    [Fact]
    public void Raised_blocks_lie_above_those_that_they_hang_from()
    {
        var value = TestBlock.Value("Value");
        Show(value, c, b, a, start);
        TestBlock.Join(start, a, b);
        SnapSystemFacade.AttachSnapPoint(value.AnchorSnapPoint!, a["parameter_0"]);

        Canvas.PlaceStrip(start);

        var drawn = Canvas.GetAllSnapBlocks().OrderBy(block => block.View!.RootGameObject.Transform.SiblingIndex).ToList();
        Assert.Equal(c, drawn[0]);
        Assert.Equal([start, a], drawn.Where(block => block == start || block == a));
        Assert.True(drawn.IndexOf(a) < drawn.IndexOf(b) && drawn.IndexOf(a) < drawn.IndexOf(value));
    }

    [Fact]
    public void The_facade_tells_of_the_real_canvas_alone()
    {
        var temporary = SnapSystemFacade.CreateSimpleSnapBlockWorld();
        TestContentView.Show(c, temporary);
        var moved = Show(a, b, start);
        Assert.Equal(["+A", "+B", "+Start"], heard);

        heard.Clear();
        temporary.AddView(moved);
        Assert.Equal(["-Start"], heard);
        Assert.Equal([c, start], temporary.GetAllSnapBlocks());

        heard.Clear();
        Canvas.DeleteAllSnapBlocks();
        Assert.Equal(["-B", "-A"], heard);
        Assert.Empty(Canvas.GetAllSnapBlocks());
    }

    [Fact]
    public void A_view_fades_in_a_fifth_of_a_second()
    {
        var view = Show(a);

        view.Fade(true);
        World.StepSeconds(0.1);
        Assert.InRange(view.CanvasGroup!.Alpha, 0.6f, 0.8f);

        World.StepSeconds(0.15);
        Assert.Equal(0.5f, view.CanvasGroup!.Alpha);
    }

    private static SnapBlockView Show(params TestBlock[] blocks) => blocks.Select(block => TestContentView.Show(block, Canvas)).ToList()[^1];

    private static void Snap(SnapPoint dragged, SnapPoint placed) =>
        SnapModelLogic.SnapFromCandidate(SnapModelLogic.ValidateSnapCandidate(dragged, placed)!);

    private static float X(TestBlock block) => block.View!.GetWorldPosition().X;
}
