using System.Buffers.Binary;

namespace Pivra.Ble.Messages.Hub.Metadata;

internal static class MessagePortInformationAllowedCombinationsExtensions
{
    /// <summary>The mode numbers of each combination, ascending.</summary>
    public static int[][] ParseAllowedCombinations(this MessagePortInformationAllowedCombinations message) =>
        Array.ConvertAll(message.ParseAllowedCombinationMasks(), ProtocolUtils.IntegerArrayFromBitSet);

    /// <summary>The set of modes of each combination: bit 0 stands for mode 0.</summary>
    public static uint[] ParseAllowedCombinationMasks(this MessagePortInformationAllowedCombinations message)
    {
        var bytes = message.allowedCombinations;
        if (bytes.Length % 2 != 0)
            throw new ArgumentException($"Half a mask at the end of allowedCombinations: {bytes[^1]}");

        var masks = new uint[bytes.Length / 2];
        for (var i = 0; i < masks.Length; i++)
            masks[i] = BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(2 * i));
        return masks;
    }
}
