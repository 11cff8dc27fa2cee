using Newtonsoft.Json;

namespace Kivo.Accounts;

/// <summary>The answer of the user-info endpoint.</summary>
/// <param name="Sub">The user's id.</param>
public sealed record UserProfileModel(
    [property: JsonProperty("preferred_username")] string? Username,
    string? Name,
    string? Nickname,
    [property: JsonProperty("isadult")] bool IsAdult,
    [property: JsonProperty("email_verified")] bool EmailVerified,
    [property: JsonRequired] string Sub);
