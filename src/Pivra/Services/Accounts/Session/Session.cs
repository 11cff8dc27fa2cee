using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Accounts;

public sealed class Session : ISession
{
    private static readonly ILog Logger = LogManager.GetLogger<Session>();

    private readonly IHTTPService http;
    private readonly ConfigurationManager configurationManager;
    private readonly ISettingsStorage protectedStorage;
    private readonly string storageKey;

    private AuthenticationModel? tokens;
    private Promise? renewal;

    /// <param name="protectedStorage">Never the plain preferences: it gets the tokens.</param>
    public Session(IHTTPService http, SessionSettings sessionSettings, ConfigurationManager configurationManager, ISettingsStorage protectedStorage)
    {
        (this.http, this.configurationManager, this.protectedStorage, storageKey) = (http, configurationManager, protectedStorage, sessionSettings.authDataStorageKey);
        tokens = Load(protectedStorage.GetString(storageKey));
        configurationManager.IssuerChanged += ChangeUser;
    }

    public event Action? TokenSetChanged;

    public string? AccessToken => Valid?.AccessToken;

    public string? UserID => IdTokenCheck.ClaimOf(Valid?.IDToken, "sub");

    public bool HasExpired { get; private set; }

    public int LoginNumber { get; private set; }

    /// <summary>Null also while another account service is in force than the one that gave the tokens: it must never see them.</summary>
    private AuthenticationModel? Valid => tokens is { } held && held.Issuer == configurationManager.Issuer ? held : null;

    public bool HasActiveSession() => Valid is not null;

    public void SetAuthData(AuthenticationModel authenticationModel)
    {
        LoginNumber++;
        HasExpired = false;
        Keep(authenticationModel with { Issuer = configurationManager.Discovery.Issuer });
    }

    public void Clear() => End(byItself: false);

    /// <summary>It joins one that is under way: a refresh token that is sent twice may be refused, which ends the session.</summary>
    public Promise Refresh() => renewal is { IsDone: false } ? renewal : renewal = Renew();

    private static AuthenticationModel? Load(string stored)
    {
        try
        {
            // An older app didn't note the issuer.
            return stored.Length > 0 && AuthenticationModel.Read(stored) is var tokens ? tokens with { Issuer = tokens.Issuer ?? IdTokenCheck.ClaimOf(tokens.IDToken, "iss") } : null;
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            Logger.Warn("The stored session can't be read, so nobody is logged in.");
            return null;
        }
    }

    private void End(bool byItself)
    {
        LoginNumber++;
        HasExpired = byItself;
        Keep(null);
    }

    /// <summary>With another account service in force the user of the one before is gone, and their own there may be back.</summary>
    private void ChangeUser()
    {
        LoginNumber++;
        renewal = null;
        TokenSetChanged?.Invoke();
    }

    private async Promise Renew()
    {
        var old = Valid ?? throw new KivoIDAuthenticationException("There is no session to refresh.");
        if (string.IsNullOrEmpty(old.RefreshToken))
        {
            Logger.Warn("Clearing session: it came without a refresh token. See LoginPrompt in the services' settings file.");
            End(byItself: true);
            throw new KivoIDAuthenticationException("The session has ended.");
        }

        // It names no scope: what was granted at the login holds.
        var form = FormText.Of(
            ("client_id", configurationManager.applicationConfiguration.Clientid),
            ("grant_type", "refresh_token"),
            ("refresh_token", old.RefreshToken));

        HTTPResponse answer;
        try
        {
            answer = await this.ForThisUser(() => http.Post(configurationManager.Discovery.TokenEndpoint, form, headers: FormText.Headers()));
        }
        catch (CoreNetworkException failure) when (failure.Response.Status is 400 or 401 && ReferenceEquals(tokens, old))
        {
            Logger.Warn("Clearing session...");
            End(byItself: true);
            throw;
        }

        var renewed = AuthenticationModel.Read(answer.Text);
        Keep(renewed with
        {
            Issuer = old.Issuer,
            IDToken = renewed.IDToken ?? old.IDToken,
            RefreshToken = string.IsNullOrEmpty(renewed.RefreshToken) ? old.RefreshToken : renewed.RefreshToken,
        });
        Logger.Info("Auth data was set");
    }

    /// <summary>Saves at once: a refresh token may be good for one use, and the one on the disk must be the unused one.</summary>
    private void Keep(AuthenticationModel? next)
    {
        (tokens, renewal) = (next, null);
        if (next is null)
            protectedStorage.DeleteKey(storageKey);
        else
            protectedStorage.SetString(storageKey, JsonConvert.SerializeObject(next));
        Save();
        TokenSetChanged?.Invoke();
    }

    /// <summary>A full disk must not leave a login or a logout half done. The store is saved again when the app ends.</summary>
    private void Save()
    {
        try
        {
            protectedStorage.Save();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error("The session could not be saved: " + error.Message);
        }
    }
}
