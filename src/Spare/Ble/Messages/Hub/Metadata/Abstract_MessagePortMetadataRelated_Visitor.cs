namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_MessagePortMetadataRelated_Visitor<T> : MessagePortMetadataRelated_Visitor<T>
{
    public virtual void handle_MessagePortInformationRequest(MessagePortInformationRequest message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformationRequest(MessagePortModeInformationRequest message, T arg)
    {
    }

    public virtual void handle_MessagePortInformation(MessagePortInformation message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformation(MessagePortModeInformation message, T arg)
    {
    }
}
