/*
 * Checks the hints panel that is pulled down over the canvas: its tabs, pictures, video button and
 * the ways to open and close it. The tests start an activity with Begin, work the panel by taps
 * and drags on named objects, and settle after each so that the movement has ended before the
 * state is read. One test adds building instructions, which have a drag-down panel of their own.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Halix;
using Programming;
using Tovmark.Kivo.CoreSDK;
using static Halix.DragDownPanel;

namespace Pivra.Tests.Activities;

public sealed class HintsTests : GuidanceTest
{
    private UIHintsPanel Panel => The<UIHintsPanel>();

    /// <summary>
    /// One hint shows the panel without any tab, as there is nothing to choose from; three hints
    /// give three tabs.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(1, true, 0)]
    [InlineData(3, true, 3)]
    public void The_panel_needs_one_hint_and_its_tabs_two(int hints, bool hasPanel, int tabs)
    {
        Begin(With([.. Enumerable.Range(1, hints).Select(id => new Hint { Id = id })]));

        Assert.Equal((hasPanel, tabs), (Panel.Object.ActiveSelf, World.FindComponents<HintDragTab>().Count));
    }

    [Fact]
    public void Tabs_change_both_pictures_and_the_chosen_one_comes_back_with_the_next_tap_or_pull()
    {
        var program = new Sprite(new PixelTexture(4, 4));
        // The program pictures are keyed by hint id. Only hint 1 gets one, so the second image
        // must be switched off when tab 2 is chosen. They are set in prepare, before the flow is
        // set up.
        Begin(With(new Hint("red-bowl", "", "") { Id = 1 }, new Hint("sensor-distance", "", "") { Id = 2 }), prepare: () => Panel.SetHints(new() { [1] = program }));

        Tap("Hints/Handle");
        Assert.Equal((EState.Down, "red-bowl", program), (Panel.DragPanel.State, Panel.ContentImage.Sprite!.Name, Panel.HintJsonImage.Sprite));

        Tap("Hints/Tab2");
        Assert.Equal(("sensor-distance", false), (Panel.ContentImage.Sprite!.Name, Panel.HintJsonImage.Enabled));

        // The choice of tab 2 has to survive closing, whether the panel is then opened by a tap
        // or, further down, by a pull.
        Tap("Hints/Close");
        Tap("Hints/Handle");
        Assert.Equal("sensor-distance", Panel.ContentImage.Sprite!.Name);

        Tap("Hints/Close");
        World.Drag("Hints/Handle", by: new Vector2(0, -500));
        Settle();
        Assert.Equal("sensor-distance", Panel.ContentImage.Sprite!.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_rim_of_the_open_panel_closes_it_and_its_tab_comes_back(bool isDragged)
    {
        Begin(With(new Hint()));
        World.Drag("Hints/Handle", by: new Vector2(0, -500));
        Settle();
        // While the panel is down its handle is ContentDragTab, no longer the tab it was pulled
        // by. The tap on "Hints/Handle" at the end works only if that tab has come back.
        Assert.Equal((EState.Down, Panel.ContentDragTab), (Panel.DragPanel.State, Panel.DragPanel.Handle));

        if (isDragged)
            World.Drag("Hints/Rim", by: new Vector2(0, 500));
        else
            World.Tap("Hints/Rim");
        Settle();
        Assert.Equal(EState.Up, Panel.DragPanel.State);

        Tap("Hints/Handle");
        Assert.Equal(EState.Down, Panel.DragPanel.State);
    }

    [Fact]
    public void An_open_editor_closes_as_they_come_down()
    {
        Begin(With(new Hint()), ProgramOf("Start WaitForTime"));
        // Single fails unless the program has exactly one literal input, which WaitForTime brings
        // along.
        World.Tap(World.FindComponents<LiteralInput>().Single());
        Settle();
        Assert.NotNull(InteractionLifespan.CurrentInteraction);

        Tap("Hints/Handle");
        Assert.Null(InteractionLifespan.CurrentInteraction);
    }

    [Fact]
    public void Hints_and_instructions_are_away_while_a_block_is_open_even_if_they_were_coming_down()
    {
        // The activity has hints and instructions, so two drag-down panels exist on the main
        // canvas, and both must be back at the end.
        var activity = new ActivityData
        {
            Id = 211,
            Model = ModelType.Cat,
            Hints = [new Hint()],
            BuildingInstructionSteps = [new(EInstructionStepType.TwoDimensional, "pages", "buildinginstructions/cat/hungry")],
        };
        Begin(activity, prepare: () => Prefs.SetHasEnteredActivity(activity, true), compositeBlocks: Composite("Dance", CanvasOf()));

        World.Tap("Instructions/Handle");
        // Three frames are too few to settle, so the instructions are still on their way down when
        // the block is opened. Being cut off there must not leave the camera's panning locked.
        World.Step(3);
        Edit("Dance");
        Settle();
        Assert.Empty(World.FindComponents<DragDownPanel>());
        Assert.False(CameraManager.Instance.LockPan);

        BackToMainCanvas();
        Settle();
        Assert.Equal(2, World.FindComponents<DragDownPanel>().Count);
    }

    [Fact]
    [MayLog("Missing video player instance")]
    public void A_known_video_takes_the_pictures_place_and_starts_again_only_after_its_end()
    {
        // The hint names its video "purr", while the loaded item and the controller carry the id
        // in braces. The second hint's "unknown" matches no loaded video, so that hint keeps its
        // picture and has no video button.
        var video = new VideoItemRepresentation(new PromotedItem { Id = "{purr}" }, new VideoItem { Video = new VideoMetaData { Id = "{purr}" } });
        World.CreateObject("Videos").AddComponent<PivraVideoLoader>().Videos.Add(new(video, new Sprite(new PixelTexture(16, 9))));
        Begin(With(new Hint("red-bowl", "", "purr"), new Hint("red-bowl", "", "unknown")));
        var starts = 0;
        Panel.RegisterOnVideoButtonClicked(() => starts++);

        Tap("Hints/Handle");
        Assert.False(Panel.ContentImage.Enabled);
        Tap("Hints/Video");
        // The test sets the play state itself, as no player exists. The tap while the video is
        // playing adds no start; after Stopped the next one counts, which makes 2.
        VideoController.SetState("{purr}", VideoController.EPlayState.Playing);
        Tap("Hints/Video");
        Assert.Equal(1, starts);

        VideoController.SetState("{purr}", VideoController.EPlayState.Stopped);
        Tap("Hints/Video");
        Assert.Equal(2, starts);

        Tap("Hints/Tab2");
        Assert.Equal((true, false), (Panel.ContentImage.Enabled, Panel.videoButton.Object.ActiveSelf));
    }

    private static ActivityData With(params Hint[] hints) => new() { Id = 211, Model = ModelType.Cat, Hints = hints };

    private void Tap(string name)
    {
        World.Tap(name);
        Settle();
    }
}
