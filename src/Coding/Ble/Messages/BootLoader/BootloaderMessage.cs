namespace Pivra.Ble.Messages.BootLoader;

/// <summary>A message between the app and a hub's boot loader: its type in a byte, then its fields.</summary>
public abstract class BootloaderMessage(BootloaderMessageType msgType) : WireMessage
{
    public readonly BootloaderMessageType msgType = msgType;

    public override void unparse(ref ByteWriter writer, int totalLength) => writer.Write((byte)msgType);
}
