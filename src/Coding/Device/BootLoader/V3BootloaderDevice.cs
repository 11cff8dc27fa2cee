/*
 * Carries messages between a boot loader and whoever brings it firmware: SendMessage turns
 * requests into packets, and ReceivedPacket turns packets into OnReceivedMessage. Connecting
 * creates the interrogation state, which sends a GetInfoReq through this same class. The reply
 * reaches Take, which stores the version and the system type and lets the interrogation go on.
 * Questions about services and alerts get empty answers, while operations that need a working hub
 * throw.
 */
using System.Runtime.CompilerServices;
using Kivo.Logger;
using Pivra.Ble;
using Pivra.Ble.Messages.BootLoader;

namespace KivoDeviceSDK;

/// <summary>A hub that waits for new firmware. All that it can do is take it.</summary>
internal sealed class V3BootloaderDevice : AbstractKivoDevice, IFlashLoaderDevice
{
    public const string V3_BOOTLOADER_SERVICE = HubUuids.V3_BOOTLOADER_SERVICE;
    public const string V3_BOOTLOADER_CHARACTERISTIC = HubUuids.V3_BOOTLOADER_CHARACTERISTIC;

    private static readonly ILog Logger = LogManager.GetLogger<V3BootloaderDevice>();

    /// <summary>
    /// Exists from DidConnect to DidDisconnect, and is null otherwise.
    /// </summary>
    private V3BootloaderDeviceInterrogationState? interrogationState;

    public V3BootloaderDevice(IBleDevice bleDevice)
        : base(bleDevice) => DeviceInfo = new KivoDeviceInfo();

    public event Action<UpstreamMessage>? OnReceivedMessage;

    public event Action<int>? OnPacketSent;

    public override bool IsBootLoader => true;

    public override DeviceCompatibleProtocolSpecificationVersionType CompatibleProtocolSpecification =>
        DeviceCompatibleProtocolSpecificationVersionType.JovDeviceCompatibleProtocolVersionBootLoaderV3x;

    public override IKivoService[] Services => [];

    public override IKivoService[] InterternalServices => [];

    public override IKivoService[] ExternalServices => [];

    protected override string BTServiceUUID => V3_BOOTLOADER_SERVICE;

    protected override string BTCharacteristicUUID => V3_BOOTLOADER_CHARACTERISTIC;

    /// <summary>
    /// A request that can't be serialised is logged and dropped: the caller gets no exception, and
    /// OnPacketSent never tells its number.
    /// </summary>
    public void SendMessage(DownstreamMessage request, int? seqNr = null, bool useSoftAck = false)
    {
        byte[] data;
        try
        {
            data = request.unparse();
        }
        catch (Exception error)
        {
            Logger.Error($"Failed to serialize message {request}", error);
            return;
        }

        // Marked before the packet goes out, because these two requests end the connection and its
        // loss must already count as expected.
        if (request.msgType is BootloaderMessageType.DISCONNECT or BootloaderMessageType.START_APP)
            MarkAsExpectingConnectionToClose();
        // Only a numbered request comes back through PacketTransmitted. Without a number,
        // useSoftAck has no effect.
        if (seqNr is { } number)
            SendPacketWithFeedback(data, number, useSoftAck);
        else
            SendPacket(data);
    }

    public override bool IsAlertHigh(HubAlertType type) => false;

    public override IKivoService? FindService(IOType ioType, bool virtualConnection) => null;

    public override IKivoService? FindService(int portID) => null;

    public override IKivoService? FindVirtualService(int portID1, int portID2) => null;

    public override void EnableBusyIndication(bool enable) => throw OnlyForHubs();

    public override bool IsValidDeviceNameLength(string name) => throw OnlyForHubs();

    public override void UpdateDeviceName(string name) => throw OnlyForHubs();

    public override void SetConnectedNetworkID(int networkID) => throw OnlyForHubs();

    public override void EnableValueUpdates(bool enable, ValueEnableUpdateType type) => throw OnlyForHubs();

    public override void UpdateValueForType(ValueUpdateType type) => throw OnlyForHubs();

    public override void ResetValueForType(ValueResetType type) => throw OnlyForHubs();

    public override void SetupVirtualMotorPair(uint portID1, uint portID2) => throw OnlyForHubs();

    public override void DisconnectVirtualMotorPair(uint portID) => throw OnlyForHubs();

    /// <summary>
    /// Bytes 0 to 3 hold the revision, byte 4 the system type and byte 5 the functions. Short data
    /// fills what it reaches: 5 bytes set the revision and the type and leave SupportedFunctions as
    /// it was.
    /// </summary>
    protected override void ManufacturerDataUpdated(byte[]? data)
    {
        if (data == null)
        {
            Logger.Debug($"Got ManufacturerData=null for device {DeviceID}");
            return;
        }

        if (data.Length >= 4)
            DeviceInfo!.FirmwareRevision = KivoRevision.parse(data.AsSpan(0, 4));
        if (data.Length >= 5)
            SetSystemTypeID(data[4]);
        if (data.Length >= 6)
            SupportedFunctions = (DeviceFunction)data[5];
    }

    protected override void ReceivedPacket(byte[] data)
    {
        if (Parse(data) is not { } reply)
            return;

        // Done before the event, so that listeners already find the new values in DeviceInfo.
        if (reply is GetInfoResp info)
            Take(info);
        try
        {
            OnReceivedMessage?.Invoke(reply);
        }
        catch (Exception error)
        {
            // An exception from a listener ends here and doesn't reach the base class. Listeners
            // after the one that threw miss this message.
            Logger.Error($"Exception occurred when handling upstream message: {error.Message}\nTrace: {error.StackTrace}");
        }
    }

    protected override void PacketTransmitted(int seqNr)
    {
        Logger.Debug($"PacketTransmitted: {seqNr}");
        OnPacketSent?.Invoke(seqNr);
    }

    protected override void DidConnect() =>
        interrogationState = new V3BootloaderDeviceInterrogationState(this, UpdateDeviceState);

    protected override void DidDisconnect()
    {
        interrogationState?.DidDisconnect();
        interrogationState = null;
    }

    protected override DeviceState ComputeConnectedDeviceState() =>
        interrogationState?.DeviceState ?? DeviceState.Connecting;

    /// <summary>
    /// Returns null for a packet that can't be read, after logging its bytes as hex pairs such as
    /// 01-0A; ReceivedPacket then ignores it.
    /// </summary>
    private static UpstreamMessage? Parse(byte[] data)
    {
        try
        {
            return UpstreamMessage.parse(data);
        }
        catch (Exception)
        {
            Logger.Error($"Received invalid message: {BitConverter.ToString(data)}");
            return null;
        }
    }

    /// <summary>
    /// The compiler fills in the calling member, so UpdateDeviceName leads to "A boot loader has no
    /// UpdateDeviceName."
    /// </summary>
    private static NotImplementedException OnlyForHubs([CallerMemberName] string operation = "") =>
        new($"A boot loader has no {operation}. Let it start its firmware and connect to the hub that comes back.");

    private void Take(GetInfoResp info)
    {
        // Replaces the revision taken from the advertised data with the one the boot loader itself
        // reports.
        DeviceInfo!.FirmwareRevision = info.flashLoaderVersion;
        SetSystemTypeID(info.systemTypeID);
        interrogationState?.HandleMessage(info);
    }
}
