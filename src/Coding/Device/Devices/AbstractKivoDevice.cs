/*
 * Follows one BLE device and turns its raw events into a device state, connect and disconnect
 * steps, and events for the app. Subscribe attaches the handlers and takes over the values already
 * known; Unsubscribe or LetGo ends that. A change of connectivity goes through
 * UpdateConnectionState, which runs the subclass hooks DidConnect and DidDisconnect around the
 * shared steps. UpdateDeviceState then computes one state from connectivity and visibility, and
 * tells of it only if it differs from the last.
 */
using Kivo.Logger;
using Pivra;
using Pivra.Ble;

namespace KivoDeviceSDK;

/// <summary>
/// What hubs and boot loaders share: the link to a BLE device, which they follow from its first advertisement until it
/// disappears, through any number of connections.
/// </summary>
public abstract partial class AbstractKivoDevice(IBleDevice bleDevice) : IKivoDevice
{
    private static readonly ILog Logger = LogManager.GetLogger<AbstractKivoDevice>();

    private readonly PacketDroppedMap packetDroppedMap = new();
    /// <summary>
    /// The number that Register gave out last; it counts on from here before it uses one.
    /// </summary>
    private int packetID = 1;
    private DeviceVisibilityState visibilityState;
    /// <summary>
    /// Set when the app asks for the end, cleared by Connect and by each disconnect.
    /// HandleDisconnected reads it to choose between Closed and ConnectionLost.
    /// </summary>
    private bool expectingConnectionToClose;

    public event Action<IKivoDevice, DeviceState, DeviceState>? OnDeviceStateUpdated;

    public event Action<IKivoDevice, DeviceDisconnectReason>? OnDisconnected;

    /// <summary>Only hubs raise it, and the five that follow.</summary>
    public virtual event Action<IKivoDevice, HubAlertType, bool>? OnAlertStateUpdated { add { } remove { } }

    public virtual event Action<IKivoDevice, IKivoService, bool>? OnServiceConnectionChanged { add { } remove { } }

    public virtual event Action<IKivoDevice>? OnDeviceWillSwitchOff { add { } remove { } }

    public virtual event Action<IKivoDevice>? OnDeviceWillDisconnect { add { } remove { } }

    public virtual event Action<IKivoDevice>? OnDeviceWillGoIntoBootMode { add { } remove { } }

    public virtual event Action<IKivoDevice, MessageErrorType, string, MessageType>? OnDidExperienceError { add { } remove { } }

    /// <summary>No device raises it.</summary>
    public event Action<IKivoDevice, string>? OnFailToAddServiceWithError { add { } remove { } }

    public string DeviceID { get; } = bleDevice.ID;

    /// <summary>
    /// The connectivity that was last handled, not a live reading: UpdateConnectionState compares
    /// it with the BLE device to see whether anything changed.
    /// </summary>
    public DeviceConnectionState ConnectionState { get; private set; }

    public DeviceState State { get; private set; } = DeviceState.DisconnectedNotAdvertising;

    public KivoVirtualServiceManager? VirtualServiceManger { get; protected set; }

    /// <summary>None for hubs that take new firmware through their boot loader.</summary>
    public IOADClient? OADClient { get; private set; }

    public abstract bool IsBootLoader { get; }

    public abstract DeviceCompatibleProtocolSpecificationVersionType CompatibleProtocolSpecification { get; }

    public abstract IKivoService[] Services { get; }

    public abstract IKivoService[] InterternalServices { get; }

    public abstract IKivoService[] ExternalServices { get; }

    /// <summary>
    /// Together with BTCharacteristicUUID it names where packets are sent, and the only place from
    /// which they are accepted.
    /// </summary>
    protected abstract string BTServiceUUID { get; }

    protected abstract string BTCharacteristicUUID { get; }

    /// <summary>How surely packets have to arrive: the more surely, the slower.</summary>
    public SendStrategy SendStrategyForDevice
    {
        get
        {
            // Hub65 and Hub66 need IsBootLoader as well, since they change strategy with it. An
            // unknown type ends up with SoftAck, so the type has to be set before Connect reads
            // this.
            var type = HubType;
            if (type == DeviceType.Hub65 || type == DeviceType.Hub66)
                return IsBootLoader ? SendStrategy.NoAck : SendStrategy.HardAck;
            if (type == DeviceType.Hub32 || type == DeviceType.Hub33)
                return SendStrategy.HardAck;
            return type == DeviceType.Hub67 ? SendStrategy.NoAck : SendStrategy.SoftAck;
        }
    }

    /// <summary>
    /// Must be paired with Unsubscribe: a second call in a row would attach each handler twice, and
    /// each event would then be handled twice.
    /// </summary>
    public void Subscribe()
    {
        bleDevice.NameChanged += UpdateName;
        bleDevice.RssiChanged += UpdateRssi;
        bleDevice.ManufacturerDataChanged += UpdateManufacturerData;
        bleDevice.VisibilityStateChanged += UpdateVisibilityState;
        bleDevice.ConnectionStateChanged += UpdateConnectionState;
        bleDevice.PacketReceived += HandlePacketReceived;
        bleDevice.PacketTransmitted += HandlePacketTransmitted;
        bleDevice.PacketDropped += HandlePacketDropped;
        bleDevice.WriteMTUSize += HandleWriteMTUSize;

        // Read after the handlers are attached, so that a change in between isn't missed.
        UpdateName();
        UpdateRssi();
        UpdateManufacturerData();
        UpdateVisibilityState();
    }

    /// <summary>
    /// Leaves the connection and ConnectionState as they are; LetGo is the one that ends the
    /// connection too.
    /// </summary>
    public void Unsubscribe()
    {
        bleDevice.NameChanged -= UpdateName;
        bleDevice.RssiChanged -= UpdateRssi;
        bleDevice.ManufacturerDataChanged -= UpdateManufacturerData;
        bleDevice.VisibilityStateChanged -= UpdateVisibilityState;
        bleDevice.ConnectionStateChanged -= UpdateConnectionState;
        bleDevice.PacketReceived -= HandlePacketReceived;
        bleDevice.PacketTransmitted -= HandlePacketTransmitted;
        bleDevice.PacketDropped -= HandlePacketDropped;
        bleDevice.WriteMTUSize -= HandleWriteMTUSize;

        VirtualServiceManger?.Unsubscribe();
        VirtualServiceManger = null;
        DropOADClient();
    }

    /// <summary>Hears no more of the BLE device, and ends the connection without waiting for its word.</summary>
    public void LetGo()
    {
        // From here on no BLE event arrives, which is why the end of the connection is carried out
        // by hand below.
        Unsubscribe();

        // Also when there seems to be no connection: the news of one may still be on its way.
        Disconnect();
        // A connection that is still being set up counts as one, and is ended below as well.
        if (ConnectionState == DeviceConnectionState.Disconnected)
            return;

        // Has to come before HandleDisconnected, which computes the device state from it. The
        // reason becomes Closed, because Disconnect has just set the flag.
        ConnectionState = DeviceConnectionState.Disconnected;
        HandleDisconnected();
    }

    public void Connect()
    {
        // An end that was asked for earlier must not make the loss of the new connection look
        // intended.
        expectingConnectionToClose = false;
        Logger.Debug($"Connecting using send strategy {SendStrategyForDevice}");
        bleDevice.Connect(SendStrategyForDevice);
    }

    public void Disconnect()
    {
        // Marked first, so that the reason is right even if the BLE layer reports the end during
        // the call.
        MarkAsExpectingConnectionToClose();
        bleDevice.Disconnect();
    }

    /// <summary>The app has asked for the end of the connection: when it comes, it is no loss.</summary>
    public void MarkAsExpectingConnectionToClose() => expectingConnectionToClose = true;

    public void UpdateVisibilityState()
    {
        // Kept in a field because later connection changes compute the state from it again.
        visibilityState = bleDevice.Visibility;
        UpdateDeviceState();
    }

    public void UpdateDeviceState()
    {
        var oldState = State;
        var newState = ComputeDeviceState();
        if (newState == oldState)
            return;

        // Stored before anyone is told, so that handlers read the new state. Observers of the
        // event hear of it before the manager does.
        State = newState;
        OnDeviceStateUpdated?.Invoke(this, oldState, newState);
        KivoDeviceManager.Instance?.HandleDeviceStateUpdated(this, oldState, newState);
    }

    public abstract void EnableBusyIndication(bool enable);

    public abstract bool IsValidDeviceNameLength(string name);

    public abstract void UpdateDeviceName(string name);

    public abstract bool IsAlertHigh(HubAlertType type);

    public abstract void SetConnectedNetworkID(int networkID);

    public abstract void EnableValueUpdates(bool enable, ValueEnableUpdateType type);

    public abstract void UpdateValueForType(ValueUpdateType type);

    public abstract void ResetValueForType(ValueResetType type);

    public abstract IKivoService? FindService(IOType ioType, bool virtualConnection);

    public abstract IKivoService? FindService(int portID);

    public abstract IKivoService? FindVirtualService(int portID1, int portID2);

    public abstract void SetupVirtualMotorPair(uint portID1, uint portID2);

    public abstract void DisconnectVirtualMotorPair(uint portID);

    /// <param name="data">None while the device advertises none.</param>
    protected abstract void ManufacturerDataUpdated(byte[]? data);

    /// <summary>
    /// Runs when DeviceInfo is already new but State still has its old value.
    /// </summary>
    protected abstract void DidConnect();

    /// <summary>
    /// Runs before State changes and before OnDisconnected is raised. When LetGo leads here,
    /// VirtualServiceManger is already null.
    /// </summary>
    protected abstract void DidDisconnect();

    /// <summary>
    /// Asked only when UpdateDeviceState runs during a connection, so a subclass whose answer
    /// changes has to call that method for anyone to hear of it.
    /// </summary>
    protected abstract DeviceState ComputeConnectedDeviceState();

    private void UpdateName() => DeviceName = bleDevice.Name;

    private void UpdateRssi() => RSSIValue = bleDevice.RSSI;

    private void UpdateManufacturerData()
    {
        // The subclass goes first, because it may set the type that HubType is tested for next.
        ManufacturerDataUpdated(bleDevice.ManufacturerData);
        if (HubType != DeviceType.Hub67)
        {
            DropOADClient();
        }
        else if (OADClient == null)
        {
            // Made once and kept through later advertisements, as long as the type stays Hub67.
            OADClient = new OADClient(bleDevice, App.World.Clock);
            Logger.Debug("TIOADClient created");
        }
    }

    /// <summary>
    /// Does nothing without a client, so it can be called at each advertisement and again in
    /// Unsubscribe.
    /// </summary>
    private void DropOADClient()
    {
        OADClient?.Dispose();
        OADClient = null;
    }

    private void UpdateConnectionState()
    {
        // A repeated report ends here, so the connect and disconnect steps run once for each
        // change.
        if (bleDevice.Connectivity == ConnectionState)
            return;

        ConnectionState = bleDevice.Connectivity;
        switch (ConnectionState)
        {
            case DeviceConnectionState.Disconnected:
                HandleDisconnected();
                break;
            case DeviceConnectionState.Connected:
                HandleConnected();
                break;
            // Other states, such as Connecting, have no steps of their own and only affect the
            // device state.
            default:
                UpdateDeviceState();
                break;
        }
    }

    private void HandleConnected()
    {
        // Comes before DidConnect, in which a subclass may already send. Boot loaders of Hub65 and
        // Hub66 use NoAck too, but don't get these parameters here.
        if (HubType == DeviceType.Hub67 && SendStrategyForDevice == SendStrategy.NoAck)
            SetNoAckParameters(packetCount: 1, windowLengthMs: 50);
        Logger.Debug($"HandleConnected: {DeviceID}");
        // Replaced before DidConnect, so that what the hub tells in this connection doesn't end up
        // in the info of the last one.
        DeviceInfo = new KivoDeviceInfo();
        DidConnect();
        UpdateDeviceState();
    }

    /// <summary>
    /// Also runs when an attempt ends before it reached Connected, so DidDisconnect can come
    /// without a DidConnect before it.
    /// </summary>
    private void HandleDisconnected()
    {
        // Read and cleared before the hooks and events, since a handler may call Connect or
        // Disconnect and so write the flag itself.
        var reason = expectingConnectionToClose ? DeviceDisconnectReason.Closed : DeviceDisconnectReason.ConnectionLost;
        expectingConnectionToClose = false;
        Logger.Debug($"HandleDisconnected: {DeviceID}");
        DidDisconnect();
        UpdateDeviceState();
        OnDisconnected?.Invoke(this, reason);
        KivoDeviceManager.Instance?.DeviceDidDisconnect(this, reason);
    }

    private DeviceState ComputeDeviceState()
    {
        // Visibility counts only while disconnected: Connected with Invisible still asks the
        // subclass, whereas Disconnected with Invisible gives DisconnectedNotAdvertising. Pairs
        // without a case are logged and treated like the latter.
        switch (ConnectionState, visibilityState)
        {
            case (DeviceConnectionState.Connecting, _):
                return DeviceState.Connecting;
            case (DeviceConnectionState.Connected, _):
                return ComputeConnectedDeviceState();
            case (DeviceConnectionState.Disconnected, DeviceVisibilityState.Visible):
                return DeviceState.DisconnectedAdvertising;
            case (DeviceConnectionState.Disconnected, DeviceVisibilityState.Invisible):
                return DeviceState.DisconnectedNotAdvertising;
            default:
                Logger.Error($"Bad device state: {visibilityState}/{ConnectionState}");
                return DeviceState.DisconnectedNotAdvertising;
        }
    }
}
