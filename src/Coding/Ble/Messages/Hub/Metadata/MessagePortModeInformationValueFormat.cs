namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>How many values a reading of the mode holds, of which type, and how to show them.</summary>
public sealed class MessagePortModeInformationValueFormat(
    uint hubID,
    uint portID,
    uint mode,
    uint valueFormatCount,
    ModeInformationValueFormatType valueFormatType,
    uint valueFormatFigures,
    uint valueFormatDecimals)
    : MessagePortModeInformation(hubID, portID, mode, PortModeInformationType.VALUE_FORMAT)
{
    public readonly byte valueFormatCount = (byte)valueFormatCount;
    public readonly ModeInformationValueFormatType valueFormatType = valueFormatType;
    public readonly byte valueFormatFigures = (byte)valueFormatFigures;
    public readonly byte valueFormatDecimals = (byte)valueFormatDecimals;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(valueFormatCount);
        writer.Write((byte)valueFormatType);
        writer.Write(valueFormatFigures);
        writer.Write(valueFormatDecimals);
    }

    public override void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationValueFormat(this, arg);
}
