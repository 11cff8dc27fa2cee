namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_MessagePortDynamicsRelated_Visitor<T> : MessagePortDynamicsRelated_Visitor<T>
{
    public virtual void handle_MessagePortInputFormatSetupSingle(MessagePortInputFormatSetupSingle message, T arg)
    {
    }

    public virtual void handle_MessagePortInputFormatSetupCombined(MessagePortInputFormatSetupCombined message, T arg)
    {
    }

    public virtual void handle_MessagePortValueCombined(MessagePortValueCombined message, T arg)
    {
    }

    public virtual void handle_MessagePortInputFormatSingle(MessagePortInputFormatSingle message, T arg)
    {
    }

    public virtual void handle_MessagePortInputFormatCombined(MessagePortInputFormatCombined message, T arg)
    {
    }

    public virtual void handle_MessagePortOutputCommand(MessagePortOutputCommand message, T arg)
    {
    }
}
