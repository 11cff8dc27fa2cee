namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>The ends of a range of values.</summary>
public abstract class MessagePortModeInformationRange(
    uint hubID, uint portID, uint mode, PortModeInformationType information, float min, float max)
    : MessagePortModeInformation(hubID, portID, mode, information)
{
    protected readonly float min = min;
    protected readonly float max = max;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(min);
        writer.Write(max);
    }
}
