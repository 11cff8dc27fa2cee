using KivoDeviceSDK;

namespace Pivra.Ble.Messages.Hub.Connectivity;

public sealed class MessageHubAttachedIOAttached(
    uint hubID, uint portID, IOType ioType, KivoRevision hardwareRevision, KivoRevision firmwareRevision)
    : MessageHubAttachedIOAbstractAttached(hubID, portID, Attached, ioType)
{
    public readonly KivoRevision hardwareRevision = hardwareRevision;
    public readonly KivoRevision firmwareRevision = firmwareRevision;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(hardwareRevision.unparse());
        writer.Write(firmwareRevision.unparse());
    }

    public override void visitWith<T>(MessagePortConnectivityRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageHubAttachedIOAttached(this, arg);
}
