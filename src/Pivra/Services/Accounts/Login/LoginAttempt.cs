using System.Security.Cryptography;
using System.Text;

namespace Kivo.Accounts;

/// <summary>The secrets that tie one login page to its tokens. None of them is ever logged.</summary>
public sealed class LoginAttempt(string redirectUri)
{
    public string RedirectUri => redirectUri;

    /// <summary>The page gets only its challenge, so a code that is caught on its way back is of no use to anyone else.</summary>
    public string Verifier { get; init; } = NewSecret();

    /// <summary>The ID token must repeat it.</summary>
    public string Nonce { get; } = NewSecret();

    public (string Method, string Challenge) Challenge(IReadOnlyCollection<string> supportedMethods) =>
        supportedMethods.Contains("S256") ? ("S256", Conversion.ConvertToBase64Url(SHA256.HashData(Encoding.ASCII.GetBytes(Verifier))))
        : supportedMethods.Contains("plain") ? ("plain", Verifier)
        : throw new KivoIDAuthenticationException("Unsupported endpoint authentication method");

    private static string NewSecret() => Conversion.ConvertToBase64Url(RandomNumberGenerator.GetBytes(32));
}
