namespace Pivra.Ble.Messages.Hub.Connectivity;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_MessagePortConnectivityRelated_Visitor<T> : MessagePortConnectivityRelated_Visitor<T>
{
    public virtual void handle_MessageHubAttachedIODetached(MessageHubAttachedIODetached message, T arg)
    {
    }

    public virtual void handle_MessageHubAttachedIOAttached(MessageHubAttachedIOAttached message, T arg)
    {
    }

    public virtual void handle_MessageHubAttachedIOVirtualAttached(MessageHubAttachedIOVirtualAttached message, T arg)
    {
    }
}
