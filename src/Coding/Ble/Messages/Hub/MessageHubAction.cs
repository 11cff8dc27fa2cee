namespace Pivra.Ble.Messages.Hub;

public sealed class MessageHubAction(uint hubID, HubAction action) : KivoMessage(hubID, KivoMessageType.ACTION)
{
    public readonly HubAction action = action;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)action);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageHubAction(this, arg);
}
