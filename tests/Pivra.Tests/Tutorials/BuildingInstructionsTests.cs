/*
 * Plays visits to an activity that has building instructions, from the opening of the blind to the
 * flow moving on. A test builds its ActivityData with Built, passes it to Begin, with stored
 * preferences or listeners set in the prepare callback, and then acts by taps, drags, keys or the
 * slider. Settle or a number of steps must follow an action before its outcome is read. Outcomes
 * are read from the blind's state, the flow state, the shown sprite's name and the preferences.
 * Pages count from 0, while the printed number is one higher.
 */
using System.Numerics;
using BuildingInstructions.UI;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;
using Halix;
using Pivra.Tests.Activities;
using Pivra.Tests.Services.Core;
using static Halix.DragDownPanel;

namespace Pivra.Tests.Tutorials;

public sealed class BuildingInstructionsTests : GuidanceTest
{
    private const string Bundle = "buildinginstructions/cat/hungry";

    private static readonly Vector2 Middle = new(640, 400);

    private BuildingInstructionsController Book => The<BuildingInstructionsController>();

    /// <summary>
    /// Down means that the instructions lie over the activity, Up that they are out of the way.
    /// </summary>
    private DragDownPanel Blind => The<UIBuildingInstructionsPanel>().DragPanel;

    private RectTransform Picture => Book.View.MainElement.RectTransform;

    private string ShownPicture => Book.View.MainElement.Image.Sprite!.Name;

    /// <summary>
    /// Taken from the slider, so that the tests follow the length of whichever document is loaded.
    /// </summary>
    private int LastPage => (int)Book.Slider.MaxValue;

    [Fact]
    public void A_first_visit_holds_the_flow_until_the_last_page_is_left()
    {
        Begin(Built());
        // The first page carries no number, hence the empty text; page 1 then shows "2".
        Assert.Equal((EState.Down, FlowState.BuildingInstructions, "00-main", ""), (Blind.State, Flow.CurrentFlowState, ShownPicture, Book.View.PageText.Text));
        Assert.False(Book.BackButton.Interactable);

        World.Tap("Keys/Next");
        World.Step();
        Assert.Equal(("01-main", "2", "2", 1), (ShownPicture, Book.SliderText.Text, Book.View.PageText.Text, Prefs.GetBuildingInstructionsIndex(Activity)));

        Book.Slider.Value = LastPage;
        World.StepSeconds(0.6);
        Assert.Equal(($"{LastPage}-main", Book.DoneSprite), (ShownPicture, Book.ForwardButton.Image!.Sprite));

        // On the last page the forward button bears the done sprite, and the same tap closes the
        // blind, marks the activity as entered and lets go of the loaded pages.
        World.Tap("Keys/Next");
        Settle();
        Assert.Equal((EState.Up, FlowState.Activity, true), (Blind.State, Flow.CurrentFlowState, Prefs.GetHasEnteredActivity(Activity)));
        Assert.Empty(Book.LoadedSteps);
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(4, 3)]
    [InlineData(6, 3)]
    public void A_double_click_turns_one_page_and_hammering_leads_to_the_last_but_not_out(int clicks, int pages)
    {
        Begin(Built());
        // Three pages are left from here. Clicks come 0.1 s apart: two turn one page and four turn
        // three, so one click is lost as part of a double click. Six would go past the end, but
        // stop at the last page with the blind still down.
        Book.Slider.Value = LastPage - 3;

        for (var i = 0; i < clicks; i++)
        {
            World.Tap("Keys/Next");
            World.StepSeconds(0.1);
        }

        Settle();

        Assert.Equal((EState.Down, LastPage - 3 + pages), (Blind.State, Prefs.GetBuildingInstructionsIndex(Activity)));
    }

    [Fact]
    [MayLog("Analytics")]
    public void Closed_by_their_handle_after_a_look_at_the_last_page_they_count_as_completed()
    {
        var tracker = new TrackingRecorder();
        Begin(Built(), prepare: () => World.CreateObject("Analytics").AddComponent<Analytics>().OnIntegrationHandlerReady(tracker));
        Book.Slider.Value = LastPage;
        // Going back to page 3 before closing shows that completion depends on the last page
        // having been seen, not on the page that is open at the end.
        Book.Slider.Value = 3;
        World.Tap("Instructions/Handle");
        Settle();

        Assert.Contains(tracker.Heard, told => told!.StartsWith("Building instructions completed", StringComparison.Ordinal));
    }

    [Fact]
    public void Only_the_pages_around_the_shown_one_and_the_one_before_stay_in_memory()
    {
        Begin(Built());
        // Page 1 is already loaded at the start because it lies next to page 0. Its texture is
        // kept here to check later that it was really released.
        var early = Book.GetViewContentForStep(1).Get("MainInstruction").illustration!.Texture;
        foreach (var page in (int[])[5, 20, 12])
        {
            Book.Slider.Value = page;
            World.Step(10);
        }

        // The three pages on either side of 12 stay, which gives 9 to 15, and so does 20, the page
        // shown before. Page 5 and the neighbours of 20 are gone.
        Assert.Equal([9, 10, 11, 12, 13, 14, 15, 20], Book.LoadedSteps.Select(step => step.Index).Order());
        Assert.All(Book.LoadedSteps.SelectMany(step => step.Content.Textures), picture => Assert.True(picture.IsLoaded));
        Assert.False(early.IsLoaded);

        // No frame passes between the jump and the hiding, so the pages around 0 are wanted just
        // as the blind goes away. Even then nothing may remain loaded.
        Book.Slider.Value = 0;
        Blind.Hide(immediately: true);
        Settle();
        Assert.Empty(Book.LoadedSteps);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(99, true)]
    public void It_opens_at_the_stored_page_or_the_last_one(int stored, bool isLast)
    {
        Begin(Built(), prepare: () => Prefs.SetBuildingInstructionsIndex(Activity, stored));

        // A stored 4 opens "04-main". A stored 99 is beyond the end and is cut to the last page,
        // which at once counts as having seen the instructions.
        Assert.Equal(($"{Math.Min(stored, LastPage):00}-main", isLast), (ShownPicture, Prefs.GetHasSeenBuildingInstructions(Activity)));
    }

    [Fact]
    public void At_a_later_visit_it_stays_up_until_it_is_pulled_which_stops_the_program()
    {
        // Both preferences are needed for a later visit: with them the blind stays up and the flow
        // goes straight to the activity.
        Begin(Built(), ProgramOf("Start WaitForTrue"), () =>
        {
            Prefs.SetHasEnteredActivity(Activity, true);
            Prefs.SetHasSeenBuildingInstructions(Activity, true);
        });
        Assert.Equal((EState.Up, FlowState.Activity), (Blind.State, Flow.CurrentFlowState));

        Bridge.ToggleExecution(true);
        World.Drag("Instructions/Handle", by: new Vector2(0, -600));
        Settle();
        // The program was started just before the pull; no unrest is left once the blind is down.
        Assert.Equal((EState.Down, "00-main", Programming.Unrest.None), (Blind.State, ShownPicture, ZIBHub.ProjectHandle!.CurrentUnrest));

        World.Strike(KeyCode.Escape);
        Settle();
        Assert.Equal(EState.Up, Blind.State);
    }

    [Fact]
    public void Its_handle_moves_the_flow_on_although_that_is_reset_at_every_move()
    {
        WaitsAt = FlowState.Connection;
        // Resetting the flow from within the blind's own state event tests re-entry: the handle
        // must still carry the flow on to the connection. Up is left out, so closing itself causes
        // no reset.
        Begin(Built(), prepare: () => Blind.onStateChanged += state =>
        {
            if (state != EState.Up)
                Flow.Reset();
        });
        Assert.Equal(FlowState.BuildingInstructions, Flow.CurrentFlowState);

        World.Tap("Instructions/Handle");
        Settle();
        // Closed before the last page, the instructions let the flow go on but do not mark the
        // activity as entered. That is why the reset below brings them down again.
        Assert.Equal((EState.Up, FlowState.Connection, false), (Blind.State, Flow.CurrentFlowState, Prefs.GetHasEnteredActivity(Activity)));

        Flow.Reset();
        Settle();
        Assert.Equal((EState.Down, "00-main"), (Blind.State, ShownPicture));
    }

    [Theory]
    [InlineData("buildinginstructions/nothing", 1)]
    [InlineData("themes", 0)]
    [MayLog("Current building instruction not assigned", "buildinginstructions/nothing")]
    public void Without_its_document_the_activity_opens_as_one_without_instructions(string bundle, int engineErrors)
    {
        Begin(Built(bundle));

        Assert.Equal((FlowState.Activity, false), (Flow.CurrentFlowState, Blind.Object.ActiveInHierarchy));
        Assert.Equal(engineErrors, World.TakeErrors().Count());
    }

    [Theory]
    [InlineData("""{ "stepEntries": [{ "elements": [""")]
    [InlineData("""{ "stepEntries": [null] }""")]
    [InlineData("""{ "stepEntries": [{ "elements": null }] }""")]
    [InlineData("""{ "stepEntries": [{ "elements": [{ "element": { "$type": "Unknown, Elsewhere" } }] }] }""")]
    [MayLog("stepEntries")]
    public void A_broken_document_gives_no_page_that_would_fail(string text) =>
        Assert.All(BuildingInstructions.Data.BuildingInstruction.Read(text)?.StepEntries ?? [], page => Assert.False(page.Has("MainInstruction")));

    [Fact]
    [MayLog("can't be loaded")]
    public void A_page_is_shown_without_the_pictures_that_are_missing()
    {
        Begin(Built(folder: "elsewhere"));
        Book.Slider.Value = 2;
        Settle();

        // The page number still appears, as index 2 plus one, while the picture's object is
        // switched off instead of showing an empty image.
        Assert.Equal(("3", false), (Book.View.PageText.Text, Picture.Object.ActiveSelf));
    }

    [Theory]
    [InlineData(1, 1.1f)]
    [InlineData(20, 2)]
    [InlineData(-20, 0.75f)]
    public void A_notch_of_the_wheel_zooms_by_a_tenth_within_limits(int notches, float scale)
    {
        Begin(Built());
        World.MoveMouse(Middle);
        for (var notch = 0; notch < Math.Abs(notches); notch++)
            World.TurnWheel(Math.Sign(notches));

        Assert.Equal(scale, Picture.LocalScale.X, 0.001f);
    }

    [Fact]
    public void A_pinch_scales_by_the_fingers_spread_and_a_double_tap_brings_the_picture_home()
    {
        Begin(Built());
        // The fingers start 100 apart and end 150 apart, which gives a scale of 1.5. After the
        // second is lifted, the first moves on by -80 and drags the picture along without changing
        // the scale.
        Touch(InputRecord.FingerDown(1, Middle), InputRecord.FingerDown(2, Middle + new Vector2(100, 0)));
        Touch(InputRecord.FingerMoved(2, Middle + new Vector2(130, 0)), InputRecord.FingerMoved(2, Middle + new Vector2(150, 0)));
        Touch(InputRecord.FingerUp(2, Middle + new Vector2(150, 0)), InputRecord.FingerMoved(1, Middle + new Vector2(-80, 0)));
        Assert.Equal(1.5f, Picture.LocalScale.X, 0.001f);
        Assert.Equal(-80, Picture.AnchoredPosition.X, 0.1f);

        Touch(InputRecord.FingerUp(1, Middle + new Vector2(-80, 0)));
        Settle();
        // The two clicks follow each other without a step between them, to count as a double tap.
        World.Click(Middle);
        World.Click(Middle);
        Settle();
        Assert.Equal(Vector3.One, Picture.LocalScale);
        Assert.InRange(Picture.AnchoredPosition.Length(), 0, 0.1f);
    }

    [Fact]
    public void A_thrown_picture_glides_on_and_one_that_is_dragged_out_springs_back_and_rests()
    {
        Begin(Built());
        World.Drag(Middle, Middle + new Vector2(20, 0), Middle + new Vector2(40, 0));
        // The position at release is the mark to beat: the picture has to travel over 10 units
        // further without a finger on it.
        var released = Picture.AnchoredPosition.X;
        Settle();
        Assert.True(Picture.AnchoredPosition.X > released + 10);

        World.Drag(new Vector2(400, 400), new Vector2(1270, 400));
        World.StepSeconds(2);
        var rest = Picture.AnchoredPosition;
        // One more frame must leave the position exactly equal, which tells a picture at rest from
        // one that is still creeping.
        World.Step();
        Assert.InRange(rest.X, 300, 560);
        Assert.Equal(rest, Picture.AnchoredPosition);
    }

    [Theory]
    [InlineData(Bundle, 1)]
    [InlineData("buildinginstructions/halixo/drive", 17)]
    public void Of_the_small_pictures_one_is_large_at_a_time_and_they_never_cover_each_other(string bundle, int page)
    {
        Begin(Built(bundle), prepare: () => Prefs.SetBuildingInstructionsIndex(Activity, page));
        var (goal, parts) = ((UIBuildingInstructionElementResizeable)Book.View.StartImage, (UIBuildingInstructionElementResizeable)Book.View.Element);
        var room = Book.View.ElementsOverview.RectTransform.Height - Book.View.PageText.RectTransform.Height;
        // Tapping both in turn also checks that enlarging the second brings the first back to its
        // regular size. Room is the overview's height without the page number.
        foreach (var (tapped, other) in new[] { (goal, parts), (parts, goal) })
        {
            World.Tap(tapped);
            Settle();
            Assert.True(tapped.RectTransform.Height > 1.3f * tapped.BoxRegularSize.Y);
            Assert.Equal(other.BoxRegularSize, other.RectTransform.Size);
            Assert.True(goal.RectTransform.Height + parts.RectTransform.Height < room);
        }
    }

    [Fact]
    public void A_list_of_long_parts_covers_nothing_of_the_model()
    {
        Begin(Built("buildinginstructions/gate/base"), prepare: () => Prefs.SetBuildingInstructionsIndex(Activity, 1));
        var (list, model) = (Book.View.Element.RectTransform, (PixelTexture)Book.View.MainElement.Image.Sprite!.Texture);
        // The list's lower right corner is carried through world space into the picture's own
        // space, then turned into a share of the picture and into texture pixels. All texels left
        // of and above it lie under the list.
        var corner = Picture.PointToLocal(list.PointToWorld(new Vector3(list.Rect.XMax, list.Rect.YMin, 0))).AsVector2();
        var pixel = (corner - Picture.Rect.Min) / Picture.Size * new Vector2(model.Width, model.Height);
        // A list that ends left of the picture gives a negative x; cut to 0, it leaves no column
        // to check.
        var (right, bottom) = ((int)MathF.Max(pixel.X, 0), (int)pixel.Y);

        Assert.Empty(from x in Enumerable.Range(0, right) from y in Enumerable.Range(bottom, model.Height - bottom) where model[x, y].A > 0.5f select (x, y));
    }

    [Fact]
    public void The_sensors_set_up_holds_the_flow_until_it_is_confirmed_also_after_an_abort()
    {
        Begin(new ActivityData { Id = 211, Model = ModelType.Cat, SpecialSetup = ESetupIllustration.VoskerSensorDown });
        var setup = The<UISpecialSetupController>();
        Assert.Equal((FlowState.SpecialSetup, "VoskerSensorDown"), (Flow.CurrentFlowState, setup.Image.Sprite!.Name));

        // An abort hides the illustration but must not count as a confirmation: the flow still
        // stands at the set-up, and after a reset the illustration can be confirmed.
        Flow.AbortFlow(noConnection: false);
        Settle();
        Assert.Equal((FlowState.SpecialSetup, false), (Flow.CurrentFlowState, setup.Image.Object.ActiveInHierarchy));

        Flow.Reset();
        Settle();
        World.Tap("SpecialSetup/Done");
        Settle();
        Assert.Equal(FlowState.Activity, Flow.CurrentFlowState);
    }

    private static ActivityData Built(string bundle = Bundle, string folder = "pages") =>
        new() { Id = 211, Model = ModelType.Cat, BuildingInstructionSteps = [new(EInstructionStepType.TwoDimensional, folder, bundle)] };

    /// <summary>
    /// Each record gets a frame of its own, so that moves are handled one after the other and not
    /// merged.
    /// </summary>
    private void Touch(params InputRecord[] records)
    {
        foreach (var record in records)
        {
            World.Input.Push(record);
            World.Step();
        }
    }
}
