using System.Buffers.Binary;

namespace Pivra.Ble.Messages;

/// <summary>
/// Reads the little-endian values of a packet one after the other.
/// Reading past its end raises an <see cref="EndOfStreamException"/>.
/// </summary>
public ref struct ByteReader(ReadOnlySpan<byte> bytes)
{
    private ReadOnlySpan<byte> rest = bytes;

    public readonly int Remaining => rest.Length;

    public byte ReadByte() => Read(1)[0];

    public ushort ReadUInt16() => BinaryPrimitives.ReadUInt16LittleEndian(Read(sizeof(ushort)));

    public uint ReadUInt32() => BinaryPrimitives.ReadUInt32LittleEndian(Read(sizeof(uint)));

    public float ReadSingle() => BinaryPrimitives.ReadSingleLittleEndian(Read(sizeof(float)));

    public ReadOnlySpan<byte> Read(int count)
    {
        if (count > rest.Length)
            throw new EndOfStreamException($"The packet ends too early: wanted bytes: {count}, left: {rest.Length}");

        var bytes = rest[..count];
        rest = rest[count..];
        return bytes;
    }
}
