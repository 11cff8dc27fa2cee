using System.Buffers.Binary;

namespace Pivra.Ble.Messages;

/// <summary>
/// Writes values one after the other into the bytes of a packet, little-endian.
/// Made without a packet, it only counts the bytes.
/// </summary>
public ref struct ByteWriter(Span<byte> packet)
{
    private readonly Span<byte> packet = packet;
    private readonly bool writes = true;

    public int Position { get; private set; }

    public void Write(byte value) => Write([value]);

    public void Write(ushort value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(ushort)];
        BinaryPrimitives.WriteUInt16LittleEndian(bytes, value);
        Write(bytes);
    }

    public void Write(uint value)
    {
        Span<byte> bytes = stackalloc byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32LittleEndian(bytes, value);
        Write(bytes);
    }

    public void Write(float value) => Write(BitConverter.SingleToUInt32Bits(value));

    public void Write(scoped ReadOnlySpan<byte> bytes)
    {
        if (writes)
            bytes.CopyTo(packet[Position..]);
        Position += bytes.Length;
    }
}
