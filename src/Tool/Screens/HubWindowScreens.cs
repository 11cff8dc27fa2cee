using Engine.Drawing;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.HubWindow;

namespace Tool.Screens;

internal static class HubWindowScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        Listed("hub-window", _ => { }),
        Listed("hub-window-at-work", Work),
        Listed("hub-window-asleep", hub => hub.SwitchOff()),
    ];

    private static ListedScreen Listed(string name, Action<SimulatedHub> prepare) => new(name, stage =>
    {
        HubScene.Build(stage.World, stage.Hub);
        prepare(stage.Hub);
    });

    private static void Work(SimulatedHub hub)
    {
        hub.Plug(Socket.D, IoType.TachoMotor);
        var state = hub.State;
        state.Motors[Socket.A].Angle = state.Motors[Socket.B].Angle = 140;
        state.Lights[Socket.C] = Color.FromHex("#ff1e1e");
        (state.Color, state.Distance) = (SensedColor.Yellow, 4);
        (state.Tilt.X, state.Tilt.Y) = (-25, 15);
        state.Battery = 25;
    }
}
