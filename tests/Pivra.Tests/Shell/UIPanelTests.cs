/*
 * Drives panels through showing, hiding, input locks and page slides in a world that the tests
 * step forward by hand. Panels are built under a canvas, with their settings given in a set-up
 * callback. For the order of events, Fading wires a Talker's phases and its four events to the one
 * list Heard, which a test compares as a whole after stepping. The small panel classes at the end
 * each add one behaviour a test needs: a page that fails, or a panel that looks for another during
 * its own set-up.
 */
using System.Collections;
using Cardboard;
using Engine.Animation;
using Engine.Objects;
using Engine.Routines;
using Engine.Ui;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class UIPanelTests : ShellTest
{
    [Fact]
    public void Show_and_hide_run_their_phases_in_turn_and_what_comes_meanwhile_is_done_after_them()
    {
        var panel = OnCanvas(canvas => Fading(canvas));
        Assert.False(panel.Object.ActiveSelf);

        // The fade lasts 0.5 s, so at 0.3 s the show is in mid-motion when three further requests
        // arrive. Heard later holds a single hide: the requests in between leave no trace of their
        // own, and the last one decides the end state.
        panel.Show(immediate: false);
        World.StepSeconds(0.3);
        panel.Hide(immediate: true);
        panel.Show(immediate: true);
        panel.Hide(immediate: false);
        // IsVisible is still false here although the fade is under way; it is not a sign that a
        // show has begun.
        Assert.Equal((false, true), (panel.IsVisible, panel.IsAnimating));
        World.StepSeconds(2);
        Assert.Equal((false, false), (panel.IsVisible, panel.IsAnimating));
        // "before hide at 1" proves that the show was finished first: a hide that cut in at 0.3 s
        // would have reported an alpha between 0 and 1.
        Assert.Equal(
            ["begins to show", "before show at 0", "after show at 1", "visible", "begins to hide", "before hide at 1", "after hide at 0", "invisible and off"],
            Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_panel_that_was_switched_off_in_mid_motion_still_does_what_is_asked_next(bool isVisible)
    {
        // The panel starts in the opposite state of the one asked for first, so that the first
        // request causes a real motion. With true it starts hidden, is stopped 0.2 s into showing,
        // and must then end hidden, inactive and at alpha 0.
        var panel = OnCanvas(canvas => Fading(canvas, isVisible: !isVisible));
        World.StepSeconds(0.3);
        Ask(isVisible);
        World.StepSeconds(0.2);
        // Switching off the parent ends the motion half-way. IsAnimating must drop at once, or the
        // request after reactivation would wait for a motion that no longer runs.
        panel.Object.Parent!.SetActive(false);
        Assert.False(panel.IsAnimating);

        panel.Object.Parent.SetActive(true);
        Ask(!isVisible);
        World.StepSeconds(1);
        Assert.Equal((!isVisible, !isVisible, isVisible ? 0 : 1), (panel.IsVisible, panel.Object.ActiveSelf, panel.CanvasGroup!.Alpha));

        void Ask(bool toShow)
        {
            if (toShow)
                panel.Show(immediate: false);
            else
                panel.Hide(immediate: false);
        }
    }

    [Fact]
    public void A_panel_that_is_visible_from_the_start_ends_in_its_shown_look_also_within_a_hidden_one()
    {
        // The second fading panel sits in a plain panel that was never made visible. Both write to
        // Heard, yet it holds one set of four entries, so one of them reaches alpha 1 without
        // running its phases.
        var (outer, inner) = OnCanvas(canvas => (Fading(canvas, isVisible: true), Fading(Square<UIPanel>(canvas), isVisible: true)));
        World.StepSeconds(0.2);

        Assert.Equal((1, 1), (outer.CanvasGroup!.Alpha, inner.CanvasGroup!.Alpha));
        Assert.Equal(["begins to show", "before show at 0", "after show at 1", "visible"], Heard);
    }

    [Fact]
    public void An_animator_is_held_for_its_delay_and_waited_for_even_when_it_is_triggered_late_in_a_frame()
    {
        // The trigger leads to a state with a clip of 0.5 s. Together with the delay of 0.5 s the
        // hide takes about 1 s: the panel is still visible after 0.95 s and gone after 1.15 s,
        // even though Hide is called with immediate set.
        var plan = new AnimatorPlan().Takes(ParameterKind.Trigger, "Hide").State("Idle").State("Leaving", new Clip(0.5f)).Go(null, "Leaving", Condition.Is("Hide"));
        var panel = OnCanvas(canvas => Square<UIPanel>(canvas, setUp: made =>
        {
            made.IsVisible = true;
            made.HideAnimations = [new(made.Object.AddComponent<Animator>(animator => animator.Plan = plan), "Hide", Delay: 0.5f)];
        }));
        World.Step(2);

        World.Runner.StartRoutine(HideLate());
        World.StepSeconds(0.95);
        Assert.True(panel.IsVisible);
        World.StepSeconds(0.2);
        Assert.False(panel.IsVisible);

        IEnumerator HideLate()
        {
            yield return Pause.EndOfFrame;
            panel.Hide(immediate: true);
        }
    }

    [Fact]
    public void Panels_find_each_other_while_they_are_set_up_and_get_the_switch_afterwards()
    {
        UIManager.Instance.SetInputEnabled(false);
        // The tuple is evaluated from left to right, so Seeker is created before the panel it asks
        // for in DoSetup.
        var (seeker, sought) = OnCanvas(canvas => (Square<Seeker>(canvas), Square<Sought>(canvas)));
        OnCanvas(canvas => Square<Sought>(canvas));

        Assert.Same(sought, seeker.Found);
        Assert.Same(sought, UIManager.Instance.Get<Sought>());
        // Seeker turned its own input on during set-up, but the manager's switch was already off
        // and must win once set-up is over.
        Assert.False(seeker.CanvasGroup!.IsInteractable);

        // This takes the first Sought away with its parent. The lookup must then give the second
        // one, from the other canvas, and not keep the destroyed one.
        World.DestroyNow(sought.Object.Parent);
        Assert.NotSame(sought, Assert.IsType<Sought>(UIManager.Instance.Get<Sought>()));
    }

    [Fact]
    public void A_scene_change_locks_the_switch_but_one_panel_can_still_open_itself_and_its_canvas()
    {
        var (one, other) = OnCanvas(canvas => (Square<UIPanel>(canvas), Square<UIPanel>(canvas)));
        UIManager.Instance.SetInputEnabled(false);
        new EmptyScenes(World).Changer.ChangeScene(EScene.Lobby);

        // After the scene change the common switch no longer reacts, while the call on a single
        // panel does. It opens its canvas too, but the neighbour on that canvas stays blocked.
        UIManager.Instance.SetInputEnabled(true);
        one.SetInputEnabled(true);

        Assert.False(UIManager.Instance.InputEnabled);
        Assert.True(World.FindComponent<UICanvas>()!.InputEnabled);
        Assert.Equal((true, false), (one.CanvasGroup!.BlocksHits, other.CanvasGroup!.BlocksHits));
    }

    [Fact]
    public void Held_input_comes_back_when_the_last_holder_has_given_it_back_or_was_stopped_and_dialogs_keep_theirs()
    {
        var (one, other) = OnCanvas(canvas => (Square<UIPanel>(canvas), Square<UIPanel>(canvas, x: 200)));
        var dialog = OnCanvas(canvas =>
        {
            canvas.GetComponent<Canvas>()!.Order = CanvasOrder.Dialog;
            return Square<UIPanel>(canvas, x: -200);
        });
        // This panel is off by its own setting, so it must stay off through every hold and
        // release; giving input back may not turn it on.
        other.SetInputEnabled(false);

        var show = World.Runner.StartRoutine(Hold());
        // Two holds overlap here. The inner one spares the panel, but the routine's hold does not,
        // so it stays off inside the block as well as after it.
        using (UIManager.Instance.HoldInput(one, sparing: one))
            Assert.Equal((false, false, true), Answering());
        Assert.Equal((false, false, true), Answering());

        World.Runner.StopRoutine(show);
        Assert.Equal((true, false, true), Answering());
        // A hold for the dialog also silences the dialog, whereas the holds for a panel on the
        // ordinary canvas left it answering.
        using (UIManager.Instance.HoldInput(dialog))
            Assert.Equal((false, false, false), Answering());

        (bool, bool, bool) Answering() => (one.CanvasGroup!.IsInteractable, other.CanvasGroup!.IsInteractable, dialog.CanvasGroup!.IsInteractable);

        IEnumerator Hold()
        {
            // The hold is given back when the iterator is disposed. The pause outlasts the test,
            // so it is StopRoutine that has to bring this about.
            using var hold = UIManager.Instance.HoldInput(one);
            yield return Pause.Seconds(100);
        }
    }

    [Fact]
    public void A_slide_waits_until_its_target_has_been_filled_or_has_failed_and_keeps_the_input_off_until_it_has_arrived()
    {
        var (panel, view, second) = OnCanvas(canvas =>
        {
            var scroll = Square<NoInputScrollRect>(canvas);
            scroll.Content = scroll.Transform.AddChild<RectTransform>("Strip", strip => strip.Width = 300);
            var target = scroll.Object.AddComponent<HorizontalScrollRectTarget>(made => made.ScrollRect = scroll);
            return (Square<UICompositePanel>(canvas, setUp: made => (made.IsVisible, made.PanelScrollRect) = (true, target)), scroll, Square<FailingPage>(canvas));
        });

        second.Setup(null);
        second.Show(immediate: false);
        panel.StartRoutine(panel.SwitchToPanel(new SubPanel(second, 0, 0), new SubPanel(second, 1, 0), immediate: false));
        World.StepSeconds(2);
        Assert.False(second.IsReady);
        World.StepSeconds(0.5);
        Assert.Single(World.TakeErrors());
        // The page fails after 2 s and the slide starts then. Half a second later it is half-way,
        // and 0.6 s after that it has arrived at 1 and the input is back.
        Assert.Equal(0.5f, view.HorizontalNormalizedPosition, 0.05f);
        Assert.False(UIManager.Instance.InputEnabled);

        World.StepSeconds(0.6);
        Assert.Equal((1, true, false), (view.HorizontalNormalizedPosition, UIManager.Instance.InputEnabled, panel.Transitioning));
    }

    private Talker Fading(Component parent, bool isVisible = false) => Square<Talker>(parent, setUp: panel =>
    {
        // One modifier serves both directions: alpha runs from 0 to 1 in 0.5 s when showing and
        // back when hiding.
        var fade = panel.Object.AddComponent<UICanvasGroupModifier>(made => (made.To, made.Duration) = (1, 0.5f));
        panel.IsVisible = isVisible;
        panel.ShowModifiers = [new(fade)];
        panel.HideModifiers = [new(fade, Reverse: true)];
        panel.Tell = Heard.Add;
        panel.onBeginShow += () => Heard.Add("begins to show");
        panel.onBeginHide += () => Heard.Add("begins to hide");
        panel.onBecameVisible += () => Heard.Add("visible");
        panel.onBecameInvisible += () => Heard.Add(panel.Object.ActiveSelf ? "invisible" : "invisible and off");
    });

    private sealed class FailingPage : UISubPanel
    {
        protected override IEnumerator DoShow(bool immediate)
        {
            // The pause puts the exception inside the running routine, so it does not reach the
            // caller of Show.
            yield return Pause.Seconds(2);
            throw new IOException();
        }
    }

    private sealed class Talker : UIPanel
    {
        public Action<string> Tell { get; set; } = null!;

        protected override IEnumerator DoPreShow(bool immediate) => Say("before show");

        protected override IEnumerator DoPostShow(bool immediate) => Say("after show");

        protected override IEnumerator DoPreHide() => Say("before hide");

        protected override IEnumerator DoPostHide() => Say("after hide");

        private IEnumerator Say(string phase)
        {
            // Waiting one frame before reporting makes it visible in Heard whether the panel
            // really waits for its phases.
            yield return null;
            Tell($"{phase} at {CanvasGroup!.Alpha}");
        }
    }

    private sealed class Sought : UIPanel;

    private sealed class Seeker : UIPanel
    {
        public UIPanel? Found { get; private set; }

        protected override void DoSetup()
        {
            Found = UIManager.Instance.Get<Sought>();
            SetInputEnabled(true);
        }
    }
}
