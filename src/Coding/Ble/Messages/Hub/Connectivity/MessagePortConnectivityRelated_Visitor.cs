namespace Pivra.Ble.Messages.Hub.Connectivity;

/// <summary>Receives what came to a port or left it.</summary>
public interface MessagePortConnectivityRelated_Visitor<T>
{
    void handle_MessageHubAttachedIODetached(MessageHubAttachedIODetached message, T arg);

    void handle_MessageHubAttachedIOAttached(MessageHubAttachedIOAttached message, T arg);

    void handle_MessageHubAttachedIOVirtualAttached(MessageHubAttachedIOVirtualAttached message, T arg);
}
