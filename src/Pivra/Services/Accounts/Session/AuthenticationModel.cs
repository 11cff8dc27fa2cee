using Kivo.Core;
using Newtonsoft.Json;

namespace Kivo.Accounts;

/// <summary>The token set, as the token endpoint writes it and as it is stored.</summary>
/// <param name="ExpiresIn">Seconds. Nobody looks at it: a token is renewed when it is refused.</param>
public sealed record AuthenticationModel(
    [property: JsonProperty("id_token")] string? IDToken,
    [property: JsonProperty("access_token")] string? AccessToken,
    [property: JsonProperty("refresh_token")] string? RefreshToken,
    [property: JsonProperty("expires_in")] int ExpiresIn,
    [property: JsonProperty("token_type")] string? TokenType)
{
    /// <summary>The account service that gave it. Not part of its answer.</summary>
    [JsonProperty("issuer")]
    public string? Issuer { get; init; }

    /// <exception cref="JsonException">The text is no token set, or one without an access token.</exception>
    public static AuthenticationModel Read(string json) =>
        CustomJSONPrivateSetterModel.Create<AuthenticationModel>(json) is { AccessToken.Length: > 0 } tokens
            ? tokens
            : throw new JsonSerializationException("The token set has no access token.");

    /// <summary>Without the tokens, so that they reach no log.</summary>
    public override string ToString() => nameof(AuthenticationModel);
}
