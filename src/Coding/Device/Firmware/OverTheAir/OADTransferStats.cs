using Kivo.Logger;

namespace KivoDeviceSDK;

/// <summary>Measures a download for the log: how fast the blocks go, and how often the hub asks for one again.</summary>
public sealed class OADTransferStats(Clock clock) : IFormattable
{
    private const float ChangeWorthTelling = 0.1f;

    private static readonly ILog Logger = LogManager.GetLogger<OADTransferStats>();

    private readonly List<BlockSentEntry> blockSentEntries = [];
    private readonly List<RepeatRequestEntry> repeatRequestBlockEntries = [];

    /// <summary>Here each entry has the time since the one before.</summary>
    private readonly Queue<BlockSentEntry> blockSentWindowEntries = new();
    private readonly Queue<uint> repeatRequestBlockWindowEntries = new();

    private StatsMode currentStatsMode;
    private int byteRateWindowSize = 2;
    private int repeatRateWindowSize = 5;
    private bool isInSession;
    private double firstBlockAt;
    private long dataSentBytes;
    private long dataResentBytes;
    private int blocksSentCount;
    private int repeatCount;
    private long lastEntryTimeStampMs;
    private long lastRepeatEntryTimestampMs;
    private float lastCurrentTransferRateBytePerMs;
    private float lastResendRatePerBlockSent;

    /// <summary>Both are raised when their rate has changed by more than a tenth.</summary>
    public event Action<float>? OnBytePerMsRateUpdated;

    public event Action<float>? OnResendsPerBlockSent;

    public enum StatsMode
    {
        FullCapture = 0,
        WindowCaptureOnly = 1,
    }

    private long ElapsedMs => blocksSentCount == 0 ? 0 : (long)Math.Round((clock.RealTime - firstBlockAt) * 1000);

    private float OverallTransferRate => lastEntryTimeStampMs < 1 ? 0 : (float)(dataSentBytes - dataResentBytes) / lastEntryTimeStampMs;

    private float OverallRepeatRate => blocksSentCount == 0 ? 0 : (float)repeatCount / blocksSentCount;

    private string ByteRateTable => Table(blockSentEntries.Select(entry => $"{entry.blockNumber} {entry.blockSizeBytes} {entry.elapsedMs}"));

    private string RepeatRateTable => Table(repeatRequestBlockEntries.Select(entry => $"{entry.blockNumber} {entry.elapsedMs}"));

    /// <param name="byteRateWindow">Over how many blocks the speed is measured.</param>
    /// <param name="repeatRateWindow">Over how many the repeats are.</param>
    public void StartSession(uint blockSize, uint dataSizeBytes, int byteRateWindow, int repeatRateWindow, StatsMode mode)
    {
        isInSession = true;
        currentStatsMode = mode;
        byteRateWindowSize = Math.Max(byteRateWindow, 2);
        repeatRateWindowSize = repeatRateWindow >= 2 ? repeatRateWindow : 5;
        dataSentBytes = dataResentBytes = lastEntryTimeStampMs = lastRepeatEntryTimestampMs = 0;
        blocksSentCount = repeatCount = 0;
        lastCurrentTransferRateBytePerMs = 0;
        lastResendRatePerBlockSent = -1;
        blockSentEntries.Clear();
        blockSentWindowEntries.Clear();
        repeatRequestBlockEntries.Clear();
        repeatRequestBlockWindowEntries.Clear();
        Logger.Debug($"Measuring the transfer of {dataSizeBytes} bytes in blocks of {blockSize}");
    }

    public void SentBlock(uint blockNumber, uint size)
    {
        if (blocksSentCount == 0)
            firstBlockAt = clock.RealTime;

        var now = ElapsedMs;
        blockSentWindowEntries.Enqueue(new BlockSentEntry(now - lastEntryTimeStampMs, size, blockNumber));
        if (blockSentWindowEntries.Count > byteRateWindowSize)
            blockSentWindowEntries.Dequeue();
        if (currentStatsMode == StatsMode.FullCapture)
            blockSentEntries.Add(new BlockSentEntry(now, size, blockNumber));

        lastEntryTimeStampMs = now;
        dataSentBytes += size;
        if (++blocksSentCount % byteRateWindowSize == 0)
            UpdateTransferRate();
        UpdateResendRate();
    }

    public void RepeatRequest(uint blockNumber, uint size)
    {
        var now = ElapsedMs;
        if (currentStatsMode == StatsMode.FullCapture)
            repeatRequestBlockEntries.Add(new RepeatRequestEntry(now, blockNumber));
        repeatRequestBlockWindowEntries.Enqueue(blockNumber);
        while (repeatRequestBlockWindowEntries.TryPeek(out var oldest) && oldest <= blocksSentCount - repeatRateWindowSize)
            repeatRequestBlockWindowEntries.Dequeue();

        Logger.Debug(
            $"*DRAT* bn={blockNumber} bs={blocksSentCount} rpWinCnt={repeatRequestBlockWindowEntries.Count} "
            + $"entryDt={now - lastRepeatEntryTimestampMs:F0}");
        lastRepeatEntryTimestampMs = now;
        dataResentBytes += size;
        repeatCount++;
    }

    /// <summary>A full capture goes into the log, however little is logged otherwise.</summary>
    public void EndSession()
    {
        var hasTables = isInSession && currentStatsMode == StatsMode.FullCapture;
        isInSession = false;
        if (!hasTables)
            return;

        var rootLevel = LogManager.RootLevel;
        LogManager.RootLevel = LogLevel.DEBUG;
        Logger.Debug($"***OAD Transfer Stats Summary*** \n{this:SUMMARY}");
        Logger.Debug($"***OAD Transfer Stats Tables*** \n{this:ALL}");
        LogManager.RootLevel = rootLevel;
    }

    public string ToString(string? format, IFormatProvider? formatProvider) => format?.ToLowerInvariant() switch
    {
        "all" => $"**ByteRateTable**\n{ByteRateTable}\n**RepeatRateTable**\n{RepeatRateTable}",
        "byteratetable" => ByteRateTable,
        "repeatratetable" => RepeatRateTable,
        "summary" => string.Create(formatProvider, $"Bytes Per Ms: {OverallTransferRate}\n repeat per block sent: {OverallRepeatRate}\n"),
        _ => ToString()!,
    };

    private static bool HasChanged(float rate, float last) => Math.Abs(rate - last) > ChangeWorthTelling * last;

    private string Table(IEnumerable<string> rows) => currentStatsMode == StatsMode.FullCapture
        ? string.Concat(rows.Select(row => row + "\n"))
        : "StatsMode was not fullcapture - no data";

    private void UpdateTransferRate()
    {
        var milliseconds = blockSentWindowEntries.Sum(entry => entry.elapsedMs);
        var rate = milliseconds == 0 ? 0 : (float)blockSentWindowEntries.Sum(entry => entry.blockSizeBytes) / milliseconds;
        if (HasChanged(rate, lastCurrentTransferRateBytePerMs))
            OnBytePerMsRateUpdated?.Invoke(rate);
        lastCurrentTransferRateBytePerMs = rate;
    }

    private void UpdateResendRate()
    {
        var repeats = repeatRequestBlockWindowEntries.Count;
        var rate = (float)repeats / Math.Min(blocksSentCount, repeatRateWindowSize);
        if (OnResendsPerBlockSent != null && HasChanged(rate, lastResendRatePerBlockSent))
        {
            Logger.Debug($"*DRAT* rate={rate} bs={blocksSentCount} rpWinCnt={repeats} diff={Math.Abs(rate - lastResendRatePerBlockSent):F2}");
            OnResendsPerBlockSent(rate);
        }

        lastResendRatePerBlockSent = rate;
    }

    private readonly record struct BlockSentEntry(long elapsedMs, uint blockSizeBytes, uint blockNumber);

    private readonly record struct RepeatRequestEntry(long elapsedMs, uint blockNumber);
}
