/*
 * Builds the hub scene around a simulated hub whose motors, lights, sensor values, battery and
 * tilt are all set beforehand, and compares the captured display with a kept picture. The scene
 * only reads a hub here; no app is started.
 */
using Engine.Drawing;
using Engine.Platform;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.HubTable;
using Tests;

namespace Desktop.Tests;

public sealed class HubTableTests
{
    [Fact]
    public void The_hub_looks_as_it_did()
    {
        var hub = new SimulatedHub(HubModel.Hub64, "02:00:00:00:00:01");
        hub.Plug(Socket.C, IoType.VisionSensor);
        hub.Plug(Socket.D, IoType.TachoMotor);
        var state = hub.State;
        (state.Motors[Socket.A].Angle, state.Motors[Socket.B].Angle, state.Motors[Socket.D].Angle) = (140, 140, -60);
        (state.Lights[Socket.Light], state.Lights[Socket.C]) = (Color.FromHex("#28dc28"), Color.FromHex("#ff1e1e"));
        (state.Color, state.Distance, state.Battery) = (SensedColor.Yellow, 4, 65);
        (state.Tilt.X, state.Tilt.Y) = (-25, 15);

        using var world = TestWorld.Create();
        // Set before the scene is built, so that the capture has exactly the scene's size.
        world.Screen = new Screen(HubScene.Width, HubScene.Height, 96);
        HubScene.Build(world, hub);
        world.StepSeconds(1);
        Likeness.AssertAsBefore("HubTable.png", world.Display.Capture());
    }
}
