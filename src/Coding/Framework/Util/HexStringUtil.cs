namespace Modules.Common.Util;

internal static class HexStringUtil
{
    public static string ByteArrayToString(ReadOnlySpan<byte> ba) => Convert.ToHexStringLower(ba);
}
