namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>The hub's word on the modes that a port reports together.</summary>
public sealed class MessagePortInputFormatCombined(
    uint hubID, uint portID, uint combinedControlByte, uint dataSetPointer)
    : MessagePortDynamicsRelated(hubID, KivoMessageType.PORT_INPUT_FORMAT_COMBINED, portID)
{
    public readonly byte combinedControlByte = (byte)combinedControlByte;

    /// <summary>0 when no combination is active.</summary>
    public readonly ushort dataSetPointer = (ushort)dataSetPointer;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(combinedControlByte);
        writer.Write(dataSetPointer);
    }

    public override void visitWith<T>(MessagePortDynamicsRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortInputFormatCombined(this, arg);
}
