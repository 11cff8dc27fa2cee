using Kivo.Logger;
using Pivra.Ble;
using Pivra.Ble.Messages;
using static KivoDeviceSDK.OADDefines;

namespace KivoDeviceSDK;

/// <summary>
/// Speaks the over-the-air download with one hub: asks for its chip and its block size, introduces the image, hands over
/// each block when the hub asks for it, and has it enable the image. It never tries anything twice by itself.
/// </summary>
internal sealed partial class OADClient : IOADClient
{
    private const uint NoBlock = uint.MaxValue;
    private const int BlockNumberSize = sizeof(uint);
    private const int IdentificationSize = 22;

    private static readonly ILog Logger = LogManager.GetLogger<OADClient>();

    private readonly IBleDevice bleDevice;
    private readonly Clock clock;
    private OADClientProgressValues progress;
    private IOADImageReader? imgData;
    private OADClientState state = OADClientState.Initializing;

    public OADClient(IBleDevice bleDevice, Clock clock)
    {
        this.bleDevice = bleDevice;
        this.clock = clock;
        TransferStats = new OADTransferStats(clock);
        bleDevice.ConnectionStateChanged += HandleConnectionState;
        bleDevice.PacketReceived += HandlePacket;
    }

    public event Action<IOADClient, OADClientProgressValues>? OnProgressUpdated;

    public event Action<IOADClient, OADClientState>? OnProcessStateChanged;

    public OADTransferStats TransferStats { get; }

    public uint OADDeviceID { get; private set; }

    public void HandleInterrogationCompleted() => state = OADClientState.Ready;

    public void StartOAD(IOADImageReader image)
    {
        if (state != OADClientState.Ready)
            Logger.Error("Device is not ready");

        imgData = image ?? throw new NullReferenceException("ITOADImageReader argument to StartOAD cannot be null");
        progress = new OADClientProgressValues
        {
            TotalBytes = (uint)image.GetRAWData().Length,
            StartDownloadTime = clock.Now.ToOADate(),
            LastBlockSent = NoBlock,
        };
        Write(OAD_CONTROL_CHARACTERISTIC, [TOAD_CONTROL_CMD_GET_DEVICE_TYPE_CMD]);
        state = OADClientState.GetDeviceTypeCommandSent;
        Logger.Debug($"SendGetDeviceTypeCommand: OADClient: OAD Control TX: {TOAD_CONTROL_CMD_GET_DEVICE_TYPE_CMD:X2}");
    }

    public void StopOAD() => imgData = null;

    public void Dispose()
    {
        bleDevice.ConnectionStateChanged -= HandleConnectionState;
        bleDevice.PacketReceived -= HandlePacket;
    }

    private void AskForBlockSize()
    {
        WriteControl(TOAD_CONTROL_CMD_GET_BLOCK_SIZE, LogLevel.DEBUG);
        Report(OADClientState.BlockSizeRequestSent);
    }

    private void SendIdentification()
    {
        if (imgData?.GetHeader() is not { } header)
        {
            Logger.Error("Cannot send OAD image header, image data is NULL!");
            return;
        }

        var packet = new byte[IdentificationSize];
        var writer = new ByteWriter(packet);
        writer.Write(header.OADImageIdentificationValue);
        writer.Write(header.OADImageBIMVersion);
        writer.Write(header.OADImageHeaderVersion);
        writer.Write(header.OADImageInformation);
        writer.Write(header.OADImageLength);
        writer.Write(header.OADImageSoftwareVersion);
        Write(OAD_IMAGE_NOTIFY_CHARACTERISTIC, packet);
        Logger.Verbose($"OADClient: OAD Image Identify TX: {OADTexts.Hex(packet)}");
        Report(OADClientState.HeaderSent);
    }

    private void StartTransfer()
    {
        WriteControl(TOAD_CONTROL_CMD_START_OAD_PROCESS);
        progress.LastBlockSent = NoBlock;
        TransferStats.StartSession(
            progress.CurrentBlockSize, progress.TotalBytes, byteRateWindow: 10, repeatRateWindow: 1000, OADTransferStats.StatsMode.FullCapture);
        Report(OADClientState.OADProcessStartCommandSent);
    }

    private void SendCurrentBlock(byte[] image)
    {
        progress.CurrentByte = progress.CurrentBlockSize * progress.CurrentBlock;
        progress.PercentProgress = progress.CurrentByte * 100f / progress.TotalBytes;
        var data = image.AsSpan((int)progress.CurrentByte);
        if (data.Length < progress.CurrentBlockSize)
            Logger.Verbose("OADClient: Last Block !!");
        else
            data = data[..(int)progress.CurrentBlockSize];

        var packet = new byte[BlockNumberSize + data.Length];
        var writer = new ByteWriter(packet);
        writer.Write(progress.CurrentBlock);
        writer.Write(data);
        Write(OAD_IMAGE_BLOCK_REQUEST_CHARACTERISTIC, packet);
        TransferStats.SentBlock(progress.CurrentBlock, progress.CurrentBlockSize);
        if (Logger.IsVerboseEnabled)
            Logger.Verbose($"OADClient: OAD Block TX: {OADTexts.Hex(packet)}, length {packet.Length}");
        OnProgressUpdated?.Invoke(this, progress);
    }

    private void EnableImage()
    {
        imgData = null;
        TransferStats.EndSession();
        progress.CurrentBlock = progress.TotalBlocks;
        progress.CurrentByte = progress.TotalBytes;
        OnProgressUpdated?.Invoke(this, progress);
        Report(OADClientState.ImageTransferOK);
        WriteControl(TOAD_CONTROL_CMD_ENABLE_OAD_IMAGE_CMD);
        state = OADClientState.EnableOADImageCommandSent;
    }

    private void WriteControl(byte command, LogLevel level = LogLevel.VERBOSE)
    {
        Write(OAD_CONTROL_CHARACTERISTIC, [command]);
        Logger.LogMessage($"OADClient: OAD Control TX: {command:X2}", level);
    }

    private void Write(string characteristic, byte[] data) =>
        bleDevice.SendPacket(OAD_SERVICE, characteristic, data, group: 0, SendFlags.None, packetID: -1);

    private void Report(OADClientState reached)
    {
        state = reached;
        Logger.Debug($"State changed to: {state}({(int)state})");
        OnProcessStateChanged?.Invoke(this, reached);
    }

    private void Fail(OADClientState failure, byte lastErrorCode = EOAD_STATUS_CODE_SUCCESS)
    {
        state = failure;
        StopOAD();
        Logger.Error(OADTexts.Failure(failure, lastErrorCode));
        TransferStats.EndSession();
        OnProcessStateChanged?.Invoke(this, failure);
    }
}
