namespace Pivra.Ble.Messages.BootLoader;

/// <summary>What has arrived so far.</summary>
public sealed class ProgramFlashDone(uint checkSum, uint byteCount)
    : UpstreamMessage(BootloaderMessageType.PROGRAM_FLASH)
{
    public readonly byte checkSum = (byte)checkSum;
    public readonly uint byteCount = byteCount;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(checkSum);
        writer.Write(byteCount);
    }

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_ProgramFlashDone(this, arg);
}
