namespace KivoDeviceSDK;

/// <summary>How far a download has come.</summary>
/// <param name="CurrentBlockSize">Bytes of the image in a block.</param>
/// <param name="CurrentBlock">What the hub has asked for last.</param>
/// <param name="LastBlockSent">What it asked for before; the largest number while it has asked for nothing.</param>
/// <param name="TotalBlocks">The whole ones only.</param>
/// <param name="CurrentBytesPerSecond">Stays 0: <see cref="OADTransferStats"/> measures the speed.</param>
/// <param name="StartDownloadTime">In days, as <see cref="DateTime.ToOADate"/> counts them.</param>
/// <param name="TotalDownloadTime">In days.</param>
public record struct OADClientProgressValues(
    uint CurrentBlockSize,
    uint CurrentBlock,
    uint LastBlockSent,
    uint CurrentByte,
    uint TotalBlocks,
    uint TotalBytes,
    float PercentProgress,
    float CurrentBytesPerSecond,
    double StartDownloadTime,
    double TotalDownloadTime);
