using System.Security.Cryptography;
using System.Text;
using Kivo.Core;
using Kivo.Logger;
using Newtonsoft.Json.Linq;

namespace Kivo.Accounts;

/// <summary>What an ID token must be signed with, and what it must say.</summary>
internal sealed class IdTokenCheck(JWKSKey[] keys, string issuer, string? clientId, string nonce, DateTime utcNow)
{
    /// <summary>By how much the clocks of the account service and of this machine may differ.</summary>
    private static readonly TimeSpan ClockDifference = TimeSpan.FromMinutes(5);

    private static readonly ILog Logger = LogManager.GetLogger<KivoIDService>();

    /// <summary>Throws unless the token is good.</summary>
    public void Verify(string? idToken)
    {
        var parts = (idToken ?? "").Split('.');
        Logger.Info("Chunk length: " + parts.Length);
        if (parts is not [var header, var claims, var signature])
            throw new KivoIDAuthenticationException("Invalid ID token. Must contain 3 parts.");

        VerifySignature(KeyNamedIn(header), $"{header}.{claims}", signature);
        VerifyClaims(Decode(claims));
    }

    /// <summary>Whether the key that the token names is among these. A token that can't be read is left to <see cref="Verify"/>.</summary>
    public static bool IsKeyIn(JWKSKey[] keys, string? idToken) =>
        (idToken ?? "").Split('.') is not [var header, _, _] || (Decode(header)["kid"] is var name && Array.Exists(keys, key => Is(name, key.kid)));

    /// <summary>A text that a verified token says, or null.</summary>
    public static string? ClaimOf(string? idToken, string claim) =>
        (idToken ?? "").Split('.') is [_, var claims, _] && Decode(claims)[claim] is JValue { Value: string text } ? text : null;

    private static JObject Decode(string part) => CustomJSONPrivateSetterModel.Create<JObject>(Conversion.ConvertFromBase64Url(part));

    private static bool Is(JToken? claim, string? expected) => claim is JValue { Value: string text } && text == expected;

    /// <summary>The key decides the algorithm. What the token says of its own is of no account.</summary>
    private static void VerifySignature(JWKSKey key, string signed, string signature)
    {
        Logger.Info("JWKS alg: " + key.alg);
        if (key.alg is not (null or "RS256") || key.kty is not (null or "RSA"))
            throw new KivoIDAuthenticationException("Only RS256 is supported for JWT signature validation");

        // Of the two kinds that Windows has, Wine knows only this one.
        using var rsa = new RSACryptoServiceProvider();
        rsa.ImportParameters(new RSAParameters
        {
            Modulus = Conversion.ConvertFromBase64UrlToBytes(key.n ?? ""),
            Exponent = Conversion.ConvertFromBase64UrlToBytes(key.e ?? ""),
        });
        if (!rsa.VerifyData(Encoding.UTF8.GetBytes(signed), Conversion.ConvertFromBase64UrlToBytes(signature), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1))
            throw new CryptographicException("Could not verify signature of JWT");
    }

    private static void Require(bool holds, string claim)
    {
        if (!holds)
            throw new KivoIDAuthenticationException($"The ID token is refused for its claim \"{claim}\".");
    }

    private JWKSKey KeyNamedIn(string header)
    {
        if (keys.Length == 0)
            throw new KivoIDAuthenticationException("The JWKS configuration doesn't contain any keys!");

        var name = Decode(header)["kid"];
        return Array.Find(keys, key => Is(name, key.kid)) ?? throw new KivoIDAuthenticationException("The ID token names no key of the key set.");
    }

    private void VerifyClaims(JObject claims)
    {
        Require(Is(claims["iss"], issuer), "iss");
        Require(claims["aud"] is JArray audiences ? audiences.Any(one => Is(one, clientId)) : Is(claims["aud"], clientId), "aud");
        Require(claims["exp"] is { Type: JTokenType.Integer or JTokenType.Float } end && (double)end > (utcNow - ClockDifference - DateTime.UnixEpoch).TotalSeconds, "exp");
        Require(Is(claims["nonce"], nonce), "nonce");
    }
}
