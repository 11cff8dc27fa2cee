/*
 * Checks the panel of controls that blocks show and hide: joystick, button, slider and counter.
 * Show runs blocks and then waits a second for the panel to finish moving, while Run alone returns
 * in the middle of the movement. Fingers work the controls through Hold and Lift, and Read gets
 * their values through blocks. Each change in the panel's visibility is added to told, in order.
 */
using Programming;

namespace Coding.Tests.Widgets;

public sealed class WidgetPanelTests : WidgetTest
{
    /// <summary>Pixels from the middle of the joystick to its end.</summary>
    private const float Reach = 66;

    private const string Button = "ButtonPlace/Button";

    private readonly List<bool> told = [];

    public WidgetPanelTests()
    {
        Open("Start");
        // Subscribed after opening, so told holds only what the test itself causes.
        Panel.OnUIPanelVisibilityChanged += told.Add;
    }

    /// <summary>
    /// Positions are percentages of Reach. Speed is the distance from the middle, negative when
    /// pulled down: (50, 50) gives 70.71 and (30, -40) gives -50. (80, 80) is about 113 away and is
    /// cut to 100, but steers like (50, 50), so only the direction decides the steering. Very close
    /// to the middle, as at (0.9, 0.9), both are 0.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 50, 0)]
    [InlineData(30, -40, -50, -21.06)]
    [InlineData(50, 50, 70.71, 26.56)]
    [InlineData(-50, -50, -70.71, 26.56)]
    [InlineData(80, 80, 100, 26.56)]
    [InlineData(-300, 0, 100, -100)]
    [InlineData(0.9, 0.9, 0, 0)]
    public void The_joystick_gives_speed_and_steering(float x, float y, float speed, float steering)
    {
        Show("ShowJoystick");

        Hold("Joystick", x * Reach / 100, y * Reach / 100);

        Assert.Equal(speed, (float)Read("JoystickSpeed")!, 0.01f);
        Assert.Equal(steering, (float)Read("JoystickSteering")!, 0.01f);
    }

    [Theory]
    [InlineData("released")]
    [InlineData("hidden")]
    [InlineData("focus lost")]
    public void What_is_held_keeps_gestures_off_until_it_is_let_go(string how)
    {
        Show("ShowJoystick", "ShowButton");
        Hold("Joystick", up: Reach);
        Hold(Button, finger: 2);
        Assert.Equal((100f, true), (Read("JoystickSpeed"), Read("ButtonInput")));
        Lift(finger: 2);
        // The joystick is still held by the first finger, so lifting the second must not free the
        // gestures yet.
        Assert.False(InteractionLifespan.CurrentInteractionIsInterruptable);
        Hold(Button, finger: 2);

        // The controls are shown again while the fingers are still down, so the zeros below prove
        // that hiding let go of them, not merely that hidden controls read as 0.
        if (how == "hidden")
            Show("HideJoystick", "HideButton", "ShowJoystick", "ShowButton");
        else if (how == "focus lost")
            World.RaiseFocus(false);
        else
            Array.ForEach([1, 2], finger => Lift(finger));

        Assert.Equal((0f, false), (Read("JoystickSpeed"), Read("ButtonInput")));
        Assert.False(InteractionLifespan.CurrentInteraction is UIBlockWidgetPanel.BlockWidgetInteraction);
    }

    [Fact]
    public void The_slider_reads_as_it_was_set_then_as_it_is_moved_and_as_0_once_hidden()
    {
        Run("ShowSlider", 40f);
        World.StepSeconds(1);
        Assert.Equal(40, Read("SliderInput"));

        // Goes well past the end of the slider, which must stop at -100.
        Hold("Slider", up: -300);
        Assert.Equal(-100f, Read("SliderInput"));

        Show("HideSlider");
        Assert.Equal(0f, Read("SliderInput"));
    }

    [Theory]
    [InlineData(12.5f, "     12.5")]
    [InlineData(-3f, "     -3.0")]
    [InlineData(-0.01f, "      0.0")]
    [InlineData(-2e6f, "-999999.9")]
    [InlineData(float.NaN, "        -")]
    public void The_counter_shows_one_decimal_at_the_right(float value, string shown)
    {
        // Fills the places with eights first, so a digit left over from an earlier number would be
        // noticed.
        Run("ShowCounter", 888888.8f);
        Panel.SetCounter(value);

        Assert.Equal(shown, string.Concat(World.FindComponents<UIBlockDigit>().Select(CharacterOf)));
        // Only the display is rounded and capped. The block still reads the exact value, even NaN,
        // which is shown as a dash.
        Assert.Equal(value, Read("CounterInput"));
    }

    [Fact]
    public void It_tells_once_that_it_has_come_and_once_that_the_last_control_has_gone()
    {
        Show("HideButton");
        Assert.False(Panel.IsAnyWidgetsActive);

        Show("ShowSlider");
        // The counter comes before the slider goes, so the panel is never empty and nothing new
        // may be told.
        Show("ShowCounter", "HideSlider");
        Assert.Equal([true], told);

        Show("HideCounter");
        Assert.Equal([true, false], told);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(25)]
    [InlineData(60)]
    public void A_stop_takes_it_away_however_far_it_has_come(int frames)
    {
        // Run and not Show, because the stop has to hit the panel at different points on its way
        // in.
        Run("ShowJoystick");
        World.Step(frames);

        ExecutionManager.Instance.GlobalStop();
        World.StepSeconds(1);

        // LastOrDefault is false for an empty list too, so a panel stopped before it announced
        // itself also passes.
        Assert.False(Panel.IsAnyWidgetsActive || Panel.MovingPanelWidgets!.IsAnyShown || told.LastOrDefault());
    }

    [Fact]
    public void It_tells_that_it_has_gone_when_the_play_canvas_takes_the_bottom_area()
    {
        Show("ShowJoystick");

        Run("PlayCanvasShow", false, false);
        World.StepSeconds(2);

        Assert.Equal([true, false], told);
    }

    [Fact]
    public void Its_controls_go_with_the_project_and_the_next_gets_new_ones()
    {
        Show("ShowButton");
        Hold(Button);
        Close();
        // The finger outlives the closed project and is lifted here, so that it cannot press the
        // new button.
        Lift();
        Assert.Null(World.FindComponent<UIBlockWidgets>(withInactive: true));

        Open("Start");
        Show("ShowButton");
        Assert.Equal(false, Read("ButtonInput"));
        Hold(Button);
        Assert.Equal(true, Read("ButtonInput"));
        Assert.Empty(World.Log.Errors);
    }

    /// <summary>
    /// The sprites are lined up in the same order as the characters, so the index of one finds the
    /// other: the sign sprite is at 10 and gives '-'. An unknown sprite has index -1 and throws,
    /// and a switched-off digit reads as a space.
    /// </summary>
    private static char CharacterOf(UIBlockDigit digit) => digit.DigitImage.Object.ActiveSelf
        ? "0123456789-."[Array.IndexOf([.. digit.DigitSprites, digit.SignSprite, digit.SeperatorSprite], digit.DigitImage.Sprite)]
        : ' ';

    private void Show(params string[] typeNames)
    {
        foreach (var typeName in typeNames)
            Run(typeName);
        World.StepSeconds(1);
    }
}
