/*
 * Turns each request of the app into a named command, which the bridge encodes and sends as one
 * line. The fields carry no names, so the order and kind of the parameters are part of the
 * protocol with the plugin. No method waits for an answer.
 */
using Kivo.Logger;

namespace Pivra.Ble.Commands;

internal sealed class EngineToNative(IEngineToNativeBridge bridge) : IEngineToNative
{
    private static readonly ILog Logger = LogManager.GetLogger<EngineToNative>();

    public void Initialize(string services)
    {
        // The JSON goes as an ID, which means plain text without Base64.
        bridge.SendToNative("Initialize", Parameter.ID(services));
        // Gives the plugin the present log level at the start; later changes come through the
        // handler that EngineToNativeFactory adds.
        SetLogLevel((int)LogManager.RootLevel);
    }

    public void SetScanState(bool enabled) => bridge.SendToNative("SetScanState", Parameter.Bool(enabled));

    public void ConnectToDevice(string deviceID, SendStrategy? sendStrategy)
    {
        // Without a strategy the text is empty but still sent, so the command keeps its two
        // fields.
        var options = sendStrategy is { } strategy ? $"sendStrategy={strategy};" : "";
        bridge.SendToNative("ConnectToDevice", Parameter.ID(deviceID), Parameter.String(options));
    }

    public void DisconnectFromDevice(string deviceID) => bridge.SendToNative("DisconnectFromDevice", Parameter.ID(deviceID));

    /// <summary>
    /// Values out of range move to the nearest limit instead of failing: 0 packets become 1, and a
    /// window of 6000 ms becomes 5000.
    /// </summary>
    public void SetNoAckParameters(string deviceID, int packetCount, int windowLengthMs) => bridge.SendToNative(
        "SetNoAckParameters",
        Parameter.ID(deviceID),
        Parameter.Int(Math.Clamp(packetCount, 1, 20)),
        Parameter.Int(Math.Clamp(windowLengthMs, 1, 5000)));

    public void GetWriteMTUSize(string deviceID, string service, string gattChar) =>
        bridge.SendToNative("GetWriteMTUSize", Parameter.ID(deviceID), Parameter.ID(service), Parameter.ID(gattChar));

    /// <summary>
    /// The data goes as Base64, so the bytes 1, 2, 3 become AQID, and the flags go as their number.
    /// </summary>
    public void SendPacket(string deviceID, string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID) =>
        bridge.SendToNative(
            "SendPacket",
            Parameter.ID(deviceID),
            Parameter.ID(service),
            Parameter.ID(gattChar),
            Parameter.Bytes(data),
            Parameter.Int(group),
            Parameter.Int((int)sendFlags),
            Parameter.Int(packetID));

    public void SendPacketNotifyOnDataTransmitted(string deviceID, string service, string gattChar, byte[] data, int seqNr, bool softAck) =>
        bridge.SendToNative(
            "SendPacketNotifyOnDataTransmitted",
            Parameter.ID(deviceID),
            Parameter.ID(service),
            Parameter.ID(gattChar),
            Parameter.Bytes(data),
            Parameter.Int(seqNr),
            Parameter.Bool(softAck));

    public void SetLogLevel(int logLevel)
    {
        Logger.Debug($"SetLogLevel({logLevel})");
        bridge.SendToNative("SetLogLevel", Parameter.Int(logLevel));
    }

    public void RequestMtuSize(string deviceID, int mtuSize)
    {
        Logger.Debug($"RequestMtuSize(deviceID: {deviceID}, mtuSize: {mtuSize})");
        bridge.SendToNative("RequestMtuSize", Parameter.ID(deviceID), Parameter.Int(mtuSize));
    }
}
