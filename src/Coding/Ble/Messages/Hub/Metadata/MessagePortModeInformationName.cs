namespace Pivra.Ble.Messages.Hub.Metadata;

public sealed class MessagePortModeInformationName(uint hubID, uint portID, uint mode, string name)
    : MessagePortModeInformationText(hubID, portID, mode, PortModeInformationType.NAME, name)
{
    public string name => text;

    public override void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationName(this, arg);
}
