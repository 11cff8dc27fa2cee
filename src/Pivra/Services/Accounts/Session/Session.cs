using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Accounts;

/// <param name="protectedStorage">Never the plain preferences: it gets the tokens.</param>
public sealed class Session(
    IHTTPService http,
    SessionSettings sessionSettings,
    ConfigurationManager configurationManager,
    KivoIdSettings kivoIdSettings,
    ISettingsStorage protectedStorage) : ISession
{
    private static readonly ILog Logger = LogManager.GetLogger<Session>();

    private AuthenticationModel? tokens = Load(protectedStorage.GetString(sessionSettings.authDataStorageKey));
    private Promise? renewal;

    public event Action? TokenSetChanged;

    public string? AccessToken => tokens?.AccessToken;

    public int LoginNumber { get; private set; }

    public bool HasActiveSession() => tokens is not null;

    public void SetAuthData(AuthenticationModel authenticationModel)
    {
        LoginNumber++;
        Keep(authenticationModel);
    }

    public void Clear()
    {
        LoginNumber++;
        Keep(null);
    }

    /// <summary>It joins one that is under way: a refresh token that is sent twice may be refused, which ends the session.</summary>
    public Promise Refresh() => renewal is { IsDone: false } ? renewal : renewal = Renew();

    private static AuthenticationModel? Load(string stored)
    {
        try
        {
            return stored.Length > 0 ? AuthenticationModel.Read(stored) : null;
        }
        catch (JsonException)
        {
            Logger.Warn("The stored session can't be read, so nobody is logged in.");
            return null;
        }
    }

    private async Promise Renew()
    {
        var old = tokens ?? throw new KivoIDAuthenticationException("There is no session to refresh.");
        var form = FormText.Of(
            ("client_id", configurationManager.applicationConfiguration.Clientid),
            ("grant_type", "refresh_token"),
            ("refresh_token", old.RefreshToken),
            ("scope", kivoIdSettings.scope));

        HTTPResponse answer;
        try
        {
            answer = await this.ForThisUser(() => http.Post(configurationManager.Discovery.TokenEndpoint, form, headers: FormText.Headers()));
        }
        catch (CoreNetworkException failure) when (failure.Response.Status is 400 or 401 && ReferenceEquals(tokens, old))
        {
            Logger.Warn("Clearing session...");
            Clear();
            throw;
        }

        var renewed = AuthenticationModel.Read(answer.Text);
        Keep(string.IsNullOrEmpty(renewed.RefreshToken) ? renewed with { RefreshToken = old.RefreshToken } : renewed);
        Logger.Info("Auth data was set");
    }

    /// <summary>Saves at once: a refresh token may be good for one use, and the one on the disk must be the unused one.</summary>
    private void Keep(AuthenticationModel? next)
    {
        (tokens, renewal) = (next, null);
        if (next is null)
            protectedStorage.DeleteKey(sessionSettings.authDataStorageKey);
        else
            protectedStorage.SetString(sessionSettings.authDataStorageKey, JsonConvert.SerializeObject(next));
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
