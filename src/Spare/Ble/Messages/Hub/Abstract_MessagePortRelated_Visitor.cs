using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;

namespace Pivra.Ble.Messages.Hub;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_MessagePortRelated_Visitor<T> : MessagePortRelated_Visitor<T>
{
    public virtual void handle_MessagePortConnectivityRelated(MessagePortConnectivityRelated message, T arg)
    {
    }

    public virtual void handle_MessagePortMetadataRelated(MessagePortMetadataRelated message, T arg)
    {
    }

    public virtual void handle_MessagePortDynamicsRelated(MessagePortDynamicsRelated message, T arg)
    {
    }
}
