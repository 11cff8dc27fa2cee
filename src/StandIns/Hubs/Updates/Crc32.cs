/*
 * Computes a CRC-32 bit by bit, lowest bit first, for FirmwareImage to store in an image and
 * compare on reading.
 */
namespace StandIns.Hubs.Updates;

internal static class Crc32
{
    private const uint Polynomial = 0xEDB88320;

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var crc = uint.MaxValue;
        foreach (var next in bytes)
        {
            crc ^= next;
            // The product is the polynomial if the lowest bit is 1, otherwise 0.
            for (var bit = 0; bit < 8; bit++)
                crc = crc >> 1 ^ (crc & 1) * Polynomial;
        }

        return ~crc;
    }
}
