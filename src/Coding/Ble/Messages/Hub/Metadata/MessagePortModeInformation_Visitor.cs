namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>Receives the answers about a mode of a port.</summary>
public interface MessagePortModeInformation_Visitor<T>
{
    void handle_MessagePortModeInformationName(MessagePortModeInformationName message, T arg);

    void handle_MessagePortModeInformationRaw(MessagePortModeInformationRaw message, T arg);

    void handle_MessagePortModeInformationPct(MessagePortModeInformationPct message, T arg);

    void handle_MessagePortModeInformationSI(MessagePortModeInformationSI message, T arg);

    void handle_MessagePortModeInformationSymbol(MessagePortModeInformationSymbol message, T arg);

    void handle_MessagePortModeInformationMapping(MessagePortModeInformationMapping message, T arg);

    void handle_MessagePortModeInformationValueFormat(MessagePortModeInformationValueFormat message, T arg);
}
