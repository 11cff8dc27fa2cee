using Pivra.Ble.Messages;

namespace KivoDeviceSDK;

/// <summary>The beginning of an image, in the order of its bytes.</summary>
/// <param name="OADImageWirelessTechnology">A bit for each standard; a clear one means that it is supported.</param>
/// <param name="OADImageInformation">Copy status, CRC status, image type and image number.</param>
/// <param name="OADImageSoftwareVersion">Two bytes for the stack and two for the application, a digit in each half.</param>
public sealed record OADImageHeader(
    byte[] OADImageIdentificationValue,
    uint OADImageCRC32,
    byte OADImageBIMVersion,
    byte OADImageHeaderVersion,
    ushort OADImageWirelessTechnology,
    byte[] OADImageInformation,
    uint OADImageValidation,
    uint OADImageLength,
    uint OADImageProgramEntryAddress,
    byte[] OADImageSoftwareVersion,
    uint OADImageEndAddress,
    ushort OADImageHeaderLength,
    ushort OADImageReservedLongField)
{
    public const int Size = 44;

    public static OADImageHeader Empty => Read(new ByteReader(new byte[Size]));

    internal static OADImageHeader Read(ByteReader reader) => new(
        reader.Read(8).ToArray(),
        reader.ReadUInt32(),
        reader.ReadByte(),
        reader.ReadByte(),
        reader.ReadUInt16(),
        reader.Read(4).ToArray(),
        reader.ReadUInt32(),
        reader.ReadUInt32(),
        reader.ReadUInt32(),
        reader.Read(4).ToArray(),
        reader.ReadUInt32(),
        reader.ReadUInt16(),
        reader.ReadUInt16());
}
