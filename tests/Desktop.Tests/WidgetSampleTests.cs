/*
 * Plays samples whose programs are steered by controls, and checks the way from a control to the
 * hub's motors or to the meters on the play canvas. Play opens a sample, starts it and gives it
 * time to run. Push leaves the mouse button down so that a test can look at the app meanwhile, and
 * returns the point at which the button has to be released.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Programming;
using StandIns.Hubs;

namespace Desktop.Tests;

/// <summary>The samples that are played with controls on the screen.</summary>
[Collection("There is one app at a time")]
public sealed class WidgetSampleTests : IDisposable
{
    private readonly DesktopWorld app = new();

    private World World => app.World;

    private (float A, float B) Speeds => (app.Hub.State.Motors[Socket.A].Speed, app.Hub.State.Motors[Socket.B].Speed);

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_joystick_drives_the_hub_for_as_long_as_it_is_held()
    {
        Play("RemoteControl");

        var ahead = Push("Joystick", new Vector2(0, 200));
        World.StepSeconds(1);
        // Both motors must turn; the direction is left open.
        Assert.True(Speeds is (not 0, not 0));

        World.ReleaseMouse(ahead);
        World.StepSeconds(1);
        Assert.Equal((0, 0), Speeds);
    }

    /// <summary>
    /// Either a button on the play canvas or the stop button has to lead back.
    /// </summary>
    [Theory]
    [InlineData("ID: 7 Type: Button")]
    [InlineData("Socket/Stop")]
    public void The_control_desk_leads_to_its_play_canvas_and_back_to_its_blocks(string wayBack)
    {
        Play("ControlDesk");
        World.Drag("SliderBoard/Slider", by: new Vector2(0, 200));
        // Dragging the slider up by 200 takes it to 100.
        Assert.Equal([100f], UIBlockWidgetPanel.Instance!.GetLatestValues(UIBlockType.Counter));

        World.Tap("ButtonPlace/Button");
        World.StepSeconds(2);
        Assert.Equal([CanvasType.Play], CanvasHandler.Instance.CurrentOpenCanvasTypes);

        World.Tap("ID: 4 Type: Button3/Upper");
        var pulled = Push("Slider", new Vector2(0, -200));
        // The slider is still held here, so the meters are read during the pull.
        World.StepSeconds(0.5);
        // The needle's angle has the opposite sign of the value: -90 on the digital meter stands
        // at 90.
        Assert.Equal(90, World.FindComponent<PlayCanvasAnalogMeterWidget>()!.NeedleAngle);
        Assert.Equal("-90", World.FindComponent<PlayCanvasDigitalMeterWidget>()!.ValueDisplay.Text);
        World.ReleaseMouse(pulled);

        World.Tap(wayBack);
        World.StepSeconds(2);
        Assert.Equal([CanvasType.Programming], CanvasHandler.Instance.CurrentOpenCanvasTypes);
        // The way back must also leave the project at rest, with no change of canvas still going
        // on.
        Assert.Equal(Unrest.None, ZIBInterface.ActiveProjectHandle!.CurrentUnrest);
        Assert.Empty(World.Log.Errors);
    }

    private Vector2 Push(string name, Vector2 by)
    {
        var start = World.PointOn(name);
        World.PressMouse(start);
        World.MoveMouse(start + by);
        return start + by;
    }

    private void Play(string sample)
    {
        app.Whole.OpenSample(sample);
        World.Tap("Socket/Play");
        World.StepSeconds(1.5);
    }
}
