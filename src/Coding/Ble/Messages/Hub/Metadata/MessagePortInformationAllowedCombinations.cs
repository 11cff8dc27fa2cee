namespace Pivra.Ble.Messages.Hub.Metadata;

/// <summary>Which modes a port can report together.</summary>
public sealed class MessagePortInformationAllowedCombinations(uint hubID, uint portID, byte[] allowedCombinations)
    : MessagePortInformation(hubID, portID, PortInformationType.ALLOWED_MODE_COMBINATIONS)
{
    /// <summary>A set of modes in 16 bits for each combination, in the hub's order.</summary>
    public readonly byte[] allowedCombinations = allowedCombinations;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(allowedCombinations);
    }

    public override void visitWith<T>(MessagePortInformation_Visitor<T> visitor, T arg) =>
        visitor.handle_MessagePortInformationAllowedCombinations(this, arg);
}
