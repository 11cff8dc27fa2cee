namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>Receives the questions about ports and their modes, and the answers by their kind.</summary>
public interface MessagePortMetadataRelated_Visitor<T>
{
    void handle_MessagePortInformationRequest(MessagePortInformationRequest message, T arg);

    void handle_MessagePortModeInformationRequest(MessagePortModeInformationRequest message, T arg);

    void handle_MessagePortInformation(MessagePortInformation message, T arg);

    void handle_MessagePortModeInformation(MessagePortModeInformation message, T arg);
}
