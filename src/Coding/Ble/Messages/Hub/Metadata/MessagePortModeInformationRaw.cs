namespace Pivra.Ble.Messages.Hub.Metadata;

public sealed class MessagePortModeInformationRaw(uint hubID, uint portID, uint mode, float minRaw, float maxRaw)
    : MessagePortModeInformationRange(hubID, portID, mode, PortModeInformationType.RAW, minRaw, maxRaw)
{
    public float minRaw => min;

    public float maxRaw => max;

    public override void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationRaw(this, arg);
}
