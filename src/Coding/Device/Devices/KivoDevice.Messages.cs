using System.Diagnostics;
using Pivra.Ble;
using Pivra.Ble.Messages;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;

namespace KivoDeviceSDK;

public sealed partial class KivoDevice : KivoMessage_Visitor<object?>
{
    public override event Action<IKivoDevice, MessageErrorType, string, MessageType>? OnDidExperienceError;

    /// <summary>Notes a message that a hub has no reason to send.</summary>
    public void ProtocolError(KivoMessage message) => ProtocolErrorS(message);

    /// <inheritdoc cref="ProtocolError"/>
    public static void ProtocolErrorS(KivoMessage message) =>
        Logger.Error($"Protocol error: Received message of type {message.GetType().Name}");

    protected override void ReceivedPacket(byte[] data)
    {
        if (ConnectionState != DeviceConnectionState.Connected)
            Logger.Warn($" Got packet while in state {ConnectionState}");

        try
        {
            KivoMessage.parse(data).visitWith(this, null);
        }
        catch (Exception error) when (IsOfListener(error))
        {
            Logger.Error($"A listener to the hub failed: {error.Message}", error);
        }
        catch (Exception error)
        {
            if (OADClient != null)
                Logger.Warn("Let Vexa protocol attempt to handle this message first");
            else
                Logger.Error($"Invalid message from device: {error.Message}; message: {BitConverter.ToString(data)}");
        }
    }

    void KivoMessage_Visitor<object?>.handle_MessagePortConnectivityRelated(
        MessagePortConnectivityRelated message, object? arg) => interrogationState?.HandleMessage(message);

    void KivoMessage_Visitor<object?>.handle_MessagePortMetadataRelated(
        MessagePortMetadataRelated message, object? arg) => interrogationState?.HandleMessage(message);

    void KivoMessage_Visitor<object?>.handle_MessagePortDynamicsRelated(
        MessagePortDynamicsRelated message, object? arg) => FindReceiver(message, message.portID)?.HandleMessage(message);

    void KivoMessage_Visitor<object?>.handle_MessageFirmwareBootMode(MessageFirmwareBootMode message, object? arg) =>
        ProtocolError(message);

    void KivoMessage_Visitor<object?>.handle_MessageVirtualPortSetupDisconnect(
        MessageVirtualPortSetupDisconnect message, object? arg) => ProtocolError(message);

    void KivoMessage_Visitor<object?>.handle_MessageVirtualPortSetupConnect(
        MessageVirtualPortSetupConnect message, object? arg) => ProtocolError(message);

    void KivoMessage_Visitor<object?>.handle_MessageError(MessageError message, object? arg)
    {
        var type = (MessageType)message.commandID;
        var errorType = (MessageErrorType)message.errorType;
        var text = $"Received error message: Type: 0x{type:X} HubID: {message.hubID:X} ErrorType: {errorType} "
            + $"Payload: {BitConverter.ToString(message.payload)}";
        Logger.Warn(text);
        if (type == MessageType.JovMessageTypePortOutputCommand && errorType != MessageErrorType.JovMessageErrorTypeACK)
            RefuseOldestCommand();
        OnDidExperienceError?.Invoke(this, errorType, text, type);
    }

    /// <summary>The values of several ports may follow each other, each port's id before its value.</summary>
    void KivoMessage_Visitor<object?>.handle_MessagePortValueSingle(MessagePortValueSingle message, object? arg)
    {
        var reader = new ByteReader(message.rawInputValue);
        for (int? nextPort = message.portID; reader.Remaining > 0; nextPort = null)
        {
            var port = nextPort ?? reader.ReadByte();
            if (FindKivoService(port)?.DidUpdateValueData(ref reader) == true)
                continue;

            Logger.Warn($"Service not found on port {port}. Cannot parse the rest of PortValueSingle message.");
            return;
        }
    }

    void KivoMessage_Visitor<object?>.handle_MessagePortOutputCommandFeedback(
        MessagePortOutputCommandFeedback message, object? arg) =>
        PassOnFeedback(message, [message.portID, message.feedback, .. message.optionalFeedback]);

    /// <summary>Whether the message was fine, and somebody failed who was told of it: the way to the fault leads out of the device layer.</summary>
    private static bool IsOfListener(Exception error) => new StackTrace(error).GetFrames().Any(static frame =>
        frame.GetMethod()?.DeclaringType is { Namespace: { } place } type
        && place != typeof(KivoDevice).Namespace
        && !place.StartsWith(typeof(IBleDevice).Namespace!, StringComparison.Ordinal)
        && !type.Assembly.FullName!.StartsWith("System.", StringComparison.Ordinal));

    /// <summary>The hub doesn't say on which port. It answers in the order in which it was asked, so it means the oldest without an answer.</summary>
    private void RefuseOldestCommand() =>
        services.Where(service => service.OldestUnansweredCommand != null).MinBy(service => service.OldestUnansweredCommand)?.DidRefuseCommand();

    /// <summary>A report that makes no sense still fails, but doesn't keep those of the other ports from them.</summary>
    private void PassOnFeedback(MessagePortOutputCommandFeedback message, ReadOnlySpan<byte> reports)
    {
        if (reports is not [var port, var feedback, .. var others])
            return;

        try
        {
            FindReceiver(message, port)?.DidReceiveFeedback(feedback);
        }
        finally
        {
            PassOnFeedback(message, others);
        }
    }

    private KivoService? FindReceiver(KivoMessage message, int portID)
    {
        var service = FindKivoService(portID);
        if (service == null)
            Logger.Warn($"Received {message.GetType().Name} from unknown service on port {portID}");
        return service;
    }
}
