namespace Pivra.Ble.Messages.Hub;

/// <summary>The hub's answer to a message that it could not obey.</summary>
public sealed class MessageError(uint hubID, uint commandID, ErrorType errorType, byte[] payload)
    : KivoMessage(hubID, KivoMessageType.ERROR)
{
    /// <summary>The type of the message that it answers.</summary>
    public readonly byte commandID = (byte)commandID;

    public readonly ErrorType errorType = errorType;
    public readonly byte[] payload = payload;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(commandID);
        writer.Write((byte)errorType);
        writer.Write(payload);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessageError(this, arg);
}
