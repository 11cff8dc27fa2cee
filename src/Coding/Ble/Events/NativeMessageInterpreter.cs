using Kivo.Logger;

namespace Pivra.Ble.Events;

/// <summary>Turns each line of the plugin into one event, which has reached everybody when the line is done with.</summary>
internal sealed class NativeMessageInterpreter(NativeToEngine nativeToEngine)
{
    private static readonly ILog Logger = LogManager.GetLogger<NativeMessageInterpreter>();

    private static readonly Dictionary<string, EventKind> EventKinds = new()
    {
        ["ScanStateChanged"] = new(1, static (engine, line) =>
            engine.OnAdapterScanStateChanged(line.Enumerator<AdapterScanState>(1))),
        ["DeviceStateChanged"] = new(6, static (engine, line) =>
            engine.OnDeviceStateChanged(line.Token(1), line.Enumerator<DeviceVisibilityState>(2), line.String(3), line.OptionalGuid(4), line.Int(5), line.Bytes(6))),
        ["DeviceDisappeared"] = new(1, static (engine, line) =>
            engine.OnDeviceDisappeared(line.Token(1))),
        ["DeviceConnectionStateChanged"] = new(3, static (engine, line) =>
            engine.OnDeviceConnectionStateChanged(line.Token(1), line.Enumerator<DeviceConnectionState>(2), line.String(3))),
        ["ReceivedPacket"] = new(4, static (engine, line) =>
            engine.OnPacketReceived(line.Token(1), line.Uuid(2), line.Uuid(3), line.Bytes(4))),
        ["PacketTransmitted"] = new(4, static (engine, line) =>
            engine.OnPacketTransmitted(line.Token(1), line.Uuid(2), line.Uuid(3), line.Int(4))),
        ["PacketDropped"] = new(4, static (engine, line) =>
            engine.OnPacketDropped(new PacketDroppedEventArgs(line.Token(1), line.Uuid(2), line.Uuid(3), line.Int(4)))),
        ["WriteMTUSize"] = new(4, static (engine, line) =>
            engine.OnWriteMTUSize(new WriteMTUSizeEventArgs(line.Token(1), line.Uuid(2), line.Uuid(3), line.Int(4)))),
        ["MtuSizeChanged"] = new(2, static (engine, line) =>
            engine.OnMtuSizeChanged(new MtuSizeChangedEventArgs(line.Token(1), line.Int(2)))),
        ["Log"] = new(2, static (engine, line) =>
            engine.OnLog(line.String(1), LogLevelFromString(line.String(2)))),
        ["Error"] = new(1, static (engine, line) =>
            engine.OnError(line.String(1))),
    };

    public void HandleMessage(string text)
    {
        try
        {
            DecodeAndInvoke(text);
        }
        catch (Exception error)
        {
            Logger.Error($"Interpreting failed for the N2E message <{text}>", error);
        }
    }

    public static LogLevel LogLevelFromString(string? name)
    {
        switch (name?.ToLowerInvariant())
        {
            case "verbose":
                return LogLevel.VERBOSE;
            case "debug":
                return LogLevel.DEBUG;
            case "info":
                return LogLevel.INFO;
            case "warn":
                return LogLevel.WARN;
            case "error":
                return LogLevel.ERROR;
            case "fatal":
                return LogLevel.FATAL;
            default:
                Logger.Warn($"{name} is not a recognized log category (check the names of log-categories send from the native side)");
                return LogLevel.DEBUG;
        }
    }

    private void DecodeAndInvoke(string text)
    {
        var line = new MessageToEngine(text);
        if (!EventKinds.TryGetValue(line.Type, out var kind))
        {
            nativeToEngine.OnError($"Unhandled message-from-native: <{text}>");
            return;
        }

        if (line.Type == "WriteMTUSize")
            App.World.Log.Log($"NativeMessageInterpreter: WriteMTUSize: {text}");
        line.CheckFieldCount(kind.FieldCount);
        kind.Raise(nativeToEngine, line);
    }

    private sealed record EventKind(int FieldCount, Action<NativeToEngine, MessageToEngine> Raise);
}
