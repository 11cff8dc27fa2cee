namespace Pivra.Ble.Messages.Hub.Connectivity;

/// <summary>A message about what is attached to a port.</summary>
public abstract class MessagePortConnectivityRelated(uint hubID, KivoMessageType msgType, uint portID)
    : MessagePortRelated(hubID, msgType, portID)
{
    public sealed override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortConnectivityRelated(this, arg);

    public sealed override void visitWith<T>(MessagePortRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortConnectivityRelated(this, arg);

    public abstract void visitWith<T>(MessagePortConnectivityRelated_Visitor<T> visitor, T arg);
}
