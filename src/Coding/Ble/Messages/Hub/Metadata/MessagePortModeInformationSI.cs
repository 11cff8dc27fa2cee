namespace Pivra.Ble.Messages.Hub.Metadata;

public sealed class MessagePortModeInformationSI(uint hubID, uint portID, uint mode, float minSI, float maxSI)
    : MessagePortModeInformationRange(hubID, portID, mode, PortModeInformationType.SI, minSI, maxSI)
{
    public float minSI => min;

    public float maxSI => max;

    public override void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationSI(this, arg);
}
