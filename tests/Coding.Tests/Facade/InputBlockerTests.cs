/*
 * Checks the blocker that catches input around a dialog and calls back when it is dismissed. The
 * constructor puts a button in the middle of the screen, so a click there lands either on a
 * blocker or, if none is left, on the button. Both write to heard, which shows who got it.
 */
using System.Numerics;
using Cardboard;
using Coding.Tests.Model;
using Engine.Input;
using Engine.Objects;
using Engine.Ui.Building;
using Programming;

namespace Coding.Tests.Facade;

public sealed class InputBlockerTests : ProgramTest
{
    private readonly List<string> heard = [];
    private readonly Transform dialog;

    public InputBlockerTests()
    {
        var canvas = World.Canvas("Host", CanvasOrder.Panels);
        canvas.Button("Behind", Sign.Play).Center().OnClick(() => heard.Add("behind"));
        dialog = canvas.Place("Dialog");
        World.Step();
    }

    private static Vector2 Middle => App.World.Screen.Size / 2;

    [Fact]
    public void Only_the_last_one_takes_a_click_and_only_one()
    {
        Block("first");
        Block("second");
        World.Step(2);

        World.Click(Middle);
        World.StepSeconds(0.6);
        // Reaches the button, so the first blocker has gone too, without its callback.
        World.Click(Middle);

        Assert.Equal(["second", "behind"], heard);
    }

    /// <summary>
    /// Enter in the same frame as the creation is ignored; one frame later it dismisses the
    /// blocker.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void The_key_that_made_it_does_not_end_it(int framesLater, int calls)
    {
        Block("closed");
        World.Step(framesLater);

        World.Strike(KeyCode.Enter);

        Assert.Equal(calls, heard.Count);
    }

    [Fact]
    public void It_goes_silently_with_what_it_guards()
    {
        Block("closed");
        // The blocker disappears with its dialog and doesn't call back.
        World.Destroy(dialog.Object);
        World.Step(3);

        World.Click(Middle);

        Assert.Equal(["behind"], heard);
    }

    private void Block(string name) => InputBlockerManager.Instance.CreateInputBlocker(dialog, () => heard.Add(name), setAsFirst: false, attachToRoot: true);
}
