using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;

namespace Pivra.Ble.Messages.Hub;

/// <summary>Receives any message that <see cref="MessagePortRelated"/> covers, by its group.</summary>
public interface MessagePortRelated_Visitor<T>
{
    void handle_MessagePortConnectivityRelated(MessagePortConnectivityRelated message, T arg);

    void handle_MessagePortMetadataRelated(MessagePortMetadataRelated message, T arg);

    void handle_MessagePortDynamicsRelated(MessagePortDynamicsRelated message, T arg);
}
