namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>How far the hub has come with the commands to its ports.</summary>
public sealed class MessagePortOutputCommandFeedback(uint hubID, uint portID, uint feedback, byte[] optionalFeedback)
    : KivoMessage(hubID, KivoMessageType.PORT_OUTPUT_COMMAND_FEEDBACK)
{
    public readonly byte portID = (byte)portID;
    public readonly byte feedback = (byte)feedback;

    /// <summary>More ports, each followed by its feedback.</summary>
    public readonly byte[] optionalFeedback = optionalFeedback;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(portID);
        writer.Write(feedback);
        writer.Write(optionalFeedback);
    }

    public override void visitWith<T>(KivoMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortOutputCommandFeedback(this, arg);
}
