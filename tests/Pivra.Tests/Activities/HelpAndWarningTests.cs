/*
 * Checks the help card and the sensor warning that lie around the canvas. Each test calls Begin
 * with a program, asks for help directly or by holding a block, and lets time pass before it
 * looks, because cards, pictures and the warning need some frames to come and go.
 */
using System.Globalization;
using System.Numerics;
using Engine.Input;
using Halix;
using Pivra.Localization;

namespace Pivra.Tests.Activities;

public sealed class HelpAndWarningTests : GuidanceTest
{
    /// <summary>
    /// A fixed culture keeps the formatted help texts independent of the machine that runs the
    /// tests.
    /// </summary>
    public HelpAndWarningTests() => LocalizationManager.Instance.BlockHelpFormatter.SetCulture(CultureInfo.GetCultureInfo("en-US"));

    private HelpController Help => The<HelpController>();

    /// <summary>
    /// Two children of the parent are not pictures. With another number of fixed children the 2
    /// must change too, or every count here is off.
    /// </summary>
    private int Pictures => Help.BlockParent.Children.Count - 2;

    /// <summary>
    /// Reads the progress of the movement, so it is true as soon as the panel starts to come in and
    /// false only once it is fully back at 0.
    /// </summary>
    private bool Warns => The<UIWarningPanel>().ShowHideModifier.CurrentTime > 0;

    /// <summary>
    /// A slash at the end or a single one at the front is ignored, but two at the front find
    /// nothing. The slash inside "_Button/NewModelBlock" is part of the id.
    /// </summary>
    [Theory]
    [InlineData("WaitForTime//", true)]
    [InlineData("/WaitForTime", true)]
    [InlineData("//WaitForTime", false)]
    [InlineData("_Button/NewModelBlock", true)]
    [InlineData("UserSound/", false)]
    [InlineData("NoSuchBlock", false)]
    public void Help_is_looked_up_without_stray_slashes(string id, bool isGiven)
    {
        Begin(Activity);

        Help.HelpRequestHandler(id);
        Settle();

        Assert.Equal(isGiven, Help.Graphics.ActiveSelf);
    }

    [Fact]
    public void A_long_press_opens_the_card_but_not_during_the_tutorial()
    {
        // Must be set before Begin, which runs the flow: HandOver then leaves it standing at the
        // tutorial until NextAction below.
        WaitsAt = FlowState.Tutorial;
        Begin(Activity, ProgramOf("WaitForTrue"));
        HoldBlock();
        Assert.False(Help.Graphics.ActiveSelf);

        Flow.NextAction();
        HoldBlock();
        Assert.Equal((true, 1), (Help.Graphics.ActiveSelf, Pictures));
        Assert.Contains("<color=#06acee>", Help.HelpOutput.Text);

        World.Click(new Vector2(640, 400));
        Settle();
        Assert.Equal((false, 0), (Help.Graphics.ActiveSelf, Pictures));
    }

    [Fact]
    public void A_finger_that_moves_on_under_the_card_takes_no_block_along()
    {
        Begin(Activity, ProgramOf("Start WaitForTrue"));
        var grip = Grip(BlockOf("WaitForTrue"));
        World.PressMouse(grip);
        // Three seconds open the card while the finger is still down. The moves after that would
        // otherwise drag the block to the spot where the warning test below gets rid of one.
        World.StepSeconds(3);
        World.MoveMouse(grip + new Vector2(0, -100));
        World.MoveMouse(new Vector2(640, 60));
        World.ReleaseMouse(new Vector2(640, 60));
        Settle();

        Assert.Equal(("Start WaitForTrue", true), (Strips, Help.Graphics.ActiveSelf));
    }

    [Fact]
    public void A_picture_that_comes_twice_or_late_leaves_none_behind()
    {
        Begin(Activity);
        // The second request comes before the first has settled, so a picture that arrives late
        // would make two.
        Help.DisplayHelp("WaitForTime");
        Help.DisplayHelp("Start");
        Settle();
        Assert.Equal(1, Pictures);

        Help.DisplayHelp("WaitForTime");
        Help.DisplayHelp("_Button/NewModelBlock");
        Settle();
        // The button's help has no picture, so 0 also proves that the one for WaitForTime did not
        // turn up afterwards.
        Assert.Equal(0, Pictures);
    }

    [Fact]
    public void The_warning_shows_while_a_block_that_lights_the_sensor_is_on_the_canvas()
    {
        Begin(Activity, ProgramOf("Start", "VisionSensorSetColor"));
        Assert.True(Warns);

        var block = BlockOf("VisionSensorSetColor");
        World.Drag(Grip(block), new Vector2(640, 60));
        World.StepSeconds(1.5);
        Assert.Equal(("Start", false), (Strips, Warns));

        // Undo and redo change the canvas without a drag, and the warning has to follow them as
        // well.
        Facade.Undo();
        Settle();
        Assert.True(Warns);

        Facade.Redo();
        Settle();
        Assert.False(Warns);
    }

    private void HoldBlock()
    {
        var grip = Grip(BlockOf("WaitForTrue"));
        World.PressMouse(grip);
        World.StepSeconds(3);
        World.ReleaseMouse(grip);
        Settle();
    }
}
