namespace Pivra.Ble.Messages.Hub.Connectivity;

/// <summary>A port that joins two others has appeared.</summary>
public sealed class MessageHubAttachedIOVirtualAttached(uint hubID, uint portID, IOType ioType, uint portA, uint portB)
    : MessageHubAttachedIOAbstractAttached(hubID, portID, VirtualAttached, ioType)
{
    public readonly byte portA = (byte)portA;
    public readonly byte portB = (byte)portB;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(portA);
        writer.Write(portB);
    }

    public override void visitWith<T>(MessagePortConnectivityRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageHubAttachedIOVirtualAttached(this, arg);
}
