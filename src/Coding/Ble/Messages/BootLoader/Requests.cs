namespace Pivra.Ble.Messages.BootLoader;

public sealed class EraseFlashReq() : DownstreamMessage(BootloaderMessageType.ERASE_FLASH)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_EraseFlashReq(this, arg);
}

public sealed class GetChecksumReq() : DownstreamMessage(BootloaderMessageType.GET_CHECKSUM)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetChecksumReq(this, arg);
}

public sealed class GetFlashStateReq() : DownstreamMessage(BootloaderMessageType.GET_FLASH_STATE)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetFlashStateReq(this, arg);
}

public sealed class GetInfoReq() : DownstreamMessage(BootloaderMessageType.GET_INFO)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetInfoReq(this, arg);
}

/// <summary>Announces firmware of a number of bytes.</summary>
public sealed class InitiateLoaderReq(uint byteCount) : DownstreamMessage(BootloaderMessageType.INITIATE_LOADER)
{
    public readonly uint byteCount = byteCount;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(byteCount);
    }

    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_InitiateLoaderReq(this, arg);
}

public sealed class StartAppReq() : DownstreamMessage(BootloaderMessageType.START_APP)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_StartAppReq(this, arg);
}

/// <summary>A piece of the firmware and the address where it belongs.</summary>
public sealed class ProgramFlashData(uint address, byte[] payload)
    : DownstreamMessage(BootloaderMessageType.PROGRAM_FLASH)
{
    public readonly uint address = address;
    public readonly byte[] payload = payload;

    internal static ProgramFlashData parseFields(ref ByteReader reader)
    {
        reader.ReadByte(); // the length: the data ends where the packet ends
        return new ProgramFlashData(reader.ReadUInt32(), parseRest(ref reader));
    }

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)(totalLength - writer.Position));
        writer.Write(address);
        writer.Write(payload);
    }

    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_ProgramFlashData(this, arg);
}

public sealed class Disconnect() : DownstreamMessage(BootloaderMessageType.DISCONNECT)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_Disconnect(this, arg);
}
