/*
 * Gives each hub message handler an empty virtual body, so a subclass overrides only what it
 * needs. Whatever it leaves alone is dropped without a log entry or an exception. The argument is
 * passed along for the handler's use, as there is no return value.
 */
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;

namespace Pivra.Ble.Messages.Hub;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_KivoMessage_Visitor<T> : KivoMessage_Visitor<T>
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

    public virtual void handle_MessageHubProperty(MessageHubProperty message, T arg)
    {
    }

    public virtual void handle_MessageHubAction(MessageHubAction message, T arg)
    {
    }

    public virtual void handle_MessageHubAlert(MessageHubAlert message, T arg)
    {
    }

    public virtual void handle_MessageFirmwareBootMode(MessageFirmwareBootMode message, T arg)
    {
    }

    /// <summary>
    /// Errors are swallowed here like the rest, so a subclass that must notice them has to override
    /// this.
    /// </summary>
    public virtual void handle_MessageError(MessageError message, T arg)
    {
    }

    public virtual void handle_MessagePortValueSingle(MessagePortValueSingle message, T arg)
    {
    }

    /// <summary>
    /// Separate from the connect handler: a subclass that keeps track of virtual ports needs both.
    /// </summary>
    public virtual void handle_MessageVirtualPortSetupDisconnect(MessageVirtualPortSetupDisconnect message, T arg)
    {
    }

    public virtual void handle_MessageVirtualPortSetupConnect(MessageVirtualPortSetupConnect message, T arg)
    {
    }

    public virtual void handle_MessagePortOutputCommandFeedback(MessagePortOutputCommandFeedback message, T arg)
    {
    }
}
