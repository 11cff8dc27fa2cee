using Kivo.Logger;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Pivra.Ble.SelfCheck;

/// <summary>
/// Stands between the adapter's model and the plugin, and reports where either breaks their protocol. Everything passes
/// on unchanged.
/// </summary>
public sealed partial class BridgeChecker : IEngineToNative
{
    private static readonly ILog Logger = LogManager.GetLogger<BridgeChecker>();

    private readonly NativeToEngine checkedEvents = new();
    private readonly INativeToEngine realEvents;
    private readonly IEngineToNative realCommands;
    private readonly List<Expectation> expectations = [];
    private bool isInitialized;

    public BridgeChecker(INativeToEngine realEvents, IEngineToNative realCommands)
    {
        this.realEvents = realEvents;
        this.realCommands = realCommands;
        CheckEvents();
        ForwardEvents();
        BleBridge = new BleBridge(checkedEvents, this);
    }

    /// <summary>The adapter's model, which hears and says everything through this checker.</summary>
    public BleBridge BleBridge { get; }

    public static void ReportError(string message)
    {
        Logger.Error(message);
        App.World.Log.Error(message);
    }

    public void Initialize(string services)
    {
        if (isInitialized)
            ReportError("'Initialize' must only be called once!");
        isInitialized = true;

        Expect<AdapterScanStateChangedEventArgs>("Initialize->AdapterScanStateChanged", 5, _ => true);
        realCommands.Initialize(services);
    }

    public void SetScanState(bool enabled)
    {
        var commands = Checked();
        if (enabled && BleBridge.AdapterScanState == AdapterScanState.NotScanning)
        {
            Expect<AdapterScanStateChangedEventArgs>("start scanning -> scanState = TurningOnScanning", 1, args =>
                args.AdapterScanState is AdapterScanState.TurningOnScanning or AdapterScanState.BluetoothDisabled or AdapterScanState.BluetoothUnavailable);
        }
        else if (!enabled && BleBridge.AdapterScanState == AdapterScanState.Scanning)
        {
            Expect<AdapterScanStateChangedEventArgs>("stop scanning -> scanState != Scanning", 5, args =>
                args.AdapterScanState != AdapterScanState.Scanning);
        }

        commands.SetScanState(enabled);
    }

    public void ConnectToDevice(string deviceID, SendStrategy? sendStrategy) => Checked().ConnectToDevice(deviceID, sendStrategy);

    public void DisconnectFromDevice(string deviceID) => Checked().DisconnectFromDevice(deviceID);

    public void SetNoAckParameters(string deviceID, int packetCount, int windowLengthMs) =>
        Checked().SetNoAckParameters(deviceID, packetCount, windowLengthMs);

    public void GetWriteMTUSize(string deviceID, string service, string gattChar) =>
        Checked().GetWriteMTUSize(deviceID, service, gattChar);

    public void SendPacket(string deviceID, string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID) =>
        Checked().SendPacket(deviceID, service, gattChar, data, group, sendFlags, packetID);

    public void SendPacketNotifyOnDataTransmitted(string deviceID, string service, string gattChar, byte[] data, int seqNr, bool softAck) =>
        Checked().SendPacketNotifyOnDataTransmitted(deviceID, service, gattChar, data, seqNr, softAck);

    public void SetLogLevel(int logLevel) => Checked().SetLogLevel(logLevel);

    public void RequestMtuSize(string deviceID, int mtuSize) => Checked().RequestMtuSize(deviceID, mtuSize);

    private IEngineToNative Checked()
    {
        if (!isInitialized)
            ReportError("Bridge used before Initialize");
        return realCommands;
    }

    private void Expect<T>(string description, float timeout, Func<T, bool> condition) =>
        expectations.Add(new Expectation(description, args => args is T wanted && condition(wanted), timeout));
}
