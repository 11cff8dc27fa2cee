using System.Buffers.Binary;

namespace Pivra.Ble.Messages;

/// <summary>Writes values one after the other into the bytes of a packet, little-endian.</summary>
public ref struct ByteWriter(Span<byte> bytes)
{
    private readonly Span<byte> bytes = bytes;

    public int Position { get; private set; }

    public void Write(byte value) => Next(1)[0] = value;

    public void Write(ushort value) => BinaryPrimitives.WriteUInt16LittleEndian(Next(sizeof(ushort)), value);

    public void Write(uint value) => BinaryPrimitives.WriteUInt32LittleEndian(Next(sizeof(uint)), value);

    public void Write(float value) => BinaryPrimitives.WriteSingleLittleEndian(Next(sizeof(float)), value);

    public void Write(ReadOnlySpan<byte> values) => values.CopyTo(Next(values.Length));

    private Span<byte> Next(int count)
    {
        var next = bytes.Slice(Position, count);
        Position += count;
        return next;
    }
}
