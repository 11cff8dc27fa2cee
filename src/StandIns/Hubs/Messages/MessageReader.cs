/*
 * Hands out a message's bytes piece by piece, low byte first for numbers, and turns a message that
 * ends too early into a BadMessageException.
 */
using System.Buffers.Binary;
using System.Text;

namespace StandIns.Hubs.Messages;

/// <summary>Reads a message of the app from front to end.</summary>
internal ref struct MessageReader(ReadOnlySpan<byte> message)
{
    private ReadOnlySpan<byte> rest = message;

    public readonly ReadOnlySpan<byte> Rest => rest;

    public byte Byte() => Take(1)[0];

    public sbyte SByte() => (sbyte)Byte();

    public ushort UInt16() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));

    public int Int32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    /// <summary>
    /// Decodes everything that is left but doesn't consume it.
    /// </summary>
    public readonly string Text() => Encoding.UTF8.GetString(rest);

    private ReadOnlySpan<byte> Take(int count)
    {
        // Checked before slicing, so that a short message becomes an error reply instead of an
        // ArgumentOutOfRangeException.
        if (count > rest.Length)
            throw new BadMessageException();
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }
}
