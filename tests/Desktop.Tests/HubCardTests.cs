/*
 * Builds the workbench scene over a started app and checks both directions: what is set on the
 * simulated hub must come up in a label, and a pressed button must change the hub's state. The
 * constructor plugs in the vision sensor before the radio gets the hub, so it is there from the
 * first connection on. Press and Shows are the only ways in which the test touches the scene.
 */
using Desktop.Workbench;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using Pivra;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Desktop.Tests;

/// <summary>The workbench's view of a hub, through the app's device layer and the simulated radio.</summary>
[Collection("There is one app at a time")]
public sealed class HubCardTests : IDisposable
{
    private readonly World world = TestWorld.Create(new WorldSetup { Resources = AppResources.Load() });
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");

    public HubCardTests()
    {
        App.Start(world);
        hub.Plug(Socket.C, IoType.VisionSensor);
        _ = new BlePlugin(world, new Phone()) { Peripherals = { hub } };
        WorkbenchScene.Build(world);
    }

    public void Dispose()
    {
        world.Dispose();
        App.End();
    }

    [Fact]
    public void It_shows_what_the_hub_feels_and_turns_its_motors()
    {
        Press("Connect");
        Assert.True(Shows("Kivo Hub is ready, battery 100 %"));

        hub.State.Tilt.X = 30;
        (hub.State.Color, hub.State.Distance) = (SensedColor.Red, 4);
        Assert.True(Shows("30, 0 DEG"));
        // SensedColor.Red is expected as its number, 9.
        Assert.True(Shows("colour 9, distance 4"));

        Press("Turn A");
        Assert.True(Shows("Motor A has turned."));
        Assert.Equal(360, hub.State.Motors[Socket.A].Position);

        hub.Unplug(Socket.C);
        Assert.True(Shows("Vision Sensor was pulled out."));
        // With no seconds to wait this asks about the present; the default would step on for a
        // text that should be gone.
        Assert.False(Shows("colour 9, distance 4", seconds: 0));

        hub.State.Radio.IsOutOfReach = true;
        Assert.True(Shows("Looking for a hub…"));
        hub.State.Radio.IsOutOfReach = false;
        Assert.True(Shows("Kivo Hub is ready, battery 100 %"));
        Assert.Empty(world.Log.Errors);
    }

    /// <summary>
    /// Calls the button's handler directly, so neither the pointer nor the layout plays a part.
    /// </summary>
    private void Press(string button) => world.Find(button)!.GetComponent<Button>()!.OnSubmit(new(null));

    private bool Shows(string text, double seconds = 10) =>
        world.StepUntil(() => world.FindComponents<Label>().Exists(label => label.Text == text), seconds);
}
