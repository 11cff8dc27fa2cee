using Kivo.Logger;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Pivra.Ble.Simulation;

/// <summary>The command side of Universal Windows Platform builds. Elsewhere it does nothing.</summary>
internal sealed class UWPEngineToNative : IEngineToNative
{
    private static readonly ILog Logger = LogManager.GetLogger<UWPEngineToNative>();

    public UWPEngineToNative(NativeToEngine nativeToEngine)
    {
    }

    public void Initialize(string services)
    {
    }

    public void SetScanState(bool enabled) => Logger.Debug($"SetScanState {enabled}");

    public void ConnectToDevice(string deviceID, SendStrategy? sendStrategy)
    {
    }

    public void DisconnectFromDevice(string deviceID)
    {
    }

    public void SetNoAckParameters(string deviceID, int packetCount, int windowLengthMs) =>
        Logger.Debug($"SetNoAckParameters: deviceID: {deviceID} packetCount={packetCount} windowLengthMs={windowLengthMs}");

    public void GetWriteMTUSize(string deviceID, string service, string gattChar) =>
        Logger.Debug($"GetWriteMTUSize: deviceID: {deviceID} service: {service} gattChar: {gattChar}");

    public void SendPacket(string deviceID, string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID)
    {
    }

    public void SendPacketNotifyOnDataTransmitted(string deviceID, string service, string gattChar, byte[] data, int seqNr, bool softAck)
    {
    }

    public void SetLogLevel(int logLevel)
    {
    }

    public void RequestMtuSize(string deviceID, int mtuSize)
    {
    }
}
