/*
 * Carries a proximity token with its expiry, which JSON calls "expires".
 */
using Newtonsoft.Json;

namespace Kivo.ProximityService;

public sealed record TokenModel(string? token, [property: JsonProperty("expires")] double expireDate)
{
    public override string ToString() => $"token = {token} expireDate = {expireDate}";
}
