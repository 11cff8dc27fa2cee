namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>An answer about a port.</summary>
public abstract class MessagePortInformation(uint hubID, uint portID, PortInformationType informationType)
    : MessagePortMetadataRelated(hubID, KivoMessageType.PORT_INFORMATION, portID)
{
    public readonly PortInformationType informationType = informationType;

    internal static MessagePortInformation parse(ref ByteReader reader, byte hubID, byte portID)
    {
        var informationType = (PortInformationType)reader.ReadByte();
        return informationType switch
        {
            PortInformationType.MODE_INFO => new MessagePortInformationModeInfo(
                hubID, portID, reader.ReadByte(), reader.ReadByte(), reader.ReadUInt16(), reader.ReadUInt16()),
            PortInformationType.ALLOWED_MODE_COMBINATIONS => new MessagePortInformationAllowedCombinations(
                hubID, portID, parseRest(ref reader)),
            _ => throw InvalidValue(nameof(informationType), informationType),
        };
    }

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)informationType);
    }

    public sealed override void visitWith<T>(MessagePortMetadataRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortInformation(this, arg);

    public abstract void visitWith<T>(MessagePortInformation_Visitor<T> visitor, T arg);
}
