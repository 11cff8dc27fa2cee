namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>An answer about a mode of a port.</summary>
public abstract class MessagePortModeInformation(
    uint hubID, uint portID, uint mode, PortModeInformationType information)
    : MessagePortMetadataRelated(hubID, KivoMessageType.PORT_MODE_INFORMATION, portID)
{
    public readonly byte mode = (byte)mode;
    public readonly PortModeInformationType information = information;

    internal static MessagePortModeInformation parse(ref ByteReader reader, byte hubID, byte portID)
    {
        var mode = reader.ReadByte();
        var information = (PortModeInformationType)reader.ReadByte();
        return information switch
        {
            PortModeInformationType.NAME => new MessagePortModeInformationName(
                hubID, portID, mode, parseText(ref reader)),
            PortModeInformationType.RAW => new MessagePortModeInformationRaw(
                hubID, portID, mode, reader.ReadSingle(), reader.ReadSingle()),
            PortModeInformationType.PCT => new MessagePortModeInformationPct(
                hubID, portID, mode, reader.ReadSingle(), reader.ReadSingle()),
            PortModeInformationType.SI => new MessagePortModeInformationSI(
                hubID, portID, mode, reader.ReadSingle(), reader.ReadSingle()),
            PortModeInformationType.SYMBOL => new MessagePortModeInformationSymbol(
                hubID, portID, mode, parseText(ref reader)),
            PortModeInformationType.MAPPING => new MessagePortModeInformationMapping(
                hubID, portID, mode, reader.ReadByte(), reader.ReadByte()),
            PortModeInformationType.VALUE_FORMAT => new MessagePortModeInformationValueFormat(
                hubID,
                portID,
                mode,
                reader.ReadByte(),
                (ModeInformationValueFormatType)reader.ReadByte(),
                reader.ReadByte(),
                reader.ReadByte()),
            _ => throw InvalidValue(nameof(information), information),
        };
    }

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(mode);
        writer.Write((byte)information);
    }

    public sealed override void visitWith<T>(MessagePortMetadataRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformation(this, arg);

    public abstract void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg);

    /// <summary>Hubs fill up their texts with NULs.</summary>
    private static string parseText(ref ByteReader reader) =>
        trimNuls(__asciiCharset.GetString(reader.Read(reader.Remaining)));
}
