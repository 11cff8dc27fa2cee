namespace Pivra.Ble.Messages.Hub.Metadata;

public sealed class MessagePortModeInformationRequest(
    uint hubID, uint portID, uint mode, PortModeInformationType information)
    : MessagePortMetadataRelated(hubID, KivoMessageType.PORT_MODE_INFORMATION_REQUEST, portID)
{
    public readonly byte mode = (byte)mode;
    public readonly PortModeInformationType information = information;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(mode);
        writer.Write((byte)information);
    }

    public override void visitWith<T>(MessagePortMetadataRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationRequest(this, arg);
}
