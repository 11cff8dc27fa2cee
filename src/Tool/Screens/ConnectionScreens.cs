using Desktop;
using Engine.Input;
using Halix;
using Pivra.Connection;
using StandIns;
using StandIns.Hubs;

namespace Tool.Screens;

/// <summary>The way to a connected hub, and what can happen to it, in the whole app.</summary>
internal static class ConnectionScreens
{
    private const int LessonWithSensor = 113;

    public static IEnumerable<ListedScreen> All { get; } =
    [
        Before("connection-checklist", app => app.Phone.SwitchedOn.Remove(PhoneFeature.Bluetooth)),
        Before("connection-switch-on", app => app.Hub.SwitchOff()),
        Before("connection-hints", app => app.Hub.SwitchOff(), app => Tap(app, "Message/Help")),
        Before("connection-waiting", _ => { }, app => app.Until(() => app.Hub.IsConnected)),
        Before("connection-sensor", app => app.Hub.Unplug(Socket.C), app => app.World.StepSeconds(5)),
        Before("connection-update", app => app.Hub.InstallOldFirmware(), Update),
        Before("connection-offer", app => app.Hub.InstallOldFirmware(), app => app.World.StepSeconds(7)),
        After("connection-hot", app => app.Hub.State.IsOverheating = true),
        After("connection-lost", Lose),
        After("connection-batteries", _ => Panel.AddContentSetToQueue(Panel.BatteryContent, new CompositionContent())),
        After("connection-list", OpenList),
        After("connection-information", OpenInformation),
    ];

    private static UIConnectionPanel Panel => UIManager.Instance.Get<UIConnectionPanel>()!;

    private static ListedScreen Before(string name, Action<HeadlessApp> prepare, Action<HeadlessApp>? then = null) => new(name, stage =>
    {
        prepare(stage.Whole);
        stage.Whole.ToLobby();

        // A tutorial would keep the list of hubs shut.
        Prefs.SetTutorialComplete(DataStorage.GetActivity(LessonWithSensor)!, true);
        stage.Whole.Open(LessonWithSensor, connects: false);
        then?.Invoke(stage.Whole);
    });

    private static ListedScreen After(string name, Action<HeadlessApp> then) => Before(name, _ => { }, app =>
    {
        app.Connect();
        then(app);
    });

    private static void Tap(HeadlessApp app, string name)
    {
        app.World.StepSeconds(1);
        app.World.Tap(name);
    }

    private static void Update(HeadlessApp app)
    {
        app.World.StepSeconds(7);
        Tap(app, "Firmware/Update");
        app.Until(() => app.Hub.State.Update.Progress > 0.3f);
    }

    private static void Lose(HeadlessApp app)
    {
        app.Hub.State.Radio.IsOutOfReach = true;
        app.Until(() => Panel.Dialog.IsVisible);
    }

    private static void OpenInformation(HeadlessApp app)
    {
        Tap(app, "Hub indicator");
        var list = app.World.FindComponent<HardwareDialog>()!;
        list.OpenHardwareDeviceInfo(list.DeviceManager.Devices[0]);
    }

    private static void OpenList(HeadlessApp app)
    {
        SimulatedHub[] others = [new(HubModel.Hub64, "02:00:00:00:00:02", "Rocket"), new(HubModel.Hub64, "02:00:00:00:00:03", "Mia's cat")];
        Array.ForEach(others, app.Plugin.Peripherals.Add);
        app.Hub.State.Battery = 65;
        Tap(app, "Hub indicator");
        app.World.StepSeconds(1);
        others[1].SwitchOff();
        app.World.StepSeconds(2);
    }
}
