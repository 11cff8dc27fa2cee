namespace Modules.Common.Util;

public static class HexStringUtil
{
    public static string ByteArrayToString(ReadOnlySpan<byte> ba) => Convert.ToHexStringLower(ba);
}
