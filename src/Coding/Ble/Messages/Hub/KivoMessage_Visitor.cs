using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;

namespace Pivra.Ble.Messages.Hub;

/// <summary>Receives any message of the hub: those about ports by their group, the others by their class.</summary>
public interface KivoMessage_Visitor<T>
{
    void handle_MessagePortConnectivityRelated(MessagePortConnectivityRelated message, T arg);

    void handle_MessagePortMetadataRelated(MessagePortMetadataRelated message, T arg);

    void handle_MessagePortDynamicsRelated(MessagePortDynamicsRelated message, T arg);

    void handle_MessageHubProperty(MessageHubProperty message, T arg);

    void handle_MessageHubAction(MessageHubAction message, T arg);

    void handle_MessageHubAlert(MessageHubAlert message, T arg);

    void handle_MessageFirmwareBootMode(MessageFirmwareBootMode message, T arg);

    void handle_MessageError(MessageError message, T arg);

    void handle_MessagePortValueSingle(MessagePortValueSingle message, T arg);

    void handle_MessageVirtualPortSetupDisconnect(MessageVirtualPortSetupDisconnect message, T arg);

    void handle_MessageVirtualPortSetupConnect(MessageVirtualPortSetupConnect message, T arg);

    void handle_MessagePortOutputCommandFeedback(MessagePortOutputCommandFeedback message, T arg);
}
