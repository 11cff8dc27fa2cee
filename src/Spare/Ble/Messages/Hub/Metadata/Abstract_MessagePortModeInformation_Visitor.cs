namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_MessagePortModeInformation_Visitor<T> : MessagePortModeInformation_Visitor<T>
{
    public virtual void handle_MessagePortModeInformationName(MessagePortModeInformationName message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformationRaw(MessagePortModeInformationRaw message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformationPct(MessagePortModeInformationPct message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformationSI(MessagePortModeInformationSI message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformationSymbol(MessagePortModeInformationSymbol message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformationMapping(MessagePortModeInformationMapping message, T arg)
    {
    }

    public virtual void handle_MessagePortModeInformationValueFormat(
        MessagePortModeInformationValueFormat message, T arg)
    {
    }
}
