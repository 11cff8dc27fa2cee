namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>Receives the answers about a port.</summary>
public interface MessagePortInformation_Visitor<T>
{
    void handle_MessagePortInformationModeInfo(MessagePortInformationModeInfo message, T arg);

    void handle_MessagePortInformationAllowedCombinations(MessagePortInformationAllowedCombinations message, T arg);
}
