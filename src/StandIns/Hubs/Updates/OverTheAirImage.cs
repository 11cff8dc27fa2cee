using System.Buffers.Binary;

namespace StandIns.Hubs.Updates;

/// <summary>What the radio chip wants around an image: its own header, and one contiguous segment with the firmware in it.</summary>
internal static class OverTheAirImage
{
    private const int CrcAt = 8;
    private const int CheckedFrom = 12;
    private const int LengthAt = 24;
    private const int HeaderSize = 44;
    private const int SegmentLengthAt = HeaderSize + 4;
    private const int FirmwareAt = HeaderSize + 12;

    public static ReadOnlySpan<byte> Identification => "OAD IMG "u8;

    public static byte[] Wrap(byte[] firmware)
    {
        byte[] image =
        [
            .. Identification, 0, 0, 0, 0,
            3, 1, 0xFE, 0xFF, // the versions of the chip's starter and of the header; Bluetooth only
            0xFF, 3, 1, 0, // nothing to copy, CRC not yet checked, an application, the first image
            0xFF, 0xFF, 0xFF, 0xFF, .. new byte[16], HeaderSize, 0, 0xFF, 0xFF,
            1, 0xFE, 0xFF, 0xFF, .. new byte[8], // the segment: contiguous, Bluetooth only
            .. firmware,
        ];
        BinaryPrimitives.WriteInt32LittleEndian(image.AsSpan(LengthAt), image.Length);
        BinaryPrimitives.WriteInt32LittleEndian(image.AsSpan(SegmentLengthAt), image.Length - HeaderSize);
        BinaryPrimitives.WriteUInt32LittleEndian(image.AsSpan(CrcAt), Crc32.Of(image.AsSpan(CheckedFrom)));
        return image;
    }

    /// <returns>None when the image has come to harm.</returns>
    public static byte[]? Unwrap(byte[] image) =>
        image.Length >= FirmwareAt && Crc32.Of(image.AsSpan(CheckedFrom)) == BinaryPrimitives.ReadUInt32LittleEndian(image.AsSpan(CrcAt))
            ? image[FirmwareAt..]
            : null;
}
