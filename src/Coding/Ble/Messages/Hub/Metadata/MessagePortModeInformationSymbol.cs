namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>The unit of the SI values.</summary>
public sealed class MessagePortModeInformationSymbol(uint hubID, uint portID, uint mode, string symbol)
    : MessagePortModeInformationText(hubID, portID, mode, PortModeInformationType.SYMBOL, symbol)
{
    public string symbol => text;

    public override void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationSymbol(this, arg);
}
