using KivoDeviceSDK;

namespace Pivra.Ble.Messages.BootLoader;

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
