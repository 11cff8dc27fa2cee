namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>Receives the messages of a running port.</summary>
public interface MessagePortDynamicsRelated_Visitor<T>
{
    void handle_MessagePortInputFormatSetupSingle(MessagePortInputFormatSetupSingle message, T arg);

    void handle_MessagePortInputFormatSetupCombined(MessagePortInputFormatSetupCombined message, T arg);

    void handle_MessagePortValueCombined(MessagePortValueCombined message, T arg);

    void handle_MessagePortInputFormatSingle(MessagePortInputFormatSingle message, T arg);

    void handle_MessagePortInputFormatCombined(MessagePortInputFormatCombined message, T arg);

    void handle_MessagePortOutputCommand(MessagePortOutputCommand message, T arg);
}
