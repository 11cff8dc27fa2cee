/*
 * Takes a simulated hub through a whole session with the KivoDeviceSDK manager and prints what the
 * manager, the device and its services report. The constructor plugs in a vision sensor, hangs the
 * hub on a BlePlugin and then initializes the manager. Run goes through the stages in a fixed
 * order, in which later ones need the device that Find returned and the connection that Connect
 * left. Each stage starts something and then steps the world, until a state is reached or a short
 * time has passed. Callbacks print through Say, stamped with the world's clock.
 */
using Engine.Objects;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Metadata;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Tool.Hubs;

/// <summary>Handles a simulated hub through the app's device layer, and says all that the layer tells of it.</summary>
internal sealed class HubTour
{
    private readonly World world;
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");
    private readonly KivoDeviceManager manager;
    private readonly ReadingPrinter readings;
    /// <summary>
    /// Counted by CountQuestion as commands reach the plugin, and set back by each Connect, so that
    /// a second connection doesn't include the first one's questions.
    /// </summary>
    private int questions;

    public HubTour(World world)
    {
        this.world = world;
        readings = new ReadingPrinter(Say);
        hub.State.Radio.Delay = 0.04;
        hub.Plug(Socket.C, IoType.VisionSensor);
        var plugin = new BlePlugin(world, new Phone()) { Peripherals = { hub } };
        plugin.CommandTaken += CountQuestion;
        KivoDeviceManager.Initialize();
        manager = KivoDeviceManager.Instance!;
    }

    public void Run()
    {
        var device = Find();
        Connect(device);
        Disconnect(device);
        Connect(device);
        TurnMotor(device);
        WatchSensors(device);
        PullPlugAndBattery();
    }

    private IKivoDevice Find()
    {
        manager.Scan();
        world.StepUntil(() => manager.Devices.Length > 0);
        var device = manager.Devices[0];
        Say("found", $"{device.DeviceName}, {device.DeviceID}");
        // The handlers are attached here and not in Connect, which runs twice for the same device
        // and would have each event printed twice.
        device.OnServiceConnectionChanged += (_, service, isConnected) =>
            Say(isConnected ? "attached" : "detached", $"port {service.ConnectInfo.PortID,-2}  {service.ServiceName}");
        device.OnBatteryLevelPercentageUpdated += (_, percent) => Say("battery", $"{percent} %");
        device.OnAlertStateUpdated += (_, alert, isHigh) => Say("alert", $"{alert} {(isHigh ? "on" : "off")}");
        manager.OnDeviceDisconnected += (_, reason) => Say("disconnected", $"{reason}");
        return device;
    }

    private void Connect(IKivoDevice device)
    {
        questions = 0;
        manager.ConnectToDevice(device);
        // Two waits, so that the time printed at the end covers the interrogation alone and not
        // the making of the connection.
        world.StepUntil(() => device.State == DeviceState.Interrogating);
        var start = world.Clock.Time;
        Say("connected", $"{device.DeviceName}");
        world.StepUntil(() => device.State == DeviceState.InterrogationFinished);
        Say("ready", $"after {world.Clock.Time - start:0.0} s, with {questions} questions about ports and their modes");
    }

    private void Disconnect(IKivoDevice device)
    {
        manager.DisconnectDevice(device);
        world.StepUntil(() => device.State == DeviceState.DisconnectedAdvertising);
    }

    private void TurnMotor(IKivoDevice device)
    {
        var motor = (IKivoTachoMotor)device.FindService(DevicePort.A.PortNumber(device))!;
        Watch(motor, motor.PositionModeNo, delta: 60);
        // Null until the command is answered. The wait ends on true and on false alike, so a
        // discarded command doesn't hang the tour.
        bool? isDone = null;
        Say("command", "motor A, 360 degrees");
        var turn = new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = 50, Degrees = 360 };
        motor.SendCommand(turn, completed => isDone = completed);
        world.StepUntil(() => isDone != null);
        Say("command", isDone == true ? "completed" : "discarded");
    }

    /// <summary>
    /// Each mode is watched before the hub's state changes, so that the change arrives as a
    /// reading. The vision sensor is switched from Color to Detect before its distance is set.
    /// </summary>
    private void WatchSensors(IKivoDevice device)
    {
        var tilt = device.FindService(IOType.JovIOTypeInternalTiltSensorThreeAxis, virtualConnection: false)!;
        Watch(tilt, (int)JovTiltSensorThreeAxisMode.Angle);
        Change(() => hub.State.Tilt.X = 30);

        var vision = device.FindService(IOType.JovIOTypeVisionSensor, virtualConnection: false)!;
        Watch(vision, (int)JovVisionSensorMode.Color);
        Change(() => hub.State.Color = SensedColor.Red);
        Watch(vision, (int)JovVisionSensorMode.Detect);
        Change(() => hub.State.Distance = 3);
    }

    private void PullPlugAndBattery()
    {
        Change(() => hub.Unplug(Socket.C));
        Change(() => hub.State.Battery = 5);
        // The radio goes last, because the pulled plug and the low battery can be reported only
        // while the hub is connected.
        hub.State.Radio.IsOutOfReach = true;
        world.StepUntil(() => !hub.IsConnected);
    }

    private void Watch(IKivoService service, int mode, int delta = 1)
    {
        service.RegisterDelegate(readings);
        var unit = KivoInputFormat.InputFormatUnit.JovInputFormatUnitRaw;
        Change(() => service.UpdateInputFormat(
            new KivoInputFormat(service.ConnectInfo.PortID, service.ioType, mode, delta, unit, notificationsEnabled: true)));
    }

    /// <summary>Leaves hub and app the time to tell each other.</summary>
    private void Change(Action change)
    {
        change();
        world.StepSeconds(0.2);
    }

    private void CountQuestion(string line)
    {
        // Only a line with at least five fields, the first being "SendPacket", gets as far as the
        // Base64 decoding: "SendPacket|a|b|c|data" has its fifth field parsed, while a line with
        // another first field is passed over.
        if (line.Split('|') is ["SendPacket", _, _, _, var data, ..]
            && KivoMessage.parse(Convert.FromBase64String(data)) is MessagePortMetadataRelated)
            questions++;
    }

    /// <summary>
    /// Twelve columns fit the longest label, "disconnected", so the texts stay aligned.
    /// </summary>
    private void Say(string what, string text) => Console.WriteLine($"{world.Clock.Time,6:0.00} s  {what,-12}  {text}");
}
