using Newtonsoft.Json;

namespace Kivo.Accounts;

/// <param name="DeviceCode">Fetches the tokens, so it is never shown.</param>
/// <param name="UserCode">What the user types at <paramref name="VerificationUri"/>.</param>
/// <param name="VerificationUriComplete">The address with that code in it, for a QR code.</param>
/// <param name="ExpiresIn">Seconds.</param>
/// <param name="Interval">Seconds between two queries.</param>
public sealed record ExternalLoginURLInfo(
    [property: JsonProperty("device_code"), JsonRequired] string DeviceCode,
    [property: JsonProperty("user_code")] string? UserCode,
    [property: JsonProperty("verification_uri")] string? VerificationUri,
    [property: JsonProperty("verification_uri_complete")] string? VerificationUriComplete,
    [property: JsonProperty("expires_in"), JsonRequired] int ExpiresIn,
    [property: JsonProperty("interval"), JsonRequired] int Interval)
{
    /// <summary>Without the codes, so that they reach no log.</summary>
    public override string ToString() => nameof(ExternalLoginURLInfo);
}
