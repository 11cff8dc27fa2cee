/*
 * Runs saved programs in the whole app and checks what the coding scene shows around them. Open
 * writes a project to disk before the activity is opened, so the scene loads exactly the given
 * strips. The tests then drag, tap and let time pass, and read the state back through the lookups
 * at the top, which search the world afresh at each use.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Halix;
using Modules.SnapSystem;
using Pivra.Tests.Host;
using Programming;
using Programming.Persistence;

namespace Pivra.Tests.Shell;

/// <summary>What the canvas's scene shows of a program: the controls, the effects on blocks, and the ground.</summary>
public sealed class RunningProgramTests : WholeAppTest
{
    private const int DinnerTime = 211;
    private const int FreePlay = 291;
    private const int WithTools = 811;

    private StartControl Play => World.FindComponent<StartControl>()!;

    private StopControl Stop => World.FindComponent<StopControl>()!;

    private CodingCanvas3dBackground Ground => World.FindComponent<CodingCanvas3dBackground>()!;

    /// <summary>
    /// The control is hidden by moving it past the right edge, not by switching it off, so its
    /// position tells.
    /// </summary>
    private bool IsPlayInView => Play.Transform.Position.X < World.Screen.Width;

    /// <summary>
    /// Sorted, so that the order of the search does not matter. A block with two effects would
    /// appear twice, which is how a doubled effect is noticed.
    /// </summary>
    private IEnumerable<string> Glowing => World.FindComponents<UIBlockEffect>().Select(effect => TypeOf(effect.Object.GetComponentInParent<SnapBlockView>()!)).Order();

    [Fact]
    public void Play_comes_with_the_second_start_block_unless_a_tutorial_holds_it()
    {
        Open(DinnerTime, "Start", "WaitForTime");
        Assert.False(IsPlayInView);

        // Dragging from the palette creates a start block; dragging a block back onto it deletes
        // that block.
        var (palette, canvas) = (new Vector2(70, 70), new Vector2(900, 400));
        DragAndWait(palette, canvas);
        Assert.True(IsPlayInView);

        // While held, Play stays although the second start block is gone. Releasing the hold makes
        // it leave.
        Play.SetBlockUIBehaviour(true);
        DragAndWait(canvas, palette);
        Assert.True(IsPlayInView);

        Play.SetBlockUIBehaviour(false);
        World.StepSeconds(1);
        Assert.False(IsPlayInView);
    }

    [Fact]
    public void Play_comes_with_a_copied_strip_and_follows_undo_and_redo()
    {
        Open(WithTools, "Start WaitForTime");
        World.Tap("Duplicate");
        World.StepSeconds(1);
        // Single holds because tapping Duplicate copies nothing yet; the drag that follows pulls
        // the copy off.
        var start = World.PointOn(World.FindComponents<SnapBlockView>().Single(block => TypeOf(block) == "Start"));
        DragAndWait(start, start + new Vector2(120, -200));
        Assert.True(IsPlayInView);

        foreach (var (key, isInView) in new[] { ("Undo", false), ("Redo", true) })
        {
            World.Tap(key);
            World.StepSeconds(2);
            Assert.Equal(isInView, IsPlayInView);
        }
    }

    [Fact]
    public void Lights_ground_and_blocks_show_what_runs_from_play_to_stop()
    {
        Open(FreePlay, "Start WaitForTime");
        World.Tap(Play);
        World.Step(5);
        Assert.Equal(["Start", "WaitForTime"], Glowing);
        World.StepSeconds(0.6);
        // Start is done at once, so its glow has faded, while the waiting block still runs.
        Assert.Equal(["WaitForTime"], Glowing);
        Assert.Equal(LayerManager.RenderLayer, World.FindComponent<UIBlockEffect>()!.Object.Layer);
        Assert.Equal((false, true, true), (Play.StartLight.ActiveSelf, Stop.StopLight.ActiveSelf, Ground.Glow.ActiveSelf));

        World.Tap(Stop);
        World.StepSeconds(0.6);
        Assert.Empty(Glowing);
        Assert.Equal((true, false, false), (Play.StartLight.ActiveSelf, Stop.StopLight.ActiveSelf, Ground.Glow.ActiveSelf));
    }

    [Fact]
    public void A_block_that_runs_again_keeps_its_one_effect_and_the_pool_outlives_a_deleted_block()
    {
        Open(FreePlay, "Start WaitForTime");
        var effects = World.FindComponent<BlockEffectController>()!;
        var view = World.FindComponents<SnapBlockView>().Single(block => TypeOf(block) == "WaitForTime");
        var block = ((IBlock)view.SnapBlock!).ViewEngineObject;
        effects.AttatchEffect(block, triggerListen: false);
        effects.RemoveEffect(block, immediately: true);
        // The second attach must come while the first effect is fading out. The same effect has to
        // be revived, and the old removal must not take it away a second later.
        Assert.True(World.StepUntil(() => effects.GetEffect(block)!.State == UIBlockEffect.EState.Disappearing));

        effects.AttatchEffect(block, triggerListen: false);
        World.StepSeconds(1);
        Assert.Equal(["WaitForTime"], Glowing);

        DragAndWait(World.PointOn(view) + new Vector2(0, 20), new Vector2(70, 70));
        Assert.False(view.IsAlive());
        // The effect of the deleted block must have returned to the controller; had it been
        // destroyed with the block, the pool would count more than it has children.
        Assert.Equal(effects.BlockEffectPoolSize, effects.Transform.Children.Count);
    }

    [Fact]
    public void The_way_back_stops_the_motors_at_once()
    {
        Open(FreePlay, "Start DrivebaseBothSpeedTank");
        World.Tap(Play);
        // The motors must be turning first, or a speed of 0 after leaving would prove nothing.
        Whole.Until(() => Whole.Hub.State.Motors.Values.All(motor => motor.Speed != 0));

        World.Tap("Way back/Back");
        World.StepSeconds(0.2);
        Assert.True(Whole.Hub.State.Motors.Values.All(motor => motor.Speed == 0));
    }

    [Fact]
    public void Stop_leads_from_a_play_canvas_back_to_the_blocks()
    {
        Open(FreePlay, "Start PlayCanvasShow");
        World.Tap(Play);
        World.StepSeconds(2);
        Assert.Contains(CanvasType.Play, CanvasHandler.Instance.CurrentOpenCanvasTypes);

        World.Tap(Stop);
        World.StepSeconds(2);
        // The palette may be open beside the blocks, so it is left out of the comparison.
        Assert.Equal([CanvasType.Programming], CanvasHandler.Instance.CurrentOpenCanvasTypes.Except([CanvasType.Palette]));
    }

    [Fact]
    public void The_palette_gives_no_block_while_a_play_canvas_stands_in_place_of_the_blocks()
    {
        Open(FreePlay, "Start");
        CanvasHandler.Instance.SetCanvasVisibility(new CanvasVisibilitySettings(visible: false, CanvasType.Programming), null);
        World.StepSeconds(1);

        World.Drag("PaletteBlockStart", by: new Vector2(200, 300));
        World.Tap(Stop);

        // Stop brings the blocks back. A block given by the palette would be a second sequence.
        Assert.Single(CanvasHandler.Instance.CurrentProgrammingCanvasView.GetSequences());
    }

    [Fact]
    public void The_ground_moves_with_the_blocks_but_less()
    {
        Open(FreePlay, "Start");
        var before = Ground.Material.TilingOf(CodingCanvas3dBackground.MainTexName);
        var camera = CameraManager.Instance;
        var start = camera.CurrentPosition;
        DragAndWait(new Vector2(900, 400), new Vector2(800, 340));
        var after = Ground.Material.TilingOf(CodingCanvas3dBackground.MainTexName);

        // Both ways are turned into pixels before they are compared. The zoom is half the visible
        // height, so at a zoom of 5 on 800 pixels one unit is 80 pixels.
        var ofBlocks = (camera.CurrentPosition - start).AsVector2() * World.Screen.Height / (2 * camera.CurrentZoom);
        // Offset over scale is a share of the screen's width: an offset of 0.5 at a scale of 10 is
        // a twentieth. A ratio between 0.5 and 1 means the same direction, but less far.
        var ofGround = (after.Offset - before.Offset) / after.Scale * World.Screen.Width;
        Assert.InRange(ofGround.X / ofBlocks.X, 0.5f, 1);
        Assert.InRange(ofGround.Y / ofBlocks.Y, 0.5f, 1);
    }

    private static string TypeOf(SnapBlockView view) => ((IBlock)view.SnapBlock!).Definition.TypeName;

    private void DragAndWait(Vector2 from, Vector2 to)
    {
        World.Drag(from, (from + to) / 2, to);
        World.StepSeconds(1);
    }

    /// <summary>
    /// Each string is one strip with its blocks parted by spaces. The tutorial is marked complete
    /// so that it does not hold the controls, and the project must be saved before Whole.Open loads
    /// it.
    /// </summary>
    private void Open(int id, params string[] strips)
    {
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(id)!;
        var folder = activity.GetProjectFolder();
        Prefs.SetTutorialComplete(activity, true);
        Programming.Persistence.PersistenceManager.Instance.SaveProjectToDisk(new PProject(folder.MetaData!, folder, BridgeTest.ProgramOf(strips), new PPlayCanvas(), []), evenIfReadOnly: true);
        Whole.Open(id);
        World.StepSeconds(1);
    }
}
