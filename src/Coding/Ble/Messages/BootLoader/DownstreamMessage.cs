namespace Pivra.Ble.Messages.BootLoader;

/// <summary>A request to the boot loader.</summary>
public abstract class DownstreamMessage(BootloaderMessageType msgType) : BootloaderMessage(msgType)
{
    /// <summary>Reads a packet that holds one request and nothing else.</summary>
    public static DownstreamMessage parse(ReadOnlySpan<byte> bytes) => parseWhole(bytes, parse);

    public static DownstreamMessage parse(ref ByteReader reader)
    {
        var msgType = (BootloaderMessageType)reader.ReadByte();
        return msgType switch
        {
            BootloaderMessageType.ERASE_FLASH => new EraseFlashReq(),
            BootloaderMessageType.PROGRAM_FLASH => ProgramFlashData.parseFields(ref reader),
            BootloaderMessageType.START_APP => new StartAppReq(),
            BootloaderMessageType.INITIATE_LOADER => new InitiateLoaderReq(reader.ReadUInt32()),
            BootloaderMessageType.GET_INFO => new GetInfoReq(),
            BootloaderMessageType.GET_CHECKSUM => new GetChecksumReq(),
            BootloaderMessageType.GET_FLASH_STATE => new GetFlashStateReq(),
            BootloaderMessageType.DISCONNECT => new Disconnect(),
            _ => throw InvalidValue(nameof(msgType), msgType),
        };
    }

    public abstract void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg);
}
