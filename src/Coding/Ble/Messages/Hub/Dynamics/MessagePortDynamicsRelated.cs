namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>A message about what a running port reports or does.</summary>
public abstract class MessagePortDynamicsRelated(uint hubID, KivoMessageType msgType, uint portID)
    : MessagePortRelated(hubID, msgType, portID)
{
    public sealed override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortDynamicsRelated(this, arg);

    public sealed override void visitWith<T>(MessagePortRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortDynamicsRelated(this, arg);

    public abstract void visitWith<T>(MessagePortDynamicsRelated_Visitor<T> visitor, T arg);
}
