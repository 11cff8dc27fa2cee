using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Controls;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Updates;
using StandIns.HubTable;
using StandIns.Tests.Hubs;

namespace StandIns.Tests.HubTable;

public sealed class HubSceneTests : IDisposable
{
    private const string ReportTilt = "0A 00 41 3A 00 01 00 00 00 01";
    private const string TurnMotorA = "0E 00 81 00 11 0B 5A 00 00 00 32 64 7F 00";

    private readonly World world = TestWorld.Create();
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");
    private readonly HubLink app;

    public HubSceneTests()
    {
        app = new HubLink(hub);
        HubScene.Build(world, hub);
        world.Screen = new Screen(HubScene.Width, HubScene.Height, 96);
        world.Step();
    }

    public void Dispose()
    {
        Assert.Empty(world.Log.Errors);
        world.Dispose();
    }

    [Fact]
    public void Pushing_the_marble_leans_the_hub_and_the_app_hears_of_it()
    {
        app.Ask(ReportTilt);
        var marble = world.PointOn("Dish");
        world.Drag(marble, marble + new Vector2(30, 0));

        Assert.InRange(hub.State.Tilt.X, 30, 50);
        Assert.Equal(0, hub.State.Tilt.Y);
        Assert.Equal([$"06 00 45 3A {hub.State.Tilt.X:X2} 00"], app.Wait(0.1));
    }

    [Fact]
    public void Its_switch_overheats_the_hub_and_cools_it_again()
    {
        world.Tap("Heat/Overheat");
        Assert.True(hub.State.IsOverheating);

        world.StepSeconds(1);
        world.Tap("Heat/Overheat");
        Assert.False(hub.State.IsOverheating);
    }

    [Fact]
    public void A_press_on_its_button_brings_it_back()
    {
        world.Tap("Reach");
        Assert.True(hub.State.Radio.IsOutOfReach);

        world.Tap("Nose");
        Assert.False(hub.State.Radio.IsOutOfReach);
    }

    [Fact]
    public void Tapped_on_its_back_it_shakes_and_shows_its_button_when_that_is_awaited()
    {
        world.Tap("Turn over");
        world.StepSeconds(1);
        world.Tap("Underside");
        Assert.Equal((true, 1), (hub.State.Tilt.IsUpsideDown, hub.State.Tilt.Impacts));

        world.Tap("Power");
        app.Wait(0.2);
        world.Tap("Underside");
        Assert.Equal((false, 1), (hub.State.Tilt.IsUpsideDown, hub.State.Tilt.Impacts));
    }

    [Fact]
    public void A_motor_command_turns_the_drawn_wheel()
    {
        app.Ask(TurnMotorA);
        app.Wait(1);
        world.Step();

        var mark = Vector3.Transform(Vector3.UnitY, Part("Wheel A", "Wheel").LocalRotation);
        Assert.Equal(1, mark.X, 1e-3);
    }

    [Fact]
    public void What_is_pressed_and_tapped_happens_to_the_hub()
    {
        world.PressMouse(world.PointOn("Nose"));
        Assert.True(hub.State.IsButtonPressed);
        world.ReleaseMouse(world.PointOn("Nose"));
        Assert.False(hub.State.IsButtonPressed);

        Tap("Red");
        Assert.Equal(SensedColor.Red, hub.State.Color);
        Tap("Motor");
        Assert.Equal(IoType.TachoMotor, hub.FindPlugged(Socket.C));
        Tap("Pull out");
        Assert.Null(hub.FindPlugged(Socket.C));
        Tap("Power");
        app.Wait(0.2);
        Assert.False(hub.IsOn);
        Assert.Equal(0, hub.State.Tilt.Impacts);
    }

    [Fact]
    public void The_tag_makes_the_firmware_old_or_gets_the_hub_stuck()
    {
        foreach (var (choice, title) in new[] { ("Leave it", "Firmware"), ("Make it old", "Old firmware"), ("Get it stuck", "No firmware") })
        {
            Tap("Firmware");
            world.StepSeconds(0.5);
            Tap(choice);
            Assert.Equal(title, Part("Firmware", "Title").GetComponent<Label>()!.Text);
        }

        app.Wait(0.5);
        Assert.Equal((false, UpdateStage.Waiting), (hub.IsConnected, hub.State.Update.Stage));
    }

    [Theory]
    [InlineData(HubScene.Width, HubScene.Height, 16)]
    [InlineData(372, 728, 12)]
    [InlineData(1000, 600, 12)]
    [InlineData(218, 500, 7)]
    public void Whatever_shape_the_window_is_given_all_can_be_read_and_touched(int width, int height, int leastLetters)
    {
        world.Screen = new Screen(width, height, 96);
        world.Step();

        Assert.All(world.FindComponents<Selectable>(), control => world.PointOn(control));
        Assert.All(world.FindComponents<Label>(), label => Assert.True(label.Lines.FontSize * label.Canvas!.ScaleFactor >= leastLetters, label.Text));
    }

    private void Tap(string thing)
    {
        world.Tap(thing);
        world.Step();
    }

    private Transform Part(string thing, string part) => world.Find(thing)!.Transform.Find(part)!;
}
