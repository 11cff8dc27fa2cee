using Pivra.Ble.Messages;

namespace KivoDeviceSDK;

/// <summary>A segment of an image. Read as a kind for which it is too short, it ends in zeros.</summary>
/// <param name="ImgData">What follows the segment's information.</param>
public sealed record OADSection(OADImageHeader Header, OADSegmentInformation SegmentInfo, byte[] ImgData) : IOADSection
{
    public OADBoundaryInformation GetDataAsBoundaryInformation()
    {
        var data = Read(OADBoundaryInformation.Size);
        return new(SegmentInfo, data.ReadUInt32(), data.ReadUInt32(), data.ReadUInt32(), data.ReadUInt32());
    }

    public OADContiguousImageInformation GetDataAsContiguousImageInformation() =>
        new(SegmentInfo, Read(OADContiguousImageInformation.Size).ReadUInt32());

    public OADSecureFWInformation GetDataAsSecurityImageInformation()
    {
        var data = Read(OADSecureFWInformation.Size);
        return new(SegmentInfo, data.ReadByte(), data.ReadUInt32(), new(data.Read(8).ToArray(), data.Read(64).ToArray()));
    }

    private ByteReader Read(int segmentSize)
    {
        var data = ImgData;
        Array.Resize(ref data, segmentSize - OADSegmentInformation.Size);
        return new ByteReader(data);
    }
}
