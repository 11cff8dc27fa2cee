using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;

namespace Pivra.Ble.Messages.Hub;

/// <summary>
/// A message between the app and a hub: its length, the hub's id and the type, a byte each, then its fields.
/// Values of enumerations are taken as they come, named or not.
/// </summary>
public abstract class KivoMessage(uint hubID, KivoMessageType msgType) : WireMessage
{
    public readonly byte hubID = (byte)hubID;
    public readonly KivoMessageType msgType = msgType;

    /// <summary>Reads a packet that holds one message and nothing else.</summary>
    public static KivoMessage parse(ReadOnlySpan<byte> bytes) => parseWhole(bytes, parse);

    public static KivoMessage parse(ref ByteReader reader)
    {
        reader.ReadByte(); // the length: a message ends where its packet ends, whatever this byte says
        var hubID = reader.ReadByte();
        var msgType = (KivoMessageType)reader.ReadByte();

        return msgType switch
        {
            KivoMessageType.PROPERTY => new MessageHubProperty(
                hubID, (HubProperty)reader.ReadByte(), (HubPropertyOperation)reader.ReadByte(), parseRest(ref reader)),
            KivoMessageType.ACTION => new MessageHubAction(
                hubID, (HubAction)reader.ReadByte()),
            KivoMessageType.ALERT => new MessageHubAlert(
                hubID, (HubAlert)reader.ReadByte(), (HubAlertOperation)reader.ReadByte(), parseRest(ref reader)),
            KivoMessageType.ERROR => new MessageError(
                hubID, reader.ReadByte(), (ErrorType)reader.ReadByte(), parseRest(ref reader)),
            KivoMessageType.FIRMWARE_BOOT_MODE => new MessageFirmwareBootMode(
                hubID, parseRest(ref reader)),

            KivoMessageType.ATTACHED_IO => MessageHubAttachedIO.parse(
                ref reader, hubID, reader.ReadByte()),
            KivoMessageType.VIRTUAL_PORT_SETUP => MessageVirtualPortSetup.parse(
                ref reader, hubID),

            KivoMessageType.PORT_INFORMATION_REQUEST => new MessagePortInformationRequest(
                hubID, reader.ReadByte(), (PortInformationType)reader.ReadByte()),
            KivoMessageType.PORT_MODE_INFORMATION_REQUEST => new MessagePortModeInformationRequest(
                hubID, reader.ReadByte(), reader.ReadByte(), (PortModeInformationType)reader.ReadByte()),
            KivoMessageType.PORT_INFORMATION => MessagePortInformation.parse(
                ref reader, hubID, reader.ReadByte()),
            KivoMessageType.PORT_MODE_INFORMATION => MessagePortModeInformation.parse(
                ref reader, hubID, reader.ReadByte()),

            KivoMessageType.PORT_INPUT_FORMAT_SETUP_SINGLE => new MessagePortInputFormatSetupSingle(
                hubID, reader.ReadByte(), reader.ReadByte(), reader.ReadUInt32(), reader.ReadByte() != 0),
            KivoMessageType.PORT_INPUT_FORMAT_SETUP_COMBINED => new MessagePortInputFormatSetupCombined(
                hubID,
                reader.ReadByte(),
                (PortInputFormatSetupCombinedSubCommandTypeEnum)reader.ReadByte(),
                parseRest(ref reader)),
            KivoMessageType.PORT_VALUE_SINGLE => new MessagePortValueSingle(
                hubID, reader.ReadByte(), parseRest(ref reader)),
            KivoMessageType.PORT_VALUE_COMBINED => new MessagePortValueCombined(
                hubID, reader.ReadByte(), reader.ReadUInt16(), parseRest(ref reader)),
            KivoMessageType.PORT_INPUT_FORMAT_SINGLE => new MessagePortInputFormatSingle(
                hubID, reader.ReadByte(), reader.ReadByte(), reader.ReadUInt32(), reader.ReadByte() != 0),
            KivoMessageType.PORT_INPUT_FORMAT_COMBINED => new MessagePortInputFormatCombined(
                hubID, reader.ReadByte(), reader.ReadByte(), reader.ReadUInt16()),
            KivoMessageType.PORT_OUTPUT_COMMAND => new MessagePortOutputCommand(
                hubID,
                reader.ReadByte(),
                reader.ReadByte(),
                (PortOutputCommandSubCommandTypeEnum)reader.ReadByte(),
                parseRest(ref reader)),
            KivoMessageType.PORT_OUTPUT_COMMAND_FEEDBACK => new MessagePortOutputCommandFeedback(
                hubID, reader.ReadByte(), reader.ReadByte(), parseRest(ref reader)),

            _ => throw InvalidValue(nameof(msgType), msgType),
        };
    }

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        writer.Write((byte)(totalLength - writer.Position));
        writer.Write(hubID);
        writer.Write((byte)msgType);
    }

    public abstract void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg);
}
