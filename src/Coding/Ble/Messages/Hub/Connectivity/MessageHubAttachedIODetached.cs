namespace Pivra.Ble.Messages.Hub.Connectivity;

public sealed class MessageHubAttachedIODetached(uint hubID, uint portID)
    : MessageHubAttachedIO(hubID, portID, Detached)
{
    public override void visitWith<T>(MessagePortConnectivityRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageHubAttachedIODetached(this, arg);
}
