/*
 * Inserts a tEXt chunk with the keyword "Comment" right behind a PNG's header chunk and copies all
 * other bytes unchanged.
 */
using System.Buffers.Binary;
using System.Text;

namespace Tool.Art;

/// <summary>The line of text that viewers show among a PNG's properties.</summary>
internal static class PngComment
{
    /// <summary>The signature and the header chunk, which must come first.</summary>
    private const int HeadLength = 33;

    private const int KindLength = 4;
    private const uint Polynomial = 0xEDB88320;

    public static byte[] Add(byte[] png, string comment)
    {
        var chunk = Encoding.Latin1.GetBytes($"tEXtComment\0{comment}");
        // The length counts only the data, but the checksum covers the kind as well. For "Hi" the
        // chunk has 14 bytes and the length says 10.
        return [.. png[..HeadLength], .. BigEndian((uint)(chunk.Length - KindLength)), .. chunk, .. BigEndian(Checksum(chunk)), .. png[HeadLength..]];
    }

    private static byte[] BigEndian(uint number)
    {
        var bytes = new byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32BigEndian(bytes, number);
        return bytes;
    }

    private static uint Checksum(byte[] bytes)
    {
        var sum = uint.MaxValue;
        foreach (var next in bytes)
        {
            sum ^= next;
            // The lowest bit leaves first; multiplying by it applies the polynomial only when it
            // was 1.
            for (var bit = 0; bit < 8; bit++)
                sum = (sum >> 1) ^ ((sum & 1) * Polynomial);
        }

        return ~sum;
    }
}
