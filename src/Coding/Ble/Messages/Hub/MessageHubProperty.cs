namespace Pivra.Ble.Messages.Hub;

public sealed class MessageHubProperty(
    uint hubID, HubProperty property, HubPropertyOperation operation, byte[] payload)
    : KivoMessage(hubID, KivoMessageType.PROPERTY)
{
    public readonly HubProperty property = property;
    public readonly HubPropertyOperation operation = operation;
    public readonly byte[] payload = payload;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)property);
        writer.Write((byte)operation);
        writer.Write(payload);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageHubProperty(this, arg);
}
