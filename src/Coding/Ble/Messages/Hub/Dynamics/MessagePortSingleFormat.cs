namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>The one mode that a port reports, and when: as the app asks for it and as the hub confirms it.</summary>
public abstract class MessagePortSingleFormat(
    uint hubID, KivoMessageType msgType, uint portID, uint mode, uint deltaInterval, bool notificationEnabled)
    : MessagePortDynamicsRelated(hubID, msgType, portID)
{
    public readonly byte mode = (byte)mode;

    /// <summary>How far a value has to change before the hub reports it again.</summary>
    public readonly uint deltaInterval = deltaInterval;

    public readonly bool notificationEnabled = notificationEnabled;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(mode);
        writer.Write(deltaInterval);
        writer.Write((byte)(notificationEnabled ? 1 : 0));
    }
}
