using System.Collections;
using Kivo.Logger;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Pivra.Ble.Simulation;

/// <summary>
/// A command side that needs neither plugin nor hardware: it answers by itself, with hubs that advertise, connect and
/// refuse every command. Build a <see cref="BleBridge"/> over it and its event side to run the app's layers on it.
/// </summary>
internal sealed class EditorEngineToNative : IEngineToNative
{
    private const byte PivraHubID = 64;
    private const byte BrennicHubID = 65;

    private const int FaintestVisibleRssi = -240;
    private const byte FirstRefusedMessageType = 0x90;
    private const byte NeverDroppedMessageType = 0xDF;
    private const byte ErrorMessageType = 0x05;
    private const byte CommandNotRecognized = 0x05;

    private static readonly ILog Logger = LogManager.GetLogger<EditorEngineToNative>();
    private static readonly ClassWide<EditorEngineToNative> LastCreated = new();

    private readonly NativeToEngine nativeToEngine;
    private readonly BleCoroutineRunner runner;
    private readonly List<FakeDevice> devices = [];
    private readonly Dictionary<FakeDevice, Routine> advertisingRoutines = [];
    private bool isAdvertising;

    public EditorEngineToNative(NativeToEngine nativeToEngine)
    {
        LastCreated.Value = this;
        this.nativeToEngine = nativeToEngine;
        runner = BleCoroutineRunner.GetDefault();

        CreateFakeDevice("FakePivra1", PivraHubID);
        CreateFakeDevice("FakePivra2 ☉", PivraHubID);
        CreateFakeDevice("FakeBrennic1", BrennicHubID);
        CreateFakeDevice("FakeBrennic2 ☉", BrennicHubID);
    }

    /// <summary>Adds a hub to the adapter that was created last.</summary>
    public static void CreateFakeDevice(string name, byte hubID)
    {
        if (LastCreated.Value is null)
            Logger.Error("Please create an instance of EditorEngineToNative before creating devices");
        else
            LastCreated.Value.Add(new FakeDevice(name, hubID));
    }

    public void Initialize(string services)
    {
        Logger.Error("Using the EditorEngineToNative while not in editor");
        Logger.Debug($"Initialize with services: {services}");
        nativeToEngine.OnAdapterScanStateChanged(AdapterScanState.NotScanning);
    }

    public void SetScanState(bool enabled)
    {
        Logger.Debug($"SetScanState: {enabled}");
        if (!enabled)
        {
            nativeToEngine.OnAdapterScanStateChanged(AdapterScanState.NotScanning);
            StopAdvertising();
            return;
        }

        nativeToEngine.OnAdapterScanStateChanged(AdapterScanState.TurningOnScanning);
        nativeToEngine.OnAdapterScanStateChanged(AdapterScanState.Scanning);
        StopAdvertising();
        devices.ForEach(StartAdvertising);
        isAdvertising = true;
    }

    public void ConnectToDevice(string deviceID, SendStrategy? sendStrategy)
    {
        Logger.Debug($"ConnectToDevice(s): {deviceID} sendStrategy: {sendStrategy}");
        foreach (var device in devices.Where(device => device.ID == deviceID))
            runner.StartRoutine(Connect(device.ID));
    }

    public void DisconnectFromDevice(string deviceID)
    {
        Logger.Debug($"DisconnectFromDevice: {deviceID}");
        nativeToEngine.OnDeviceConnectionStateChanged(deviceID, DeviceConnectionState.Disconnected, "");
    }

    public void SetNoAckParameters(string deviceID, int packetCount, int windowLengthMs) =>
        Logger.Debug($"SetNoAckParameters: deviceID: {deviceID} packetCount={packetCount} windowLengthMs={windowLengthMs}");

    public void GetWriteMTUSize(string deviceID, string service, string gattChar) =>
        Logger.Debug($"GetWriteMTUSize: deviceID: {deviceID} service: {service} gattChar: {gattChar}");

    public void SendPacket(string deviceID, string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID)
    {
        if (service != HubUuids.V3_SERVICE || gattChar != HubUuids.V3_CHARACTERISTIC)
        {
            Logger.Error($"Send packet on unknown service/characteristic: {service}/{gattChar} to device {deviceID}");
            return;
        }

        Logger.Debug($"SendPacket: {BitConverter.ToString(data)}");
        if (data.Length < 3 || data[2] < FirstRefusedMessageType)
            return;

        var messageType = data[2];
        if (messageType != NeverDroppedMessageType && App.World.Random.Next(2) == 0 && packetID >= 0)
            After(0, () => nativeToEngine.OnPacketDropped(new PacketDroppedEventArgs(deviceID, service, gattChar, packetID)));
        else
            Receive(deviceID, 5, 0, ErrorMessageType, messageType, CommandNotRecognized);
    }

    public void SendPacketNotifyOnDataTransmitted(string deviceID, string service, string gattChar, byte[] data, int seqNr, bool softAck)
    {
        SendPacket(deviceID, service, gattChar, data, group: 0, SendFlags.None, packetID: -1);
        if (seqNr >= 0)
            After(softAck ? 0.2 : 0.3, () => nativeToEngine.OnPacketTransmitted(deviceID, service, gattChar, seqNr));
    }

    public void SetLogLevel(int logLevel) => Logger.Info($"LogLevel set to: {logLevel}");

    public void RequestMtuSize(string deviceID, int mtuSize) =>
        Logger.Debug($"RequestMtuSize(deviceID: {deviceID}, mtuSize: {mtuSize}");

    private void Add(FakeDevice device)
    {
        devices.Add(device);
        if (isAdvertising)
            StartAdvertising(device);
    }

    private void StartAdvertising(FakeDevice device) => advertisingRoutines.Add(device, runner.StartRoutine(Advertise(device)));

    private void StopAdvertising()
    {
        foreach (var routine in advertisingRoutines.Values)
            runner.StopRoutine(routine);
        advertisingRoutines.Clear();
        isAdvertising = false;
    }

    private IEnumerator Advertise(FakeDevice device)
    {
        var random = App.World.Random;
        yield return Pause.Seconds(random.NextDouble() * 5);
        while (true)
        {
            yield return Pause.Seconds(0.5);
            var rssi = random.Next(-250, 250);
            Report(device, device.VisibilityState, rssi);
            if (rssi >= FaintestVisibleRssi)
                continue;

            Logger.Verbose($"Device '{device.Name}' changes visibility state to: {DeviceVisibilityState.Invisible}");
            Report(device, DeviceVisibilityState.Invisible, rssi);
            yield return Pause.Seconds(2);
        }
    }

    private void Report(FakeDevice device, DeviceVisibilityState visibility, int rssi) =>
        nativeToEngine.OnDeviceStateChanged(device.ID, visibility, device.Name, device.ServiceGuid, rssi, device.ManufacturerData);

    private IEnumerator Connect(string deviceID)
    {
        Logger.Debug($"ConnectRoutine: {deviceID}");
        nativeToEngine.OnDeviceConnectionStateChanged(deviceID, DeviceConnectionState.Connecting, "");
        yield return Pause.Seconds(1.5);
        nativeToEngine.OnDeviceConnectionStateChanged(deviceID, DeviceConnectionState.Connected, "");
        yield return Pause.Seconds(0.2);
        nativeToEngine.OnMtuSizeChanged(new MtuSizeChangedEventArgs(deviceID, 512));
        for (byte i = 0; i <= 40; i++)
        {
            Receive(deviceID, i);
            yield return Pause.Seconds(0.2);
        }
    }

    private void Receive(string deviceID, params byte[] data) =>
        After(0.1, () => nativeToEngine.OnPacketReceived(deviceID, HubUuids.V3_SERVICE, HubUuids.V3_CHARACTERISTIC, data));

    private void After(double seconds, Action raise)
    {
        runner.StartRoutine(Wait());

        IEnumerator Wait()
        {
            yield return Pause.Seconds(seconds);
            raise();
        }
    }
}
