using System.Text;
using Kivo.Logger;
using Pivra.Ble.Messages;
using static KivoDeviceSDK.OADDefines;

namespace KivoDeviceSDK;

/// <summary>An invalid image is read as far as it makes sense, and can be sent all the same: the hub has the last word.</summary>
internal sealed class OADImageReader : IOADImageReader
{
    public const int SmallestImageSize = OADImageHeader.Size + OADSegmentInformation.Size;

    private static readonly ILog Logger = LogManager.GetLogger<OADImageReader>();

    private readonly byte[] imgData;
    private readonly List<OADSection> sections = [];
    private OADImageHeader fileHeader = OADImageHeader.Empty;

    public OADImageReader(byte[] imgData)
    {
        this.imgData = imgData;
        if (!ValidateImage())
            Logger.Error("Invalid image");
    }

    public bool ValidateImage()
    {
        if (imgData.Length < SmallestImageSize)
            return false;

        fileHeader = OADImageHeader.Read(new ByteReader(imgData));
        sections.Clear();
        for (var position = OADImageHeader.Size; position < imgData.Length;)
        {
            if (ReadSegment(imgData.AsSpan(position)) is not { } length)
                return false;
            position += length;
        }

        if (Logger.IsDebugEnabled)
            LogContents();
        return true;
    }

    public OADImageHeader GetHeader() => fileHeader;

    public OADSection[] GetSections() => [.. sections];

    public OADSection? GetSection(int index) => sections.ElementAtOrDefault(index);

    public byte[] GetRAWData() => imgData;

    public string GetCircuitString() => Encoding.UTF8.GetString(fileHeader.OADImageIdentificationValue);

    /// <returns>None for a type that isn't known.</returns>
    private static string? WarningIfTooLong(byte type) => type switch
    {
        SEGMENT_TYPE_BOUNDARY_INFO => "The segment length field was longer than the actual data !",
        SEGMENT_TYPE_CONTIGUOUS_INFO => "Not contiguous image info, length too long !",
        SEGMENT_TYPE_SECURITY_INFO => "Security info out of bounds, length too long !",
        _ => null,
    };

    private static void WarnOfUnusualSize(OADSegmentInformation info)
    {
        if (info is { OADSegmentType: SEGMENT_TYPE_BOUNDARY_INFO, OADPayloadLength: not OADBoundaryInformation.Size })
            Logger.Warn("Boundary info segment not of right size");

        if (info is { OADSegmentType: SEGMENT_TYPE_CONTIGUOUS_INFO, OADPayloadLength: not OADContiguousImageInformation.Size })
        {
            Logger.Warn(
                $"Contiguous info segment not of right size. Payload length: {info.OADPayloadLength}"
                + $" sizeOf OADContiguousImageInformation: {OADContiguousImageInformation.Size}");
        }
    }

    /// <returns>How far on the next segment begins; none when this one makes the image invalid.</returns>
    private int? ReadSegment(ReadOnlySpan<byte> rest)
    {
        if (rest.Length < OADSegmentInformation.Size)
        {
            Logger.Error("Trying to get bytes of range");
            return null;
        }

        var info = OADSegmentInformation.Read(new ByteReader(rest));
        if (WarningIfTooLong(info.OADSegmentType) is not { } tooLong)
        {
            Logger.Warn($"Unknown OAD segment type ! Got {info.OADSegmentType} but expected value in range 0-2");
            return OADSegmentInformation.Size;
        }

        WarnOfUnusualSize(info);
        long length = info.OADPayloadLength;
        if (length > rest.Length || length < OADSegmentInformation.Size)
        {
            Logger.Warn(length > rest.Length ? tooLong : "The segment is shorter than its own information !");
            return null;
        }

        sections.Add(new OADSection(fileHeader, info, rest[OADSegmentInformation.Size..(int)length].ToArray()));
        return (int)length;
    }

    private void LogContents()
    {
        Logger.Debug(OADImageTexts.Describe(fileHeader));
        Logger.Debug($"Total Sections in file : {sections.Count}");
        foreach (var (index, section) in sections.Index())
            Logger.Debug($"Section {index}\n{OADImageTexts.Describe(section)}");
    }
}
