using System.Numerics;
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

        Tap(pauses: [0, 0, 0.9, 0.9, 0]);
        World.PressMouse(Middle);
        World.StepSeconds(2);
        World.ReleaseMouse(Middle);
        Tap(pauses: 0);
        Assert.Empty(Heard);

        Tap(pauses: [1.1, 1.1]);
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

    [Fact]
    public void A_gate_springs_back_from_a_short_pull_and_opens_once_for_a_long_one()
    {
        var gate = AddGate();

        World.Drag(Middle, Middle - new Vector2(0, 100));
        World.Step(4);
        Assert.Equal(0.25f, gate.Animator.GetFloat(GateBehaviour.HandleValue), 0.001f);
        Assert.Empty(Heard);

        World.Drag(Middle, Middle - new Vector2(0, 210), Middle - new Vector2(0, 300));
        World.Click(Middle);
        gate.OpenDoor();
        World.StepSeconds(1);
        Assert.Equal(["open"], Heard);
    }

    [Fact]
    public void A_tapped_gate_opens_by_itself_whatever_is_pulled_meanwhile()
    {
        var gate = AddGate();

        World.Click(Middle);
        World.Drag(Middle, Middle + new Vector2(0, 40));
        World.StepSeconds(0.5);

        Assert.Equal(["open"], Heard);
        Assert.Equal(1.05f, gate.Animator.GetFloat(GateBehaviour.HandleValue), 0.001f);
    }

    [Theory]
    [InlineData(90, 60, UIInputCatcher.SwipeDirection.Right)]
    [InlineData(-90, 0, UIInputCatcher.SwipeDirection.Left)]
    [InlineData(60, 60, UIInputCatcher.SwipeDirection.Up)]
    [InlineData(0, -90, UIInputCatcher.SwipeDirection.Down)]
    public void A_swipe_goes_by_its_last_moments(float x, float y, UIInputCatcher.SwipeDirection direction)
    {
        OnCanvas(canvas => Square<UIInputCatcher>(canvas)).onSwipeCaught = caught => Heard.Add($"{caught}");
        var way = new Vector2(x, y);

        World.Drag(Middle, Middle - way * 4, Middle + way, Middle + way * 1.1f, Middle + way);

        Assert.Equal([$"{direction}"], Heard);
    }

    private ButtonBehaviour AddButton() => OnCanvas(canvas => Square<ButtonBehaviour>(canvas, setUp: button =>
    {
        button.ReleasedTrigger = ButtonAnimationEnum.RegularReleased;
        button.onClicked = () => Heard.Add("click");
    }));

    private GateBehaviour AddGate() => OnCanvas(canvas => Square<GateBehaviour>(canvas, setUp: gate =>
    {
        gate.Canvas = canvas;
        gate.GateHandle = gate.Object.AddComponent<GateHandle>();
        gate.Animator = gate.Object.AddComponent<Animator>(made => made.Plan = new AnimatorPlan().Takes(ParameterKind.Float, GateBehaviour.HandleValue));
        (gate.DragCompletionValue, gate.ReturnSnapSpeed) = (200, 10);
        gate.onDragCompleted = () => Heard.Add("open");
    }));
}
