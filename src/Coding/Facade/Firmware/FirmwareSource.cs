using System.Security.Cryptography;

namespace Programming;

/// <summary>
/// The developers' firmware server and the key by which its images are known. Both are settings, and empty until somebody
/// sets them. A download is the image followed by its signature: ECDSA P-256 over SHA-256, the two numbers in 32 bytes each.
/// </summary>
public static class FirmwareSource
{
    private const int SignatureSize = 64;

    /// <summary>An HTTPS address that ends with "/".</summary>
    public static Option FirmwareDownloadBaseUrl => new(nameof(FirmwareDownloadBaseUrl), "");

    /// <summary>As PEM text.</summary>
    public static Option FirmwarePublicKey => new(nameof(FirmwarePublicKey), "");

    /// <returns>The image without its signature.</returns>
    /// <exception cref="CryptographicException">Nothing proves that it comes from the source, untouched.</exception>
    public static byte[] Verify(byte[] download)
    {
        using var key = ReadKey();
        if (download.Length <= SignatureSize
            || !key.VerifyData(download.AsSpan(..^SignatureSize), download.AsSpan(^SignatureSize), HashAlgorithmName.SHA256))
            throw new CryptographicException("The image isn't signed by the firmware source");

        return download[..^SignatureSize];
    }

    private static ECDsa ReadKey()
    {
        var text = FirmwarePublicKey.StringValue;
        if (!PemEncoding.TryFind(text, out var pem))
            throw new CryptographicException($"The setting {nameof(FirmwarePublicKey)} holds no key to check the image with");

        var key = ECDsa.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(text[pem.Base64Data]), out _);
        if (key.ExportParameters(includePrivateParameters: false).Curve.Oid?.Value != ECCurve.NamedCurves.nistP256.Oid.Value)
            throw new CryptographicException($"The setting {nameof(FirmwarePublicKey)} holds no P-256 key");

        return key;
    }
}
