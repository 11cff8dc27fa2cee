namespace Pivra.Ble.Messages.BootLoader;

/// <summary>A reply of the boot loader.</summary>
public abstract class UpstreamMessage(BootloaderMessageType msgType) : BootloaderMessage(msgType)
{
    /// <summary>Reads a packet that holds one reply and nothing else.</summary>
    public static UpstreamMessage parse(ReadOnlySpan<byte> bytes) => parseWhole(bytes, parse);

    public static UpstreamMessage parse(ref ByteReader reader)
    {
        var msgType = (BootloaderMessageType)reader.ReadByte();
        return msgType switch
        {
            BootloaderMessageType.ERASE_FLASH => new EraseFlashResp(reader.ReadByte()),
            BootloaderMessageType.PROGRAM_FLASH => new ProgramFlashDone(reader.ReadByte(), reader.ReadUInt32()),
            BootloaderMessageType.INITIATE_LOADER => new InitiateLoaderResp(reader.ReadByte()),
            BootloaderMessageType.GET_INFO => new GetInfoResp(
                parseRevision(ref reader), reader.ReadUInt32(), reader.ReadUInt32(), reader.ReadByte()),
            BootloaderMessageType.GET_CHECKSUM => new GetChecksumResp(reader.ReadByte()),
            BootloaderMessageType.GET_FLASH_STATE => new GetFlashStateResp(reader.ReadByte()),
            _ => throw InvalidValue(nameof(msgType), msgType),
        };
    }

    public abstract void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg);
}
