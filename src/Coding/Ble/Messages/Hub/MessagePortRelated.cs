namespace Pivra.Ble.Messages.Hub;

/// <summary>A message about one port, of one of three groups: what is attached, what it can do, what it does.</summary>
public abstract class MessagePortRelated(uint hubID, KivoMessageType msgType, uint portID)
    : KivoMessage(hubID, msgType)
{
    public readonly byte portID = (byte)portID;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(portID);
    }

    public abstract void visitWith<T>(MessagePortRelated_Visitor<T> visitor, T arg);
}
