namespace Pivra.Ble.Messages.Hub;

/// <summary>Asks the hub to restart as its boot loader.</summary>
public sealed class MessageFirmwareBootMode(uint hubID, byte[] rawInputValues)
    : KivoMessage(hubID, KivoMessageType.FIRMWARE_BOOT_MODE)
{
    public readonly byte[] rawInputValues = rawInputValues;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(rawInputValues);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageFirmwareBootMode(this, arg);
}
