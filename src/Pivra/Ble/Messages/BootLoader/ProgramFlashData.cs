namespace Pivra.Ble.Messages.BootLoader;

/// <summary>A piece of the firmware and the address where it belongs.</summary>
public sealed class ProgramFlashData(uint address, byte[] payload)
    : DownstreamMessage(BootloaderMessageType.PROGRAM_FLASH)
{
    public readonly uint address = address;
    public readonly byte[] payload = payload;

    internal static ProgramFlashData parseFields(ref ByteReader reader)
    {
        reader.ReadByte(); // the length: the data ends where the packet ends
        return new ProgramFlashData(reader.ReadUInt32(), parseRest(ref reader));
    }

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)(totalLength - writer.Position));
        writer.Write(address);
        writer.Write(payload);
    }

    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_ProgramFlashData(this, arg);
}
