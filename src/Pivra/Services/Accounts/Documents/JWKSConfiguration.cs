using Newtonsoft.Json;

namespace Kivo.Accounts;

/// <summary>The keys with which the account service signs ID tokens.</summary>
public sealed class JWKSConfiguration
{
    [JsonRequired]
    public JWKSKey[] keys { get; private set; } = [];
}
