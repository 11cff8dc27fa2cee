namespace Pivra.Ble.Messages.Hub.Connectivity;

/// <summary>Asks the hub to split a joined port into its two again.</summary>
public sealed class MessageVirtualPortSetupDisconnect(uint hubID, uint portID)
    : MessageVirtualPortSetup(hubID, Disconnect)
{
    public readonly byte portID = (byte)portID;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(portID);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageVirtualPortSetupDisconnect(this, arg);
}
