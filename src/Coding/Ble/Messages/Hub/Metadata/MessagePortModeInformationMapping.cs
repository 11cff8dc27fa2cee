namespace Pivra.Ble.Messages.Hub.Metadata;

public sealed class MessagePortModeInformationMapping(
    uint hubID, uint portID, uint mode, uint mappingOutput, uint mappingInput)
    : MessagePortModeInformation(hubID, portID, mode, PortModeInformationType.MAPPING)
{
    public readonly byte mappingOutput = (byte)mappingOutput;
    public readonly byte mappingInput = (byte)mappingInput;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(mappingOutput);
        writer.Write(mappingInput);
    }

    public override void visitWith<T>(MessagePortModeInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortModeInformationMapping(this, arg);
}
