using System.Text;
using KivoDeviceSDK;

namespace Pivra.Ble.Messages;

/// <summary>
/// What the protocols of the hub and of its boot loader share: one message fills one packet.
/// Bytes that are no message raise an <see cref="ArgumentException"/> that names the bad field, an
/// <see cref="EndOfStreamException"/> where they stop too early, or a <see cref="FormatException"/> for a revision
/// that isn't decimal.
/// </summary>
public abstract class WireMessage
{
    public static readonly Encoding __asciiCharset = Encoding.ASCII;
    public static readonly Encoding __utf8Charset = Encoding.UTF8;

    protected delegate T Parser<out T>(ref ByteReader reader);

    public int totalLengthInBytes() => totalLengthInBytes(0);

    public int totalLengthInBytes(int totalLengthOfRemainder)
    {
        var counter = new ByteWriter();
        unparse(ref counter, 0);
        return totalLengthOfRemainder + counter.Position;
    }

    public byte[] unparse()
    {
        var bytes = new byte[totalLengthInBytes()];
        var writer = new ByteWriter(bytes);
        unparse(ref writer, bytes.Length);
        return bytes;
    }

    /// <summary>Writes the fields of the base classes, then this class's own.</summary>
    public abstract void unparse(ref ByteWriter writer, int totalLength);

    public static int RemainingBytesInBuffer(in ByteReader reader) => reader.Remaining;

    public static byte[] parseRest(ref ByteReader reader) => reader.Read(reader.Remaining).ToArray();

    /// <summary>The next bytes, fewer when the packet ends first.</summary>
    public static ReadOnlySpan<byte> parseByteString(ref ByteReader reader, int len) =>
        reader.Read(Math.Min(len, reader.Remaining));

    public static string trimNuls(string s) => s.IndexOf('\0') is var end and >= 0 ? s[..end] : s;

    protected static KivoRevision parseRevision(ref ByteReader reader) =>
        KivoRevision.parse(parseByteString(ref reader, 4));

    protected static T parseWhole<T>(ReadOnlySpan<byte> bytes, Parser<T> parse)
    {
        var reader = new ByteReader(bytes);
        var message = parse(ref reader);
        var extra = RemainingBytesInBuffer(reader);
        return extra == 0 ? message : throw new ArgumentException($"Extra bytes after message: {extra}");
    }

    protected static ArgumentException InvalidValue(string field, object value) =>
        new($"Invalid value of {field}: {value}");
}
