using System.Buffers.Binary;
using System.Text;

namespace Engine.Movies;

/// <summary>A box of an MP4 file: a length, four letters, and numbers or more boxes. Reading past its end raises an <see cref="InvalidDataException"/>.</summary>
internal readonly record struct Mp4Box(string Type, ReadOnlyMemory<byte> Body)
{
    /// <summary>The first box of that type in it.</summary>
    public Mp4Box this[string type] => Find(type) ?? throw new InvalidDataException($"The movie is broken: it has no '{type}' box.");

    public Mp4Box? Find(string type) => Children().Where(child => child.Type == type).Cast<Mp4Box?>().FirstOrDefault();

    /// <param name="from">How many bytes of its own stand before them.</param>
    public IEnumerable<Mp4Box> Children(int from = 0)
    {
        for (long at = from; at + 8 <= Body.Length;)
        {
            var (length, header) = Number(at) switch
            {
                0 => (Body.Length - at, 8),
                1 => (LongNumber(at + 8), 16),
                var plain => (plain, 8),
            };
            yield return new Mp4Box(Letters(at + 4), Slice(at + header, length - header));
            at += length;
        }
    }

    public byte Byte(long at) => Slice(at, 1).Span[0];

    public long Number(long at) => BinaryPrimitives.ReadUInt32BigEndian(Slice(at, 4).Span);

    public long LongNumber(long at) => BinaryPrimitives.ReadInt64BigEndian(Slice(at, 8).Span);

    public string Letters(long at) => Encoding.Latin1.GetString(Slice(at, 4).Span);

    public ReadOnlyMemory<byte> Slice(long at, long length) => at >= 0 && length >= 0 && length <= Body.Length - at
        ? Body.Slice((int)at, (int)length)
        : throw new InvalidDataException("The movie is broken, cut short, or no MP4 file.");
}
