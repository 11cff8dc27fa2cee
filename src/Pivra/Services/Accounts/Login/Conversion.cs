using System.Buffers.Text;
using System.Text;

namespace Kivo.Accounts;

/// <summary>Base64url, without padding.</summary>
public static class Conversion
{
    public static string ConvertToBase64Url(byte[] bytes) => Base64Url.EncodeToString(bytes);

    public static byte[] ConvertFromBase64UrlToBytes(string value)
    {
        var padding = (value.Length % 4) switch { 2 => "==", 3 => "=", _ => "" };
        return Convert.FromBase64String(value.Replace('-', '+').Replace('_', '/') + padding);
    }

    public static string ConvertFromBase64Url(string value) => Encoding.UTF8.GetString(ConvertFromBase64UrlToBytes(value));
}
