namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>A text in ASCII, which fills the rest of its message.</summary>
public abstract class MessagePortModeInformationText(
    uint hubID, uint portID, uint mode, PortModeInformationType information, string text)
    : MessagePortModeInformation(hubID, portID, mode, information)
{
    protected readonly string text = text;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(__asciiCharset.GetBytes(text));
    }
}
