using System.Security.Cryptography;
using Microsoft.IdentityModel.JsonWebTokens;
using Microsoft.IdentityModel.Tokens;
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>The key that signs ID tokens. It is made on this machine, kept with the services' state, and changed every day.</summary>
public sealed class SigningKey
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromDays(1);

    /// <summary>Making one takes a while, so a process that sets up many states, as tests do, gives all the same two in turn.</summary>
    private static readonly Lazy<SigningKey>[] Fresh = [new(Make), new(Make)];

    public string Id { get; set; } = "";

    public string Modulus { get; set; } = "";

    public string Exponent { get; set; } = "";

    public string PrivateKey { get; set; } = "";

    public DateTime Expires { get; set; }

    public static SigningKey Of(ServiceServer server) => server.State.Read<SigningKey>() is var known && known.Expires > server.UtcNow ? known : server.State.Change((SigningKey key) =>
    {
        if (key.Expires <= server.UtcNow)
            key.Take(Fresh[0].Value.Id == key.Id ? Fresh[1].Value : Fresh[0].Value, server.UtcNow + Lifetime);
        return key;
    });

    /// <summary>A token with exactly these claims.</summary>
    public string Sign(Dictionary<string, object> claims)
    {
        using var rsa = new RSACryptoServiceProvider();
        rsa.ImportFromPem(PrivateKey);
        var key = new RsaSecurityKey(rsa) { KeyId = Id, CryptoProviderFactory = new() { CacheSignatureProviders = false } };
        return new JsonWebTokenHandler { SetDefaultTimesOnTokenCreation = false }
            .CreateToken(new SecurityTokenDescriptor { Claims = claims, SigningCredentials = new(key, SecurityAlgorithms.RsaSha256) });
    }

    private void Take(SigningKey other, DateTime expires) =>
        (Id, Modulus, Exponent, PrivateKey, Expires) = (other.Id, other.Modulus, other.Exponent, other.PrivateKey, expires);

    private static SigningKey Make()
    {
        // Of the two kinds that Windows has, Wine knows only this one.
        using var rsa = new RSACryptoServiceProvider(2048);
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
