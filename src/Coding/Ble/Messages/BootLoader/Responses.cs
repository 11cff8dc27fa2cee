using KivoDeviceSDK;

namespace Pivra.Ble.Messages.BootLoader;

public sealed class EraseFlashResp(uint errorCode) : OneByteReply(BootloaderMessageType.ERASE_FLASH, errorCode)
{
    /// <summary>0 for success.</summary>
    public byte errorCode => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_EraseFlashResp(this, arg);
}

public sealed class GetChecksumResp(uint checksum) : OneByteReply(BootloaderMessageType.GET_CHECKSUM, checksum)
{
    public byte checksum => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetChecksumResp(this, arg);
}

public sealed class GetFlashStateResp(uint flashProtectionLevel)
    : OneByteReply(BootloaderMessageType.GET_FLASH_STATE, flashProtectionLevel)
{
    public byte flashProtectionLevel => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetFlashStateResp(this, arg);
}

public sealed class GetInfoResp(
    KivoRevision flashLoaderVersion, uint flashStartAddress, uint flashEndAddress, uint systemTypeID)
    : UpstreamMessage(BootloaderMessageType.GET_INFO)
{
    public readonly KivoRevision flashLoaderVersion = flashLoaderVersion;
    public readonly uint flashStartAddress = flashStartAddress;
    public readonly uint flashEndAddress = flashEndAddress;

    /// <summary>The kind of hub in the high three bits, its device number in the low five.</summary>
    public readonly byte systemTypeID = (byte)systemTypeID;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(flashLoaderVersion.unparse());
        writer.Write(flashStartAddress);
        writer.Write(flashEndAddress);
        writer.Write(systemTypeID);
    }

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetInfoResp(this, arg);
}

public sealed class InitiateLoaderResp(uint errorCode) : OneByteReply(BootloaderMessageType.INITIATE_LOADER, errorCode)
{
    /// <summary>0 for success.</summary>
    public byte errorCode => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_InitiateLoaderResp(this, arg);
}

/// <summary>What has arrived so far.</summary>
public sealed class ProgramFlashDone(uint checkSum, uint byteCount)
    : UpstreamMessage(BootloaderMessageType.PROGRAM_FLASH)
{
    public readonly byte checkSum = (byte)checkSum;
    public readonly uint byteCount = byteCount;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(checkSum);
        writer.Write(byteCount);
    }

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_ProgramFlashDone(this, arg);
}
