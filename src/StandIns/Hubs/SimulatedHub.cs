/*
 * Runs a hub through being off, running and waiting in its boot loader, and connects its devices
 * and state with whichever session speaks to the app. The mode changes in Enter alone. Public and
 * internal requests go through Leave, which enters the next mode at once when no app is connected;
 * otherwise it stores the mode, Advance closes the link after a short pause, and Disconnected
 * enters it. Time passes only through Advance, which also drives the update, the motors and the
 * session.
 */
using Bluetooth;
using StandIns.Ble;
using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;
using StandIns.Hubs.Motors;
using StandIns.Hubs.Updates;

namespace StandIns.Hubs;

/// <summary>
/// A hub of the kit: it calls out until an app connects, and then does what it is told. Handle it through its
/// <see cref="State"/>, and by plugging things in and out.
/// </summary>
public sealed class SimulatedHub : IPeripheral
{
    private const double TimeToStart = 1.5;
    private const double TimeToTakeLeave = 0.1;
    private const byte HasPorts = 2;

    private const int Black = 0;
    private const int Purple = 2;
    private const int Blue = 3;
    private const int White = 10;

    private readonly SortedList<Socket, IoDevice> devices = [];
    private readonly MessageWriter writer;
    private ILink? link;
    private ISession? session;
    private OverTheAirService? overTheAir;
    private HubMode mode = HubMode.Running;
    /// <summary>
    /// Set from a call of Leave on a connected hub until Enter; null means that the connection may
    /// go on.
    /// </summary>
    private HubMode? modeAfterConnection;
    /// <summary>
    /// Seconds left, counted down by Advance: after Enter until the hub advertises, after Leave
    /// until it closes the link.
    /// </summary>
    private double pause;

    /// <param name="id">Six bytes in hexadecimal, parted by colons. Each hub needs its own.</param>
    public SimulatedHub(HubModel model, string id, string name = "Kivo Hub")
    {
        Model = model;
        Id = id;
        FactoryName = name;
        State = new HubState { Name = name, Firmware = model.Firmware };
        writer = new MessageWriter(Send);
        foreach (var (socket, type) in model.BuiltIn)
            Plug(socket, type);
        // Comes after the loop, because Shine does nothing as long as no light is among the
        // devices.
        Shine(White);
    }

    public HubModel Model { get; }

    public string Id { get; }

    public HubState State { get; }

    public bool IsOn => mode != HubMode.Off;

    public bool IsConnected => link != null;

    RadioFaults IPeripheral.Radio => State.Radio;

    bool IPeripheral.IsBusy => State.Update.IsBusy;

    internal string FactoryName { get; }

    private bool IsBootLoader => mode == HubMode.BootLoader;

    private GattAddress Address => IsBootLoader ? GattAddress.BootLoader : GattAddress.Hub;

    /// <returns>None when nothing is plugged in there.</returns>
    public IoType? FindPlugged(Socket socket) => devices.GetValueOrDefault(socket)?.Kind.Type;

    public void Plug(Socket socket, IoType type)
    {
        if (!Model.Has(socket))
            throw new ArgumentException($"{Model.Name} has no socket {socket}.", nameof(socket));
        if (devices.ContainsKey(socket))
            throw new InvalidOperationException($"Something is plugged into {socket} already. Call Unplug first.");
        var kind = IoKinds.Find(type);
        var device = new IoDevice(kind, State, socket);
        if (kind.IsMotor)
        {
            // The motor has to be in the state before the port is attached, since PortBoard looks
            // it up there by socket when the app joins a pair.
            State.Motors[socket] = new Motor();
            device = device with { Motors = new MotorGroup(State.Motors[socket]) };
        }

        devices.Add(socket, device);
        (session as HubSession)?.Ports.Attach(device);
    }

    public void Unplug(Socket socket)
    {
        // An empty socket is no error here, unlike an occupied one in Plug.
        if (!devices.Remove(socket))
            return;
        State.Motors.Remove(socket);
        State.Lights.Remove(socket);
        (session as HubSession)?.Ports.Detach(socket);
    }

    public void SwitchOn()
    {
        if (!IsOn)
            Enter(HubMode.Running);
    }

    public void SwitchOff()
    {
        (session as HubSession)?.Announce(HubAction.WillSwitchOff);
        // The announcement above goes out first, while the link is there; a connected hub stays on
        // until the link has ended.
        Leave(HubMode.Off);
    }

    /// <summary>Restarts with a firmware for which there is an update.</summary>
    public void InstallOldFirmware()
    {
        // Also clears the erased mark, without which the restart would end in the boot loader.
        Install(Model.OldFirmware);
        State.Update.Enter(UpdateStage.None);
        RestartIfOn();
    }

    /// <summary>Leaves it as an update does that breaks off.</summary>
    public void GetStuckInBootLoader()
    {
        if (Model.UpdatesWhileConnected)
            throw new InvalidOperationException($"{Model.Name} has no boot loader. Plan a mishap for its update instead.");
        // Enter turns Running into BootLoader for an erased hub, so the restart below leads there.
        // A hub that is off gets there when it is switched on.
        Erase();
        RestartIfOn();
    }

    Advertisement? IPeripheral.Advertise()
    {
        if (!IsOn || IsConnected || pause > 0)
            return null;
        return new Advertisement(State.Name, Address.Service, State.SignalStrength, MakeManufacturerData());
    }

    void IPeripheral.Connected(ILink newLink)
    {
        link = newLink;
        Shine(IsBootLoader ? Purple : Blue);
        // The mode can't change while the link lasts, so the session chosen here and Address fit
        // together until Disconnected.
        session = IsBootLoader ? new BootLoaderSession(this, Send) : new HubSession(this, writer, devices.Values);
        overTheAir = Model.UpdatesWhileConnected ? new OverTheAirService(this, newLink) : null;
    }

    void IPeripheral.Disconnected()
    {
        link = null;
        session = null;
        overTheAir = null;
        // Has to come before Enter, as it needs the mode in which the connection was held. It
        // drops unfinished work but keeps the stage Loaded.
        State.Update.ConnectionEnded(IsBootLoader);
        foreach (var motor in State.Motors.Values)
            motor.Stop(EndState.Coast);
        ShineAlone();
        // Without a planned mode the app or the link ended the connection, and the hub stays in
        // its mode and can advertise again at once if no pause is left.
        if (modeAfterConnection is { } next)
            Enter(next);
    }

    bool IPeripheral.Receive(string service, string characteristic, ReadOnlySpan<byte> data)
    {
        // What isn't meant for the session's own characteristic is offered to the download
        // service; false means that neither took it.
        if (!Address.Matches(service, characteristic))
            return overTheAir?.Receive(service, characteristic, data) ?? false;
        session?.Receive(data);
        return true;
    }

    void IPeripheral.Advance(double seconds)
    {
        pause = Math.Max(0, pause - seconds);
        // After Leave the link is closed once 0.1 seconds have run out, unless the app has gone
        // before. A planned cut of the link doesn't wait for the pause.
        if ((modeAfterConnection != null && pause == 0) || State.Update.IsLinkCut)
            link?.Close();
        // Loaded outlives the restart in Enter and ends here when the 1.5 seconds of starting are
        // over, so a finished update can be seen until then.
        if (pause == 0 && mode == HubMode.Running && State.Update.Stage == UpdateStage.Loaded)
            State.Update.Enter(UpdateStage.None);
        // Comes before the session, so that an answer due after flash work is sent first.
        State.Update.Advance(seconds);
        for (var i = 0; i < State.Motors.Count; i++)
            State.Motors.GetValueAtIndex(i).Advance(seconds);
        session?.Advance();
    }

    /// <summary>
    /// Enters the same mode again after the link has closed, with the pause for starting.
    /// </summary>
    internal void Disconnect() => Leave(mode);

    internal void Restart() => Leave(HubMode.Running);

    internal void GoIntoBootMode()
    {
        if (!Model.UpdatesWhileConnected)
            Leave(HubMode.BootLoader);
    }

    /// <summary>Its name and its network's number lie in the flash too.</summary>
    internal void Erase()
    {
        State.Update.IsErased = true;
        State.Name = FactoryName;
        State.NetworkId = 0;
    }

    internal void Install(Version firmware)
    {
        State.Update.IsErased = false;
        State.Firmware = firmware;
    }

    private void RestartIfOn()
    {
        if (IsOn)
            Restart();
    }

    /// <summary>Leaves the app a moment to end the connection itself.</summary>
    private void Leave(HubMode next)
    {
        if (!IsConnected)
        {
            Enter(next);
            return;
        }

        // A later call before the link closes replaces the mode and begins the pause anew.
        modeAfterConnection = next;
        pause = TimeToTakeLeave;
    }

    private void Enter(HubMode next)
    {
        // An erased hub can't run: asked for Running, it becomes a boot loader. Off stays Off, and
        // the mark takes effect at the next SwitchOn.
        mode = next == HubMode.Running && State.Update.IsErased ? HubMode.BootLoader : next;
        modeAfterConnection = null;
        pause = TimeToStart;
        if (!IsOn)
            State.ForgetSetUps();
        // Only a hub that starts to run with a freshly loaded image keeps its stage; a boot loader
        // begins with Waiting, and otherwise there is no update.
        if (mode != HubMode.Running || State.Update.Stage != UpdateStage.Loaded)
            State.Update.Enter(IsBootLoader ? UpdateStage.Waiting : UpdateStage.None);
        ShineAlone();
    }

    /// <summary>What is plugged in goes dark with the app that has lit it.</summary>
    private void ShineAlone()
    {
        State.Lights.Clear();
        Shine(IsBootLoader ? Purple : IsOn ? White : Black);
    }

    private void Shine(int color)
    {
        if (devices.TryGetValue(Socket.Light, out var light))
            light.Light = Palette.Find(color);
    }

    private byte[] MakeManufacturerData()
    {
        // A running hub whose button is pressed begins its four bytes with 1. Advertise has
        // already turned away a hub that is off, so what remains below is the boot loader.
        if (mode == HubMode.Running)
            return [(byte)(State.IsButtonPressed ? 1 : 0), Model.SystemType, HasPorts, (byte)State.NetworkId];

        var data = new byte[RevisionBytes.Length + 2];
        RevisionBytes.Write(BootLoaderSession.Version, data);
        data[^2] = Model.SystemType;
        data[^1] = HasPorts;
        return data;
    }

    /// <summary>
    /// Address is looked up at each message, so the one writer made in the constructor serves
    /// whatever mode the hub is in.
    /// </summary>
    private void Send(ReadOnlySpan<byte> message) => Address.Notify(link, message);
}
