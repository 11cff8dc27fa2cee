namespace Pivra.Ble.Messages;

public static class ProtocolUtils
{
    /// <summary>The indexes of the set bits, ascending.</summary>
    public static List<int> IntegerListFromBitSet(uint bitSet)
    {
        var indexes = new List<int>();
        for (var i = 0; i < 32; i++)
        {
            if ((bitSet >> i & 1) != 0)
                indexes.Add(i);
        }

        return indexes;
    }

    /// <inheritdoc cref="IntegerListFromBitSet"/>
    public static int[] IntegerArrayFromBitSet(uint bitSet) => [.. IntegerListFromBitSet(bitSet)];

    /// <summary>The bytes written in <paramref name="hex"/>, with zero bytes before and after them.</summary>
    public static byte[] HexstringToByteArray(string hex, int prepad, int postpad)
    {
        if (hex.Length % 2 != 0)
            throw new FormatException("The hexstring must have an even number of digits");

        var bytes = new byte[prepad + hex.Length / 2 + postpad];
        for (var i = 0; i < hex.Length / 2; i++)
            bytes[prepad + i] = (byte)(GetHexVal(hex[2 * i]) * 16 + GetHexVal(hex[2 * i + 1]));
        return bytes;
    }

    public static int GetHexVal(char hex) => hex switch
    {
        >= '0' and <= '9' => hex - '0',
        >= 'A' and <= 'F' => hex - 'A' + 10,
        >= 'a' and <= 'f' => hex - 'a' + 10,
        _ => throw new ArgumentException($"Bad hex character: '{hex}'"),
    };
}
