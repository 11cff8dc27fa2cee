using System.Buffers.Binary;
using System.Globalization;

namespace StandIns.Hubs.Messages;

/// <summary>
/// Four bytes: the last part of the version as four decimal digits of four bits each, low byte first; the third as two
/// such digits; then the first and the second in one byte.
/// </summary>
internal static class RevisionBytes
{
    public const int Length = 4;

    public static void Write(Version version, Span<byte> target)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(target, (ushort)ToDecimalDigits(version.Revision));
        target[2] = (byte)ToDecimalDigits(version.Build);
        target[3] = (byte)(version.Major << 4 | version.Minor);
    }

    public static Version Read(ReadOnlySpan<byte> source) => new(
        source[3] >> 4, source[3] & 0x0F, FromDecimalDigits(source[2]), FromDecimalDigits(BinaryPrimitives.ReadUInt16LittleEndian(source)));

    private static int FromDecimalDigits(int digits) => digits == 0 ? 0 : FromDecimalDigits(digits >> 4) * 10 + (digits & 0x0F);

    private static int ToDecimalDigits(int number) =>
        int.Parse(number.ToString(CultureInfo.InvariantCulture), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
