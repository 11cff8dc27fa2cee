namespace KivoDeviceSDK;

public sealed record OADBoundaryInformation(
    OADSegmentInformation segmentInfo,
    uint OADBoundaryStackEntryAddress,
    uint OADBoundaryICALL_STACK0_ADDR,
    uint OADBoundaryRAM_START_ADDR,
    uint OADBoundaryRAM_END_ADDR)
{
    public const int Size = 24;
}
