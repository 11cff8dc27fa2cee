namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>Does nothing with any message: override the handlers that matter.</summary>
public abstract class Abstract_MessagePortInformation_Visitor<T> : MessagePortInformation_Visitor<T>
{
    public virtual void handle_MessagePortInformationModeInfo(MessagePortInformationModeInfo message, T arg)
    {
    }

    public virtual void handle_MessagePortInformationAllowedCombinations(
        MessagePortInformationAllowedCombinations message, T arg)
    {
    }
}
