namespace Pivra.Ble.Messages.Hub.Dynamics;

public sealed class MessagePortValueSingle(uint hubID, uint portID, byte[] rawInputValue)
    : KivoMessage(hubID, KivoMessageType.PORT_VALUE_SINGLE)
{
    public readonly byte portID = (byte)portID;

    /// <summary>
    /// The port's value; the ids and values of more ports may follow. Only a port's mode tells how long it is.
    /// </summary>
    public readonly byte[] rawInputValue = rawInputValue;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(portID);
        writer.Write(rawInputValue);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortValueSingle(this, arg);
}
