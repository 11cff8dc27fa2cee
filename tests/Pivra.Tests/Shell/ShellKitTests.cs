/*
 * Checks the shell's ready-made controls (dialog, buttons, side drawer, pager) with the app's own
 * resources, through taps and drags as a user would make them. Each test builds its control with
 * OnCanvas, lets time pass for the animations, and then compares state or the words that handlers
 * put into Heard, whose order shows the order of events.
 */
using System.Numerics;
using Cardboard;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Resources;
using Engine.Ui;
using Engine.Ui.Building;
using Halix;
using Tests;

namespace Pivra.Tests.Shell;

public sealed class ShellKitTests() : ShellTest(AppResources.Load())
{
    [Fact]
    public void A_button_opens_a_dialog_that_fades_in_from_nothing_confirms_once_and_goes()
    {
        var question = OnCanvas(canvas =>
        {
            var open = canvas.ShellButton("Open", Sign.Bin);
            var dialog = canvas.Dialog("Question");
            var panel = dialog.Panel<DeleteDialogPanel>(made =>
                (made.CancelButton, made.ConfirmButton) = (dialog.Answers.ShellButton("No", Sign.Close), dialog.Answers.ShellButton("Yes", Sign.Tick)));
            open.OnClick(() => panel.Show(onConfirm: () => Heard.Add("deleted")));
            return panel;
        });

        World.Tap("Open");
        Assert.True(World.StepUntil(() => question.Object.ActiveSelf, seconds: 0.05));
        // The object is already active but still fully transparent, so the dialog cannot flash up
        // before it fades in.
        Assert.Equal(0, question.CanvasGroup!.Alpha);
        Assert.True(World.StepUntil(() => question.IsVisible, seconds: 0.5));

        World.Tap("Yes");
        World.Step(6);
        Assert.InRange(question.CanvasGroup.Alpha, 0.01f, 0.99f);
        // This tap falls into the fade-out, where the button is still there; the confirmation must
        // not run twice.
        World.Tap("Yes");
        Assert.True(World.StepUntil(() => !question.Object.ActiveSelf, seconds: 0.5));
        Assert.Equal(["deleted"], Heard);
    }

    [Theory]
    [InlineData("Button", true)]
    [InlineData("Switch", true)]
    [InlineData("Locked", false)]
    public void Controls_sound_when_they_are_tapped_unless_they_are_locked(string name, bool sounds)
    {
        World.Resources.Add("Click", Ear.Tone(800, 1));
        // Links the clip type Button to the tone above. A control asks for the type, and the
        // collection finds the clip.
        World.Resources.Add("Effects", new TextResource("Effects", """{ "_audioEntries": [{ "_clipType": "Button", "_clips": ["Click"] }] }"""));
        var audio = World.Instantiate(World.Resources.Load<Template>(ShellBlueprints.AudioManagerPath)!).GetComponent<AudioManager>()!;
        // The collection arrives through a routine, so the steps below are needed before a tap can
        // sound.
        World.Runner.StartRoutine(AudioCollection.Load(World, "Effects", effects => audio.SfxAudioController!.ChangeCollection(effects!)));
        var row = OnCanvas(canvas => canvas.Place("Row").Stretch().Row());
        row.ShellButton("Button", Sign.Play);
        row.ShellSwitch("Switch").IsOn = true;
        row.ShellToggle("Locked", Sign.Star).Interactable = false;
        World.Step(2);

        World.Tap(name);
        World.Step(3);

        Assert.Equal(sounds, audio.IsSFXPlaying);
    }

    [Fact]
    public void A_button_that_is_locked_while_it_is_held_comes_up_again_without_a_click()
    {
        var button = OnCanvas(canvas => canvas.ShellButton("Go", Sign.Play).OnClick(() => Heard.Add("click")));

        World.PressMouse(Middle);
        // The release comes when input is already off, so the button has to rise without being
        // told of it.
        UIManager.Instance.SetInputEnabled(false);
        World.ReleaseMouse(Middle);
        World.StepSeconds(0.3);

        Assert.Equal(0, button.GetComponent<Sinking>()!.Depth);
        Assert.Empty(Heard);
    }

    [Fact]
    public void The_side_panel_goes_out_and_in_to_change_tabs_and_keeps_the_lobby_still_while_it_is_open()
    {
        var lobby = LobbyCameraBuilder.Build(World);
        var drawer = AddDrawer();
        drawer.Panel.OnExpand += _ => Heard.Add("in");
        drawer.Panel.OnCollapse += _ => Heard.Add("out");

        World.Tap("Primary");
        // Called while the drawer is still opening, and therefore ignored: the primary tab stays.
        drawer.Panel.ToggleSecondary();
        World.StepSeconds(0.5);
        Assert.Equal((true, false), (drawer.Primary.Object.ActiveSelf, drawer.Secondary.Object.ActiveSelf));
        Assert.False(lobby.IsClickEnabled);

        World.Tap("Secondary");
        // Long enough for both ways, since changing tabs closes the drawer and opens it again.
        World.StepSeconds(1);
        Assert.Equal((false, true), (drawer.Primary.Object.ActiveSelf, drawer.Secondary.Object.ActiveSelf));
        // The open tab shows the close icon in place of its own; the other has no override.
        Assert.Equal((null, drawer.Panel.CloseIcon), (drawer.Panel.PrimaryTabIcon.OverrideSprite, drawer.Panel.SecondaryTabIcon.OverrideSprite));

        // A click beside the drawer lands on the overlay and closes it.
        World.Click(new Vector2(100, 400));
        World.StepSeconds(0.5);
        Assert.Equal(["in", "out", "in", "out"], Heard);
        Assert.Equal((true, false), (lobby.IsClickEnabled, lobby.IsDragEnabled));
        Assert.False(drawer.Group.BackgroundOverlay.GetComponent<CanvasGroup>()!.BlocksHits);
    }

    [Theory]
    [InlineData(0, 0.3f, 0)]
    [InlineData(1, -0.08f, 1)]
    [InlineData(1, -0.12f, 2)]
    [InlineData(1, 0.12f, 0)]
    [InlineData(2, -0.3f, 2)]
    public void A_swipe_of_a_tenth_turns_one_page(int from, float share, int to)
    {
        var pager = AddPager(okClickHandler: null);
        pager.ChangePage(from);
        World.StepSeconds(0.2);

        World.Drag(Middle, Middle + new Vector2(share * 1280, 0));
        World.StepSeconds(0.2);

        Assert.Equal(to, pager.CurrentPageIndex);
        Assert.Equal(Middle.X, World.Find($"Page {to}")!.Transform.Position.X, 1f);
        Assert.True(pager.PageDotParent.Object.ActiveSelf);
    }

    [Fact]
    public void A_dot_leads_to_its_page_which_stays_in_view_and_the_last_one_offers_ok()
    {
        var pager = AddPager(() => Heard.Add("ok"));
        Assert.False(pager.PreviousButton.Object.ActiveSelf);
        // Three dots at 30 each. The page added before ClearContent must not be counted.
        Assert.Equal((3, 90), (pager.PageDotParent.Children.Count, pager.PageDotParent.Width));

        World.Tap(pager.PageDotParent.Children[2]);
        // Next is gone as soon as the dot is tapped, before any time has passed.
        Assert.Throws<InvalidOperationException>(() => World.Tap("Next"));
        World.StepSeconds(0.2);
        // The narrower screen must not push the page aside: the middle is now at 500.
        World.Screen = new Screen(1000, 800, 160);
        World.Step(2);
        World.Tap("Ok");

        Assert.Equal(["ok"], Heard);
        Assert.Equal(500, World.Find("Page 2")!.Transform.Position.X, 1f);
        // With a handler for Ok the last page hides the dots; without one, as in the swipe test,
        // they stay.
        Assert.Equal((false, false), (pager.NextButton.Object.ActiveSelf, pager.PageDotParent.Object.ActiveSelf));
    }

    private SideDrawer AddDrawer()
    {
        var drawer = OnCanvas(canvas => canvas.SideDrawer("Side", Sign.Gear, Sign.Inbox));
        World.Step(2);
        return drawer;
    }

    private PagingComponent AddPager(Action? okClickHandler)
    {
        var pager = OnCanvas(canvas => canvas.Pager("Pager"));
        pager.Setup(okClickHandler);
        pager.Page("Old");
        pager.ClearContent();
        for (var page = 0; page < 3; page++)
            pager.Page($"Page {page}");
        World.Step(2);
        return pager;
    }
}
