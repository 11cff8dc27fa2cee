using System.Collections;
using Kivo.Logger;
using Pivra.Ble;
using Pivra.Ble.Messages.BootLoader;

namespace KivoDeviceSDK;

/// <summary>
/// Brings an image into the flash of a connected boot loader. Progress is what the radio has sent, not what has been handed
/// to it. Whatever goes wrong is a <see cref="FlashingException"/>.
/// </summary>
internal sealed class ImageTransfer(byte[] firmwareData, AbstractKivoDevice.DeviceType imageType, Clock clock, Action<float> onProgress)
    : Abstract_UpstreamMessage_Visitor<Void>
{
    private const double GET_INFO_PATIENCE_SECONDS = 5;
    private const double ERASE_PATIENCE_SECONDS = 20;
    private const double INITIATE_PATIENCE_SECONDS = 10;
    private const double PROGRESS_PATIENCE_SECONDS = 25;
    private const int MAX_DATA_PAYLOAD_SIZE = 14;

    /// <summary>In percent of the image: further ahead of the radio, only one piece goes out in a frame.</summary>
    private const int LongestLead = 2;

    private const int NoNewPercentage = -1;

    private static readonly ILog Logger = LogManager.GetLogger<FirmwareUpgradeProcess>();
    private static readonly Patience Transferring = new(101 * PROGRESS_PATIENCE_SECONDS);

    private readonly byte[] firmware = PadFirmware(firmwareData);
    private GetInfoResp? getInfoResponse;
    private EraseFlashResp? eraseFlashResponse;
    private InitiateLoaderResp? initiateLoaderResponse;
    private ProgramFlashDone? programFlashResponse;
    private DateTime progressDeadline;
    private int lastPctFeedbackReceived = NoNewPercentage;

    public IEnumerator DoSendImage(IFlashLoaderDevice loader)
    {
        loader.OnPacketSent += DidSendPacket;
        loader.OnReceivedMessage += DidReceiveMessage;
        onProgress(0);

        getInfoResponse = null;
        loader.SendMessage(new GetInfoReq());
        yield return AwaitReply(GET_INFO_PATIENCE_SECONDS, () => getInfoResponse, "Timeout (getting system info)");
        var startingAddress = getInfoResponse!.flashStartAddress;
        Logger.Info($"Firmware starting address: 0x{startingAddress:X8}");
        CheckThatImageSuits(getInfoResponse);

        eraseFlashResponse = null;
        loader.SendMessage(new EraseFlashReq());
        yield return AwaitReply(ERASE_PATIENCE_SECONDS, () => eraseFlashResponse, "Timeout (clearing flash memory)");
        if (eraseFlashResponse!.errorCode != 0)
            throw new FlashingException($"Could not clear memory (error code: {eraseFlashResponse.errorCode})");

        initiateLoaderResponse = null;
        loader.SendMessage(new InitiateLoaderReq((uint)firmware.Length));
        yield return AwaitReply(INITIATE_PATIENCE_SECONDS, () => initiateLoaderResponse, "Timeout (initiating loader)");
        if (initiateLoaderResponse!.errorCode != 0)
            throw new FlashingException($"Could not initiate loader (error code: {initiateLoaderResponse.errorCode})");

        programFlashResponse = null;
        yield return SendChunks(loader, startingAddress);
        MoveDeadline();
        Logger.Info($"Transfer initiated ({firmware.Length} bytes)");
        yield return Transferring.Await(
            clock,
            () => programFlashResponse != null || clock.UtcNow > progressDeadline,
            () => new FlashingException("Timeout transferring firmware"));
        CheckResult();
    }

    public void StopListeningTo(IFlashLoaderDevice loader)
    {
        loader.OnPacketSent -= DidSendPacket;
        loader.OnReceivedMessage -= DidReceiveMessage;
    }

    public override void handle_GetInfoResp(GetInfoResp message, Void arg)
    {
        getInfoResponse = message;
        Logger.Debug($"Bootloader flash address range: {message.flashStartAddress:X8}-{message.flashEndAddress:X8}");
        Logger.Debug($"Bootloader system type: {message.systemTypeID:X2}");
        Logger.Info($"Bootloader flash loader version: {message.flashLoaderVersion}");
    }

    public override void handle_EraseFlashResp(EraseFlashResp message, Void arg) => eraseFlashResponse = message;

    public override void handle_InitiateLoaderResp(InitiateLoaderResp message, Void arg) => initiateLoaderResponse = message;

    public override void handle_ProgramFlashDone(ProgramFlashDone message, Void arg) => programFlashResponse = message;

    /// <summary>Flash is written two bytes at a time; erased, it reads 0xFF.</summary>
    private static byte[] PadFirmware(byte[] image) => image.Length % 2 == 0 ? image : [.. image, 0xFF];

    private static byte CalculateChecksum(byte[] image) => image.Aggregate((byte)0xFF, (sum, next) => (byte)(sum ^ next));

    private IEnumerator AwaitReply(double seconds, Func<UpstreamMessage?> reply, string timeoutText) =>
        new Patience(seconds, Patience.RESPONSE_CHECK_PERIOD_SECONDS)
            .Await(clock, () => reply() != null, () => new FlashingException(timeoutText));

    private void CheckThatImageSuits(GetInfoResp info)
    {
        if (info.flashStartAddress == 0)
            throw new FlashingException($"Bad starting address: 0x{info.flashStartAddress:X8}");

        var available = unchecked(info.flashEndAddress - info.flashStartAddress + 1);
        if (firmware.Length > available || info.flashEndAddress < info.flashStartAddress)
            throw new FlashingException($"Firmware image does not fit into available address range (which has size {available})");

        if ((int)imageType.DeviceSystemType != info.systemTypeID >> 5 || imageType.SystemDeviceNumber != (info.systemTypeID & 0x1F))
            throw new FlashingException("The firmware image is not appropriate for this device.");
    }

    /// <summary>The first piece that reaches a percentage carries it as its sequence number, and the radio tells it back.</summary>
    private IEnumerator SendChunks(IFlashLoaderDevice loader, uint startingAddress)
    {
        var mayUseHardAck = loader is not AbstractKivoDevice { SendStrategyForDevice: SendStrategy.NoAck };
        var offset = 0;
        var lastPct = 0;
        foreach (var chunk in firmware.Chunk(MAX_DATA_PAYLOAD_SIZE))
        {
            var isLastPacket = offset + chunk.Length == firmware.Length;
            var pct = (int)((offset + chunk.Length) * 100L / firmware.Length);
            if (pct > lastPctFeedbackReceived + LongestLead)
                yield return null;

            loader.SendMessage(
                new ProgramFlashData(startingAddress + (uint)offset, chunk),
                seqNr: pct > lastPct ? pct : NoNewPercentage,
                useSoftAck: !(mayUseHardAck && isLastPacket));
            lastPct = pct;
            offset += chunk.Length;
        }
    }

    private void CheckResult()
    {
        Logger.Info("Transfer complete - checking result");
        var result = programFlashResponse ?? throw new FlashingException("Progress is too slow. Aborting.");
        if (result.byteCount != firmware.Length)
        {
            Logger.Error($"Transfer failed - wrong byte count. Actual: {result.byteCount}; expected: {firmware.Length}");
            throw new FlashingException("Transfer failed :-( (wrong byte count)");
        }

        var checksum = CalculateChecksum(firmware);
        if (result.checkSum != checksum)
        {
            Logger.Error($"Transfer failed - wrong checksum. Actual: {result.checkSum}; expected: {checksum}");
            throw new FlashingException("Transfer failed :-( (checksum error)");
        }

        Logger.Info("Transfer completed succesfully :-)");
    }

    private void DidSendPacket(int pct)
    {
        if (pct < 0)
            return;

        MoveDeadline();
        if (pct < lastPctFeedbackReceived)
            return;

        onProgress(pct);
        lastPctFeedbackReceived = pct;
    }

    private void DidReceiveMessage(UpstreamMessage reply) => reply.visitWith(this, Void.Instance);

    private void MoveDeadline() => progressDeadline = clock.UtcNow.AddSeconds(PROGRESS_PATIENCE_SECONDS);
}
