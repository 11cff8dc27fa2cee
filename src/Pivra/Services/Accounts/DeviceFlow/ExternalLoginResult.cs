using Newtonsoft.Json;

namespace Kivo.Accounts;

public sealed record ExternalLoginResult(
    [property: JsonProperty("id_token")] string? IDToken,
    [property: JsonProperty("access_token")] string? AccessToken,
    [property: JsonProperty("expires_in")] int ExpiresIn,
    [property: JsonProperty("token_type")] string? TokenType,
    [property: JsonProperty("refresh_token")] string? RefreshToken)
{
    /// <summary>Without the tokens, so that they reach no log.</summary>
    public override string ToString() => nameof(ExternalLoginResult);
}
