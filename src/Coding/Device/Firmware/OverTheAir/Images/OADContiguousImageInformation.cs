namespace KivoDeviceSDK;

/// <summary>What a contiguous segment begins with; the program follows.</summary>
public sealed record OADContiguousImageInformation(OADSegmentInformation SegmentInfo, uint OADStackEntryAddress)
{
    public const int Size = 12;
}
