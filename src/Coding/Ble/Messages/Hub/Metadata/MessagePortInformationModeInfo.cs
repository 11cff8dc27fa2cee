namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>
/// How many modes a port has, and which of them it reports and takes: bit 0 of a set stands for mode 0.
/// </summary>
public sealed class MessagePortInformationModeInfo(
    uint hubID, uint portID, uint capabilities, uint modeCount, uint inputModes, uint outputModes)
    : MessagePortInformation(hubID, portID, PortInformationType.MODE_INFO)
{
    /// <summary>Bit 0x04: modes can be combined.</summary>
    public readonly byte capabilities = (byte)capabilities;

    public readonly byte modeCount = (byte)modeCount;
    public readonly ushort inputModes = (ushort)inputModes;
    public readonly ushort outputModes = (ushort)outputModes;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(capabilities);
        writer.Write(modeCount);
        writer.Write(inputModes);
        writer.Write(outputModes);
    }

    public override void visitWith<T>(MessagePortInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortInformationModeInfo(this, arg);
}
