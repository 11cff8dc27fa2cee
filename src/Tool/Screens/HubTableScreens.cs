using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using KivoDeviceSDK;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Updates;
using StandIns.HubTable;

namespace Tool.Screens;

internal static class HubTableScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        Listed("hub-table", _ => { }),
        Listed("hub-table-at-work", Work),
        Listed("hub-table-asleep", hub => hub.SwitchOff()),
        Listed("hub-table-on-its-face", Hide),
        Listed("hub-table-lacking-motor", hub => hub.State.AwaitedPlug = IoType.TachoMotor),
        Listed("hub-table-lacking-room", FillWrongly),
        Listed("hub-table-hot", hub => hub.State.IsOverheating = true),
        Listed("hub-table-old", hub => hub.InstallOldFirmware()),
        Listed("hub-table-stuck", hub => hub.GetStuckInBootLoader()),
        Listed("hub-table-updating", Update),
        Listed("hub-table-firmware-choices", (_, world) => OpenChoices(world)),
    ];

    private static ListedScreen Listed(string name, Action<SimulatedHub> prepare) => Listed(name, (hub, _) => prepare(hub));

    private static ListedScreen Listed(string name, Action<SimulatedHub, World> prepare) => new(name, stage =>
    {
        HubScene.Build(stage.World, stage.Hub);
        prepare(stage.Hub, stage.World);
    });

    private static void Hide(SimulatedHub hub)
    {
        hub.State.Tilt.IsUpsideDown = true;
        hub.SwitchOff();
    }

    private static void FillWrongly(SimulatedHub hub)
    {
        hub.Plug(Socket.D, IoType.Lamp);
        hub.State.AwaitedPlug = IoType.TachoMotor;
    }

    private static void OpenChoices(World world)
    {
        world.Step();
        world.Tap("Firmware");
    }

    private static void Update(SimulatedHub hub, World world)
    {
        KivoDeviceManager.Initialize();
        var manager = KivoDeviceManager.Instance!;
        manager.Scan();
        world.StepUntil(() => manager.Devices.Length > 0);
        manager.ConnectToDevice(hub.Id);
        manager.FlashFirmware(
            hub.Id, FlashCompletionAction.AdvertiseAndAutoConnect, FirmwareImage.Make(hub.Model, hub.Model.Firmware), DeviceSystemType.KivoSystem1, 0);
        world.StepUntil(() => hub.State.Update.Progress > 0.5f, seconds: 30);
    }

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
