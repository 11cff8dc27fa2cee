namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>Tells a port what to do.</summary>
public sealed class MessagePortOutputCommand(
    uint hubID,
    uint portID,
    uint startupAndCompletion,
    PortOutputCommandSubCommandTypeEnum subCommand,
    byte[] payload)
    : MessagePortDynamicsRelated(hubID, KivoMessageType.PORT_OUTPUT_COMMAND, portID)
{
    /// <summary>0x11 starts the command at once, 0x01 after the one before it.</summary>
    public readonly byte startupAndCompletion = (byte)startupAndCompletion;

    public readonly PortOutputCommandSubCommandTypeEnum subCommand = subCommand;
    public readonly byte[] payload = payload;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(startupAndCompletion);
        writer.Write((byte)subCommand);
        writer.Write(payload);
    }

    public override void visitWith<T>(MessagePortDynamicsRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortOutputCommand(this, arg);
}
