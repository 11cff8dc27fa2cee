using System.Security.Cryptography;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>The key that signs ID tokens. It is made on this machine when it is first needed, and kept with the services' state.</summary>
public sealed class SigningKey
{
    /// <summary>Making one takes a while, so a process that sets up many states, as tests do, gives all the same.</summary>
    private static readonly Lazy<SigningKey> Fresh = new(Make);

    public string Id { get; set; } = "";

    public string Modulus { get; set; } = "";

    public string Exponent { get; set; } = "";

    public string PrivateKey { get; set; } = "";

    public static SigningKey Of(SharedState state) => state.Read<SigningKey>() is { Id.Length: > 0 } known ? known : state.Change((SigningKey key) =>
    {
        if (key.Id.Length == 0)
            (key.Id, key.Modulus, key.Exponent, key.PrivateKey) = (Fresh.Value.Id, Fresh.Value.Modulus, Fresh.Value.Exponent, Fresh.Value.PrivateKey);
        return key;
    });

    /// <summary>A token with exactly these claims.</summary>
    public string Sign(Dictionary<string, object> claims)
    {
        using var rsa = RSA.Create();
        rsa.ImportFromPem(PrivateKey);
        var key = new RsaSecurityKey(rsa) { KeyId = Id, CryptoProviderFactory = new() { CacheSignatureProviders = false } };
        return new JsonWebTokenHandler { SetDefaultTimesOnTokenCreation = false }
            .CreateToken(new SecurityTokenDescriptor { Claims = claims, SigningCredentials = new(key, SecurityAlgorithms.RsaSha256) });
    }

    private static SigningKey Make()
    {
        using var rsa = RSA.Create(2048);
        var numbers = rsa.ExportParameters(includePrivateParameters: false);
        return new SigningKey
        {
            Id = Guid.NewGuid().ToString("N"),
            Modulus = Base64UrlEncoder.Encode(numbers.Modulus),
            Exponent = Base64UrlEncoder.Encode(numbers.Exponent),
            PrivateKey = rsa.ExportPkcs8PrivateKeyPem(),
        };
    }
}
