/*
 * Keeps a hub connected for as long as Switch has left IsWanted true. Each update looks whether
 * the hub is missing or disconnected, and if so connects to the first one that advertises, so a
 * lost connection is taken up again without a call from outside. Watch passes the hub's own events
 * on as Happened and Attached, while StateChanged comes from comparing the present state with what
 * was told last.
 */
using System.Globalization;
using Engine.Objects;
using KivoDeviceSDK;

namespace Desktop.Workbench;

/// <summary>Connects to the first hub in reach, again and again for as long as that is wanted, and tells what becomes of it.</summary>
public sealed class HubConnection : Component
{
    private IKivoDevice? hub;
    /// <summary>
    /// Null until the first update, which therefore tells the state even if nothing has happened
    /// yet.
    /// </summary>
    private (bool IsWanted, DeviceState? State, int Battery)? told;
    private double connectedAt;

    public event Action<string>? StateChanged;

    public event Action<string>? Happened;

    public event Action<IKivoService>? Attached;

    public bool IsWanted { get; private set; }

    /// <summary>It begins its work when it is first needed.</summary>
    private KivoDeviceManager Manager
    {
        get
        {
            if (KivoDeviceManager.Instance is { } running)
                return running;
            KivoDeviceManager.Initialize();
            var manager = KivoDeviceManager.Instance!;
            // Attached only when the manager is started here; one that runs already is returned
            // above as it is.
            manager.OnDeviceDisconnected += (_, reason) =>
                Happened?.Invoke(reason == DeviceDisconnectReason.ConnectionLost ? "The connection was lost." : "The connection was closed.");
            return manager;
        }
    }

    /// <summary>
    /// The arms are tried in order: not being wanted outranks the hub's state, and the null arm
    /// comes before those that read the hub.
    /// </summary>
    private string StateText => hub?.State switch
    {
        _ when !IsWanted => "Not connected",
        null or DeviceState.DisconnectedAdvertising or DeviceState.DisconnectedNotAdvertising => "Looking for a hub…",
        DeviceState.Connecting => $"Connecting to {hub.DeviceName}…",
        DeviceState.Interrogating => $"Reading what {hub.DeviceName} has…",
        _ => $"{hub.DeviceName} is ready, battery {hub.BatteryLevel} %",
    };

    public void Switch()
    {
        IsWanted = !IsWanted;
        if (IsWanted)
            Manager.Scan();
        else if (hub != null)
            Manager.DisconnectDevice(hub);
    }

    public void Turn(DevicePort port)
    {
        // This covers no hub, no service found and a service that isn't a tacho motor.
        if (hub?.FindService(port.PortNumber(hub)) is not IKivoTachoMotor motor)
        {
            Happened?.Invoke("Connect the hub first.");
            return;
        }

        Happened?.Invoke($"Motor {port} turns once.");
        var turn = new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = 50, Degrees = 360 };
        motor.SendCommand(turn, isDone => Happened?.Invoke(isDone ? $"Motor {port} has turned." : $"Motor {port} was stopped."));
    }

    protected override void OnUpdate()
    {
        // States ordered below Connecting count as disconnected, so the order of the enum matters
        // here.
        if (IsWanted && hub is null or { State: < DeviceState.Connecting })
            Connect();
        var now = (IsWanted, hub?.State, hub?.BatteryLevel ?? 0);
        // A change in any of the three parts, the battery level included, is told once.
        if (told == now)
            return;
        told = now;
        StateChanged?.Invoke(StateText);
    }

    private void Connect()
    {
        if (Manager.DevicesInState(DeviceState.DisconnectedAdvertising, includeBootLoaderDevices: false) is not [var found, ..])
            return;
        // The same hub found again keeps its handlers; a second Watch would double its messages.
        if (found != hub)
            Watch(hub = found);
        Manager.ConnectToDevice(found);
    }

    private void Watch(IKivoDevice found)
    {
        found.OnDeviceStateUpdated += (_, _, now) =>
        {
            if (now == DeviceState.Interrogating)
                connectedAt = World.Clock.Time;
            else if (now == DeviceState.InterrogationFinished)
                Happened?.Invoke(string.Create(CultureInfo.InvariantCulture, $"Everything was read in {World.Clock.Time - connectedAt:0.0} s."));
        };
        found.OnServiceConnectionChanged += (_, service, isThere) =>
        {
            if (isThere)
                Attached?.Invoke(service);
            else
                Happened?.Invoke($"{service.ServiceName} was pulled out.");
        };
        found.OnAlertStateUpdated += (_, alert, isHigh) =>
        {
            if (isHigh)
                Happened?.Invoke($"The hub warns: {alert}.");
        };
    }
}
