using Kivo.Core;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Accounts;

public sealed class AuthenticationProvider(ISession session, ISettingsStorage settingsStorage) : IAuthenticationProvider
{
    public const string AuthorizationLevelStorageKey = "KivoIDAuthorizationLevel";

    private static readonly ILog Logger = LogManager.GetLogger<AuthenticationProvider>();

    /// <summary>The login whose session is being refreshed. An earlier user's refresh doesn't hold up the next one's.</summary>
    private int? refreshing;

    public event UnauthorizedReceivedEventHandler? ReceivedUnauthorized;

    public event Action? TokenSetChanged
    {
        add => session.TokenSetChanged += value;
        remove => session.TokenSetChanged -= value;
    }

    public int AuthorizationLevel { get; private set; }

    public int LoginNumber => session.LoginNumber;

    public void UpdateAuthentication(IUserProfile? userProfile)
    {
        if (userProfile is null)
            AuthorizationLevel = session.HasActiveSession() ? settingsStorage.GetInt(AuthorizationLevelStorageKey) : 0;
        else
            settingsStorage.SetInt(AuthorizationLevelStorageKey, AuthorizationLevel = (int)userProfile.AccountLevel);
    }

    public void AddAuthentication(HTTPRequestConfig httpRequestConfig) => (httpRequestConfig.Headers ??= [])["Authorization"] = "Bearer " + session.AccessToken;

    public Promise ValidateAuthenticationResponse(HTTPResponse response) => response.Status switch
    {
        401 when refreshing == LoginNumber => Promise.Rejected(new KivoIDAuthenticationException("Refresh in progress")),
        401 => Refresh(),
        >= 400 => Promise.Rejected(new KivoIDAuthenticationException("Request was unsuccessful")),
        _ => Promise.Resolved(),
    };

    private async Promise Refresh()
    {
        var login = refreshing = LoginNumber;
        var refresh = session.Refresh();
        refresh.OnCompleted(() => refreshing = refreshing == login ? null : refreshing);
        try
        {
            await refresh;
        }
        catch (Exception)
        {
            Logger.Warn("Refresh unsuccessful, notifying unauthorized");
            ReceivedUnauthorized?.Invoke();
            throw;
        }
    }
}
