using System.Text;
using Kivo.Core;
using Kivo.Core.Localization;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Newtonsoft.Json.Linq;
using Pivra;

namespace Kivo.Accounts;

// OpenID Connect: the authorisation code flow, with PKCE and a nonce.
public abstract partial class KivoIDService
{
    private LoginAttempt? attempt;

    /// <summary>The pairs with which the last page has answered, still escaped.</summary>
    protected Dictionary<string, string> AuthDictionary { get; set; } = [];

    private IHTTPService Http => Parts.Network.HTTPService;

    private OpenIDConfiguration Discovery => Parts.Configuration.Discovery;

    private string? ClientId => Parts.Configuration.applicationConfiguration.Clientid;

    private JWKSKey[] Keys => Parts.Configuration.jWKSConfiguration?.keys ?? [];

    /// <summary>Follows the upgrade page's own query.</summary>
    public static string GenerateUpgradeQuery(string redirectUri, string token, bool adult) =>
        $"&adultexperience={(adult ? "true" : "false")}&HideCloseButton=true&appContext=true&returnUrl={FormText.Escape(redirectUri)}#{token}";

    /// <summary>Begins a new attempt, with secrets of its own.</summary>
    /// <param name="accounttype">"child", "adult" or "play".</param>
    public string GenerateAuthorizationQuery(string redirectUri, string responseMode, bool doRegister, string accounttype)
    {
        attempt = new LoginAttempt(redirectUri);
        var (method, challenge) = attempt.Challenge(Discovery.CodeChallengeMethodsSupported);
        return "?" + FormText.Of(
        [
            ("code_challenge_method", method),
            ("code_challenge", challenge),
            ("scope", Parts.Settings.scope),
            ("response_type", "code"),
            ("client_id", ClientId),
            ("redirect_uri", redirectUri),
            ("response_mode", responseMode),
            ("nonce", attempt.Nonce),
            ("prompt", Parts.Core.Addresses.LoginPrompt),
            ("appContext", "true"),
            ("ui_locales", LocalizationManager.Instance!.CurrentLocale.SiteCoreLocale),
            .. ExperienceOf(accounttype),
            .. doRegister ? RegistrationOf(accounttype) : [],
            ("HideCloseButton", "true"),
        ]);
    }

    /// <summary>Exchanges the last page's code for tokens.</summary>
    /// <returns>Whether the user now counts as logged in.</returns>
    public async Promise<bool> Authenticate()
    {
        BeginSession(await Parts.Session.ForThisUser(RedeemCode));
        await UpdateProfile();

        OnAuthenticationChanged?.Invoke();
        if (!CountsAsLoggedIn)
        {
            Logger.Info("Authenticate rejected");
            return false;
        }

        Logger.Info("Authenticate successssssssss");
        IsAuthenticated = true;
        return true;
    }

    /// <summary>Lets a web page act for the user, once.</summary>
    public async Promise<string> RequestOneTimeToken()
    {
        var address = WebAddress.Parse(Discovery.Issuer.TrimEnd('/') + "/api/v1/onetimetoken/issue");
        return TextIn(await Parts.Session.ForThisUser(() => Http.Get(address, authenticate: true, cache: false)), "ott");
    }

    /// <summary>An access token of the app itself.</summary>
    public async Promise<string> GetClientCredentials() =>
        TextIn(await Http.Post(Discovery.TokenEndpoint, "grant_type=client_credentials&scope=backend-registration", headers: GenerateClientCredentialsHeaders()), "access_token");

    public Dictionary<string, string> GenerateClientCredentialsHeaders() => new()
    {
        ["Authorization"] = "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes($"{Parts.Settings.clientCredentialsId}:{Parts.Settings.clientCredentialsSecret}")),
        ["Content-Type"] = WebForm.UrlEncoded,
    };

    private static (string, string?)[] ExperienceOf(string accountType) => accountType switch
    {
        "child" => [("adultexperience", "false"), ("childsignupexperience", "FULL")],
        "adult" => [("adultexperience", "true")],
        "play" => [("childsignupexperience", "ANONYMOUSSIMPLE")],
        _ => [],
    };

    private static (string, string?)[] RegistrationOf(string accountType) => accountType switch
    {
        "adult" => [("acr_values", "flow:register")],
        "child" or "play" => [("acr_values", "flow:registerchild")],
        _ => [],
    };

    private static string TextIn(HTTPResponse answer, string member) =>
        CustomJSONPrivateSetterModel.Create<JObject>(answer.Text)[member] is JValue { Value: string text }
            ? text
            : throw new KivoIDAuthenticationException($"The account service's answer has no \"{member}\".");

    private async Promise<AuthenticationModel> RedeemCode()
    {
        if (attempt is not { } own || !AuthDictionary.TryGetValue("code", out var code))
            throw new KivoIDAuthenticationException($"The login page has answered without a code, and with the error '{AuthDictionary.GetValueOrDefault("error")}'.");

        var form = $"grant_type=authorization_code&code={code}&" + FormText.Of(("client_id", ClientId), ("redirect_uri", own.RedirectUri), ("code_verifier", own.Verifier));
        var tokens = AuthenticationModel.Read((await Http.Post(Discovery.TokenEndpoint, form, headers: FormText.Headers())).Text);
        if (!IdTokenCheck.IsKeyIn(Keys, tokens.IDToken))
            await Parts.Configuration.UpdateKeySet();
        new IdTokenCheck(Keys, Discovery.Issuer, ClientId, own.Nonce, App.World.Clock.UtcNow).Verify(tokens.IDToken);
        return tokens;
    }
}
