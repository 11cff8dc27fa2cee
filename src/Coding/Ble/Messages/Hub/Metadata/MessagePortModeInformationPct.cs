namespace Pivra.Ble.Messages.Hub.Metadata;

public sealed class MessagePortModeInformationPct(uint hubID, uint portID, uint mode, float minPct, float maxPct)
    : MessagePortModeInformationRange(hubID, portID, mode, PortModeInformationType.PCT, minPct, maxPct)
{
    public float minPct => min;

    public float maxPct => max;

    public override void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationPct(this, arg);
}
