namespace Pivra.Ble.Messages.Hub.Connectivity;

/// <summary>Asks the hub to join two ports into one, which it then announces.</summary>
public sealed class MessageVirtualPortSetupConnect(uint hubID, uint portA, uint portB)
    : MessageVirtualPortSetup(hubID, Connect)
{
    public readonly byte portA = (byte)portA;
    public readonly byte portB = (byte)portB;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(portA);
        writer.Write(portB);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageVirtualPortSetupConnect(this, arg);
}
