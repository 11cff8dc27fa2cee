using System.Buffers.Binary;
using Pivra.Ble;
using Pivra.Ble.Events;
using static KivoDeviceSDK.OADDefines;

namespace KivoDeviceSDK;

internal sealed partial class OADClient
{
    private const string EmptyPacket = "Contents of received packet is null/empty!";

    private static bool IsSame(string uuid, string other) => uuid.Equals(other, StringComparison.OrdinalIgnoreCase);

    /// <summary>With the first byte, which tells the kind.</summary>
    private static int LengthOfControlNotification(byte kind) => kind switch
    {
        TOAD_CONTROL_CMD_GET_DEVICE_TYPE_CMD => 5,
        TOAD_CONTROL_CMD_GET_BLOCK_SIZE => 3,
        TOAD_CONTROL_CMD_IMAGE_BLOCK_WRITE_CHAR_RESPONSE => 6,
        TOAD_CONTROL_CMD_ENABLE_OAD_IMAGE_CMD => 2,
        _ => 1,
    };

    private void HandleConnectionState()
    {
        if (bleDevice.Connectivity != DeviceConnectionState.Disconnected)
            return;

        if (state == OADClientState.CompleteFeedbackOK)
            Report(OADClientState.OADCompleteIncludingDisconnect);
        else
            Fail(OADClientState.DisconnectedDuringDownload);
    }

    private void HandlePacket(PacketReceivedEventArgs packet)
    {
        if (!IsSame(packet.Service, OAD_SERVICE))
            return;

        if (IsSame(packet.GattCharacteristic, OAD_CONTROL_CHARACTERISTIC))
        {
            if (Logger.IsDebugEnabled)
                Logger.Debug($"OADClient: OAD Control RX: {OADTexts.Hex(packet.Data)}");
            HandleControl(packet.Data ?? []);
        }
        else if (IsSame(packet.GattCharacteristic, OAD_IMAGE_NOTIFY_CHARACTERISTIC))
        {
            Logger.Debug($"OADClient: OAD Identify RX: {packet.GattCharacteristic}");
            HandleIdentification(packet.Data ?? []);
        }
        else if (IsSame(packet.GattCharacteristic, OAD_IMAGE_BLOCK_REQUEST_CHARACTERISTIC))
        {
            Logger.Debug($"OADClient: OAD Block RX: {packet.GattCharacteristic}");
        }
    }

    private void HandleControl(byte[] data)
    {
        switch (data)
        {
            case []:
                Logger.Error(EmptyPacket);
                break;
            case [var kind, ..] when data.Length < LengthOfControlNotification(kind):
                FailOnNonsense($"The notification {OADTexts.Hex(data)} is too short.");
                break;
            case [TOAD_CONTROL_CMD_GET_DEVICE_TYPE_CMD, ..]:
                OADDeviceID = BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(1));
                Report(OADClientState.GetDeviceTypeResponseReceived);
                AskForBlockSize();
                break;
            case [TOAD_CONTROL_CMD_GET_BLOCK_SIZE, ..]:
                HandleBlockSize(BinaryPrimitives.ReadUInt16LittleEndian(data.AsSpan(1)));
                break;
            case [TOAD_CONTROL_CMD_IMAGE_BLOCK_WRITE_CHAR_RESPONSE, var status, ..] when imgData != null:
                HandleBlockRequest(status, BinaryPrimitives.ReadUInt32LittleEndian(data.AsSpan(2)), imgData.GetRAWData());
                break;
            case [TOAD_CONTROL_CMD_ENABLE_OAD_IMAGE_CMD, var status, ..]:
                HandleEnabled(status);
                break;
        }
    }

    /// <param name="size">With the block's number.</param>
    private void HandleBlockSize(ushort size)
    {
        if (size <= BlockNumberSize)
        {
            FailOnNonsense($"A block of {size} bytes has no room for data.");
            return;
        }

        progress.CurrentBlockSize = (uint)(size - BlockNumberSize);
        progress.TotalBlocks = progress.TotalBytes / progress.CurrentBlockSize;
        Logger.Debug($"OADClient: OAD block size response: {progress.CurrentBlockSize}");
        Report(OADClientState.GotBlockSizeResponse);
        SendIdentification();
    }

    private void HandleIdentification(byte[] data)
    {
        switch (data)
        {
            case []:
                Logger.Error(EmptyPacket);
                break;
            case [not EOAD_STATUS_CODE_SUCCESS and var status, ..]:
                Logger.Verbose("Failed, we have to stop");
                Fail(OADClientState.HeaderFailed, status);
                break;
            case var _ when imgData != null:
                Logger.Verbose("Success, we can start the OAD process !");
                StartTransfer();
                break;
        }
    }

    private void HandleBlockRequest(byte status, uint block, byte[] image)
    {
        NoteRequest(status, block);
        if (status == EOAD_STATUS_CODE_DL_COMPLETE)
        {
            EnableImage();
        }
        else if (status != EOAD_STATUS_CODE_SUCCESS)
        {
            Fail(OADClientState.ImageTransferFailed, status);
        }
        else if ((long)block * progress.CurrentBlockSize >= image.Length)
        {
            FailOnNonsense($"Block {block} begins beyond the end of the image.");
        }
        else
        {
            if (state != OADClientState.ImageTransfer)
                Report(OADClientState.ImageTransfer);
            SendCurrentBlock(image);
        }
    }

    private void NoteRequest(byte status, uint block)
    {
        progress.CurrentBlock = block;
        if (progress.LastBlockSent >= block)
        {
            TransferStats.RepeatRequest(block, progress.CurrentBlockSize);
            Logger.Debug($"Repeat Requested - LastBlockSent({progress.LastBlockSent}) >= CurrentBlock({block})");
        }

        progress.LastBlockSent = block;
        if (Logger.IsDebugEnabled)
            Logger.Debug($"OADClient: OAD Image Block write char response: {block} last status {status}");
    }

    private void HandleEnabled(byte status)
    {
        progress.TotalDownloadTime = clock.Now.ToOADate() - progress.StartDownloadTime;
        if (status == EOAD_STATUS_CODE_SUCCESS)
            Report(OADClientState.CompleteFeedbackOK);
        else
            Fail(OADClientState.CompleteFeedbackFailed, status);
    }

    private void FailOnNonsense(string reason)
    {
        Logger.Error(reason);
        Fail(OADClientState.ImageTransferFailed);
    }
}
