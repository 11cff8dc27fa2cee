namespace Pivra.Ble.Messages.Hub.Dynamics;

/// <summary>A step in setting up several modes that a port reports together.</summary>
public sealed class MessagePortInputFormatSetupCombined(
    uint hubID, uint portID, PortInputFormatSetupCombinedSubCommandTypeEnum subCommand, byte[] rawInputValue)
    : MessagePortDynamicsRelated(hubID, KivoMessageType.PORT_INPUT_FORMAT_SETUP_COMBINED, portID)
{
    public readonly PortInputFormatSetupCombinedSubCommandTypeEnum subCommand = subCommand;

    /// <summary>
    /// For <see cref="PortInputFormatSetupCombinedSubCommandTypeEnum.SET_MODE_AND_DATA"/> the index of the combination,
    /// then a byte for each data set: the mode in its high four bits, the index of the data set in the low ones.
    /// </summary>
    public readonly byte[] rawInputValue = rawInputValue;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((byte)subCommand);
        writer.Write(rawInputValue);
    }

    public override void visitWith<T>(MessagePortDynamicsRelated_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortInputFormatSetupCombined(this, arg);
}
