namespace Pivra.Ble.Commands;

/// <summary>What the app asks of the BLE plugin. Nothing returns a result: every answer comes later, as an event.</summary>
public interface IEngineToNative
{
    /// <param name="services">The GATT filter as JSON.</param>
    void Initialize(string services);

    void SetScanState(bool enabled);

    void ConnectToDevice(string deviceID, SendStrategy? sendStrategy);

    void DisconnectFromDevice(string deviceID);

    /// <summary>Limits how many packets go to a device that acknowledges none.</summary>
    void SetNoAckParameters(string deviceID, int packetCount, int windowLengthMs);

    void GetWriteMTUSize(string deviceID, string service, string gattChar);

    /// <param name="packetID">−1 when the app doesn't want to know whether the packet was dropped.</param>
    void SendPacket(string deviceID, string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID);

    void SendPacketNotifyOnDataTransmitted(string deviceID, string service, string gattChar, byte[] data, int seqNr, bool softAck);

    /// <param name="logLevel">The number of a <see cref="Kivo.Logger.LogLevel"/>.</param>
    void SetLogLevel(int logLevel);

    void RequestMtuSize(string deviceID, int mtuSize);
}
