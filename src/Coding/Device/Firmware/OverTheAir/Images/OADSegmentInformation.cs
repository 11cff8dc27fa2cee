using Pivra.Ble.Messages;

namespace KivoDeviceSDK;

/// <summary>The beginning of every segment.</summary>
/// <param name="OADPayloadLength">Of the whole segment, this beginning included.</param>
public sealed record OADSegmentInformation(byte OADSegmentType, ushort OADWirelessTechnology, byte TOADReserved, uint OADPayloadLength)
{
    public const int Size = 8;

    internal static OADSegmentInformation Read(ByteReader reader) =>
        new(reader.ReadByte(), reader.ReadUInt16(), reader.ReadByte(), reader.ReadUInt32());
}
