namespace Pivra.Ble.Messages.Hub.Connectivity;

public abstract class MessageVirtualPortSetup(uint hubID, uint subCommand)
    : KivoMessage(hubID, KivoMessageType.VIRTUAL_PORT_SETUP)
{
    protected const byte Disconnect = 0;
    protected const byte Connect = 1;

    public readonly byte subCommand = (byte)subCommand;

    internal static MessageVirtualPortSetup parse(ref ByteReader reader, byte hubID)
    {
        var subCommand = reader.ReadByte();
        return subCommand switch
        {
            Disconnect => new MessageVirtualPortSetupDisconnect(hubID, reader.ReadByte()),
            Connect => new MessageVirtualPortSetupConnect(hubID, reader.ReadByte(), reader.ReadByte()),
            _ => throw InvalidValue(nameof(subCommand), subCommand),
        };
    }

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(subCommand);
    }
}
