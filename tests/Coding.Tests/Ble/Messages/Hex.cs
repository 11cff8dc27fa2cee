namespace Coding.Tests.Ble.Messages;

/// <summary>
/// Turns spaced hex text such as "0A FF" into bytes and back.
/// </summary>
internal static class Hex
{
    public static byte[] Read(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    public static string Write(byte[] bytes) => BitConverter.ToString(bytes).Replace('-', ' ');
}
