namespace Pivra.Ble.Messages.Hub.Dynamics;

public sealed class MessagePortInputFormatSingle(
    uint hubID, uint portID, uint mode, uint deltaInterval, bool notificationEnabled)
    : MessagePortSingleFormat(
        hubID, KivoMessageType.PORT_INPUT_FORMAT_SINGLE, portID, mode, deltaInterval, notificationEnabled)
{
    public override void visitWith<T>(MessagePortDynamicsRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortInputFormatSingle(this, arg);
}
