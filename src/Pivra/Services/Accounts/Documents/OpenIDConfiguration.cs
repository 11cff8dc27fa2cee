using Newtonsoft.Json;

namespace Kivo.Accounts;

/// <summary>The discovery document. One that lacks what every login needs doesn't parse, so it never replaces a good one.</summary>
public sealed class OpenIDConfiguration
{
    /// <summary>As it was received: an ID token must name it letter for letter.</summary>
    [JsonRequired]
    public string Issuer { get; private set; } = "";

    [JsonProperty("jwks_uri"), JsonRequired]
    public Uri JWKSEndpoint { get; private set; } = null!;

    [JsonProperty("authorization_endpoint"), JsonRequired]
    public Uri AuthorizationEndpoint { get; private set; } = null!;

    [JsonProperty("token_endpoint"), JsonRequired]
    public Uri TokenEndpoint { get; private set; } = null!;

    [JsonProperty("userinfo_endpoint"), JsonRequired]
    public Uri UserInfoEndpoint { get; private set; } = null!;

    [JsonProperty("end_session_endpoint")]
    public Uri? EndSessionEndpoint { get; private set; }

    [JsonProperty("check_session_iframe")]
    public Uri? CheckSessionIframe { get; private set; }

    [JsonProperty("revocation_endpoint")]
    public Uri? RevocationEndpoint { get; private set; }

    [JsonProperty("introspection_endpoint")]
    public Uri? IntrospectionEndpoint { get; private set; }

    [JsonProperty("scopes_supported")]
    public List<string> ScopesSupported { get; } = [];

    [JsonProperty("claims_supported")]
    public List<string> ClaimsSupported { get; } = [];

    [JsonProperty("grant_types_supported")]
    public List<string> GrantTypesSupported { get; } = [];

    [JsonProperty("response_types_supported")]
    public List<string> ResponseTypesSupported { get; } = [];

    [JsonProperty("response_modes_supported")]
    public List<string> ResponseModesSupported { get; } = [];

    [JsonProperty("token_endpoint_auth_methods_supported")]
    public List<string> TokenEndpointAuthMethodsSupported { get; } = [];

    [JsonProperty("subject_types_supported")]
    public List<string> SubjectTypesSupported { get; } = [];

    [JsonProperty("id_token_signing_alg_values_supported")]
    public List<string> IDTokenSigningAlgValuesSupported { get; } = [];

    [JsonProperty("code_challenge_methods_supported")]
    public List<string> CodeChallengeMethodsSupported { get; } = [];

    [JsonProperty("device_authorization_endpoint")]
    public Uri? DeviceAuthorizationEndpoint { get; private set; }
}
