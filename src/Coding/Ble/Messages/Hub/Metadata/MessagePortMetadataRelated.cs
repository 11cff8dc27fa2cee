namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>A question or an answer about what a port and its modes can do.</summary>
public abstract class MessagePortMetadataRelated(uint hubID, KivoMessageType msgType, uint portID)
    : MessagePortRelated(hubID, msgType, portID)
{
    public sealed override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortMetadataRelated(this, arg);

    public sealed override void visitWith<T>(MessagePortRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortMetadataRelated(this, arg);

    public abstract void visitWith<T>(MessagePortMetadataRelated_Visitor<T> visitor, T arg);
}
