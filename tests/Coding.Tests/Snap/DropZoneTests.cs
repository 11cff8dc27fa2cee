/*
 * Covers the ways a drag can end over a drop zone or without a proper release. The constructor
 * installs a bin that deletes and a FullZone that refuses, and shows Start and the strip A, B.
 * FullZone writes each call it gets into the shared list heard, while the callback for ended drags
 * keeps the reported zone in droppedOn. The tests then compare these with sounds, strips and
 * views.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Input;
using Engine.Objects;
using Engine.Ui;
using Modules.SnapSystem;
using Programming;

namespace Coding.Tests.Snap;

/// <summary>The right quarter of the screen throws blocks away.</summary>
public sealed class DropZoneTests : DragTest
{
    private readonly TestBlock start = TestBlock.Start("Start");
    private readonly TestBlock a = TestBlock.Step("A");
    private readonly TestBlock b = TestBlock.Step("B");
    private readonly Transform palette;
    private readonly List<string> heard = [];
    private IDropZone? droppedOn;

    public DropZoneTests()
    {
        var bin = CanvasHandler.Instance.CurrentCanvasTransform.Parent!.AddChild<RectTransform>("Bin");
        // Centred 480 right of the middle and 320 wide, the bin reaches from 320 to 640, so a
        // pointer at world x 4 is over it.
        bin.Pin(new Vector2(0.5f), new Vector2(480, 0), new Vector2(320, 800));
        // The bin also acts as the palette, so blocks held over it are expected to become its
        // children.
        palette = bin;
        SnapSystemConfiguration.PaletteParentTransform = palette;
        SnapSystemConfiguration.DropZones = [new FullZone(heard), new DeletionDropZone([bin])];
        SnapSystemFacade.Instance.BlockDraggingEndedCallback += (zone, _) => droppedOn = zone;
        Show(-4, 0, start);
        Show(-2, 2, a, b);
    }

    [Fact]
    public void The_bin_fades_what_is_held_over_it_and_deletes_what_is_dropped()
    {
        World.PressMouse(Pixel(-2, 2));
        // Goes by Start's exit first, so that a ghost exists which the bin must then remove.
        World.MoveMouse(Pixel(-2.4f, 0));
        World.MoveMouse(Pixel(4, 0));
        // Enough time for the fade to reach its end value of a half.
        World.StepSeconds(0.25);
        Assert.Equal((null, palette, 0.5f), (Ghost(a), b.View!.RootGameObject.Transform.Parent, Alpha(b)));

        World.MoveMouse(Pixel(0, 0));
        World.StepSeconds(0.25);
        Assert.Equal((CanvasHandler.Instance.CurrentCanvasTransform, 1), (b.View!.RootGameObject.Transform.Parent, Alpha(b)));

        // Released over the bin without a move there beforehand, so the position of the release
        // itself must decide.
        World.ReleaseMouse(Pixel(4, 0));
        // B is deleted along with A, because it hung on the strip being dragged.
        Assert.Equal([start], Canvas.GetAllSnapBlocks());
        Assert.False(b.View.RootGameObject.IsAlive());
        Assert.Equal(["Grab", "Delete"], Sounds);
        Assert.IsType<DeletionDropZone>(droppedOn);
    }

    [Fact]
    public void A_zone_that_takes_nothing_leaves_the_blocks_where_they_are()
    {
        World.Drag(Pixel(-2, 2), Pixel(-2.4f, 0), Pixel(-2, -3));

        // The zone shows its refusal and is deselected at the end; neither "over" nor "dropped" is
        // heard, so HandleDrop was not called.
        Assert.Equal(["rejects", "selected: False"], heard);
        Assert.Equal((-200, -300), Seen(a));
        Assert.Equal(["Grab", "Drop"], Sounds);
        // The zone is reported as the place of the drop even though it refused the blocks.
        Assert.IsType<FullZone>(droppedOn);
    }

    [Fact]
    public void What_nobody_has_let_go_returns_to_its_strip()
    {
        World.PressMouse(Pixel(-0.5f, 2));
        // B alone has been taken out of the strip and is over the bin, where an ordinary release
        // would delete it.
        World.MoveMouse(Pixel(4, 0));
        // Shifts the view during the drag; B must still come back to its old canvas position.
        Camera.CameraWorldPosition = new Vector3(1, 1, 0);

        SnapSystemFacade.Instance.ForceEndCurrentDragProcesses();

        Assert.Equal(("A → B", (-50, 200)), (a.Strip(), Seen(b)));
        Assert.Equal(["Grab", "Snap"], Sounds);
        Assert.Null(droppedOn);
    }

    [Fact]
    public void A_finger_that_the_system_takes_away_throws_nothing_away()
    {
        Touch(InputRecord.FingerDown(1, Pixel(-0.5f, 2)));
        Touch(InputRecord.FingerMoved(1, Pixel(4, 0)));
        // A lost finger is not a release: B goes back to A even though it was over the bin.
        Touch(InputRecord.FingerLost(1));

        Assert.Equal("A → B", a.Strip());
    }

    private static float Alpha(TestBlock block) => ((SnapBlockView)block.View!).CanvasGroup!.Alpha;

    /// <summary>Covers the lower quarter of the screen.</summary>
    private sealed class FullZone(List<string> heard) : IDropZone
    {
        public Transform? DropZoneAsParent => null;

        public bool IsOverDropZone(Vector2 pointerPosition, Camera? camera) => pointerPosition.Y < 200;

        /// <summary>
        /// Being refused here is what makes a drag over this zone end as a plain "Drop".
        /// </summary>
        public bool WillAccept(IReadOnlyList<ISnapBlock> snapBlocks) => false;

        public void ShowZoneAsSelected(bool selected) => heard.Add("selected: " + selected);

        public void ShowZoneAsRejecting() => heard.Add("rejects");

        public void ShowBlockAsOverZone(ISnapBlockView blockView) => heard.Add("over");

        public void ShowBlockAsNotOverZone(ISnapBlockView blockView)
        {
        }

        public void HandleDrop(IReadOnlyList<ISnapBlock> snapBlocks) => heard.Add("dropped");
    }
}
