namespace Pivra.Ble.Messages.Hub.Dynamics;

public sealed class MessagePortValueCombined(uint hubID, uint portID, uint datasetBitmask, byte[] rawInputValues)
    : MessagePortDynamicsRelated(hubID, KivoMessageType.PORT_VALUE_COMBINED, portID)
{
    /// <summary>
    /// Which of the data sets that were set up follow. Unlike any other number, hubs send it with its high byte first;
    /// here it stands as if it were low byte first, so that its bytes are still to be swapped.
    /// </summary>
    public readonly ushort datasetBitmask = (ushort)datasetBitmask;

    public readonly byte[] rawInputValues = rawInputValues;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(datasetBitmask);
        writer.Write(rawInputValues);
    }

    public override void visitWith<T>(MessagePortDynamicsRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortValueCombined(this, arg);
}
