namespace Pivra.Ble.Messages.Hub;

public sealed class MessageHubAlert(uint hubID, HubAlert alert, HubAlertOperation operation, byte[] payload)
    : KivoMessage(hubID, KivoMessageType.ALERT)
{
    public readonly HubAlert alert = alert;
    public readonly HubAlertOperation operation = operation;
    public readonly byte[] payload = payload;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)alert);
        writer.Write((byte)operation);
        writer.Write(payload);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageHubAlert(this, arg);
}
