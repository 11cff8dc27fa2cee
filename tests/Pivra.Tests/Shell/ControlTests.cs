/*
 * Checks how buttons turn presses into callbacks: through an animation clip, after a long press,
 * and on repeated taps. Each test puts one control on the canvas, presses it at Middle and
 * compares what the callbacks wrote into Heard, so their order and number count.
 */
using Engine.Animation;
using Engine.Input;
using Engine.Ui.Controls;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class ControlTests : ShellTest
{
    [Fact]
    public void A_button_with_a_released_trigger_clicks_through_its_clip_and_not_while_the_input_is_off()
    {
        // The clip calls OnClicked 0.2 seconds in, so nothing is heard right after the press but
        // the click is there after 0.5.
        var plan = new AnimatorPlan()
            .Takes(ParameterKind.Trigger, "Normal", "isReleased_Reg")
            .State("Idle")
            .State("Released", new Clip(0.3f).Call<ButtonBehaviour>(0.2f, button => button.OnClicked()))
            .Go(null, "Idle", Condition.Is("Normal"))
            .Go(null, "Released", Condition.Is("isReleased_Reg"));
        var button = AddButton();
        button.ButtonAnimator = button.Object.AddComponent<Animator>(animator => animator.Plan = plan);

        World.Click(Middle);
        Assert.Empty(Heard);
        World.StepSeconds(0.5);
        Assert.Equal(["click"], Heard);

        UIManager.Instance.SetInputEnabled(false);
        World.Click(Middle);
        // Switched on again before the wait, so a click that was only put off would still be
        // heard.
        UIManager.Instance.SetInputEnabled(true);
        World.StepSeconds(0.5);
        Assert.Equal(["click"], Heard);
    }

    [Theory]
    [InlineData(1.9, "click")]
    [InlineData(5, "long click")]
    public void A_long_press_is_told_once_and_a_button_without_animator_still_clicks(double seconds, string told)
    {
        AddButton().onLongPress = () => Heard.Add("long");

        World.PressMouse(Middle);
        World.StepSeconds(seconds);
        World.ReleaseMouse(Middle);

        Assert.Equal(told, string.Join(' ', Heard));
    }

    [Fact]
    public void A_double_confirmation_confirms_only_a_full_second_after_the_tap_before_until_it_is_taken_back()
    {
        var button = OnCanvas(canvas => Square<DoubleConfirmationButton>(canvas, setUp: made => made.Button = made.Object.AddComponent<Button>()));
        button.onConfirmed = () => Heard.Add("confirmed");

        // Each tap starts the second anew: 0.9 and 0.9 make 1.8 since the early taps, yet neither
        // confirms.
        Tap(pauses: [0, 0, 0.9, 0.9, 0]);
        World.PressMouse(Middle);
        World.StepSeconds(2);
        World.ReleaseMouse(Middle);
        Tap(pauses: 0);
        Assert.Empty(Heard);

        Tap(pauses: [1.1, 1.1]);
        // The two taps before came 1.1 seconds apart and both confirmed. Back in Initial, the next
        // tap counts as a first one, so the total stays at two.
        button.ChangeState(DoubleConfirmationButton.EState.Initial, immediate: true);
        Tap(pauses: 1.1);
        Assert.Equal(["confirmed", "confirmed"], Heard);

        void Tap(params ReadOnlySpan<double> pauses)
        {
            foreach (var pause in pauses)
            {
                World.StepSeconds(pause);
                World.Click(Middle);
            }
        }
    }

    private ButtonBehaviour AddButton() => OnCanvas(canvas => Square<ButtonBehaviour>(canvas, setUp: button =>
    {
        button.ReleasedTrigger = ButtonAnimationEnum.RegularReleased;
        button.onClicked = () => Heard.Add("click");
    }));
}
