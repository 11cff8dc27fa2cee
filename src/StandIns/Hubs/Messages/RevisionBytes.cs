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

    private static int ToDecimalDigits(int number) =>
        int.Parse(number.ToString(CultureInfo.InvariantCulture), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture);
}
