namespace Pivra.Ble.Messages.Hub.Metadata;

public sealed class MessagePortInformationRequest(uint hubID, uint portID, PortInformationType information)
    : MessagePortMetadataRelated(hubID, KivoMessageType.PORT_INFORMATION_REQUEST, portID)
{
    public readonly PortInformationType information = information;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)information);
    }

    public override void visitWith<T>(MessagePortMetadataRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortInformationRequest(this, arg);
}
