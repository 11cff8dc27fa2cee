using System.Buffers.Binary;
using System.Text;

namespace StandIns.Hubs.Messages;

/// <summary>
/// Writes one message after another into the same buffer. A message begins with its length, the hub's number, which is
/// always 0, and its type; numbers go low byte first.
/// </summary>
internal sealed class MessageWriter(MessageWriter.Sender send)
{
    private readonly byte[] buffer = new byte[byte.MaxValue];
    private int length;

    public delegate void Sender(ReadOnlySpan<byte> message);

    public MessageWriter Begin(MessageType type)
    {
        length = 0;
        return Byte(0).Byte(0).Byte((int)type);
    }

    public void Send()
    {
        buffer[0] = (byte)length;
        send(buffer.AsSpan(0, length));
    }

    /// <param name="value">Its low eight bits are written.</param>
    public MessageWriter Byte(int value)
    {
        Take(1)[0] = (byte)value;
        return this;
    }

    public MessageWriter Bytes(ReadOnlySpan<byte> value)
    {
        value.CopyTo(Take(value.Length));
        return this;
    }

    public MessageWriter UInt16(int value)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(Take(2), (ushort)value);
        return this;
    }

    public MessageWriter UInt32(uint value)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(Take(4), value);
        return this;
    }

    public MessageWriter Single(float value)
    {
        BinaryPrimitives.WriteSingleLittleEndian(Take(4), value);
        return this;
    }

    public MessageWriter Text(string value) => Bytes(Encoding.UTF8.GetBytes(value));

    public MessageWriter Revision(Version value)
    {
        RevisionBytes.Write(value, Take(RevisionBytes.Length));
        return this;
    }

    private Span<byte> Take(int count)
    {
        length += count;
        return buffer.AsSpan(length - count, count);
    }
}
