using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Accounts;

/// <summary>Knows whether a user is logged in. How one logs in is told in the other files of this class.</summary>
public abstract partial class KivoIDService : IKivoIDService
{
    public const string NotConfigured = "KivoID is not configured";

    private protected static readonly ILog Logger = LogManager.GetLogger<KivoIDService>();

    private readonly Promise startUpCheck;
    private Promise resumption = Promise.Resolved();

    protected KivoIDService(AccountParts parts)
    {
        Parts = parts;
        parts.Session.TokenSetChanged += FollowSession;
        parts.Configuration.IssuerChanged += () => ResumeSession().Done();
        startUpCheck = CheckStoredSession();
    }

    public event Action? OnAuthenticationChanged;

    public event Action OnInitialized
    {
        add
        {
            if (startUpCheck.IsDone)
                value();
            else
                Initialized += value;
        }

        remove => Initialized -= value;
    }

    private event Action? Initialized;

    public bool IsAuthenticated
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            OnAuthenticationChanged?.Invoke();
        }
    }

    public bool HasSessionExpired => Parts.Session.HasExpired;

    public bool IsUserOutOfReach => resumption.IsDone && !IsAuthenticated && Parts.Session.HasActiveSession() && Parts.Profile.UserProfile is null;

    protected AccountParts Parts { get; }

    private bool IsVerified => Parts.Provider.AuthorizationLevel == (int)AuthorizationLevel.EmailVerified;

    private bool CountsAsLoggedIn => Parts.Session.HasActiveSession() && (IsVerified || Parts.Settings.allowGuestAccount);

    public void LoginFromDeviceFlow(AuthenticationModel data)
    {
        BeginSession(data);
        UpdateProfile().Then(() => IsAuthenticated = true).Catch(LogMissingProfile).Done();
    }

    public void ReachUser()
    {
        if (IsUserOutOfReach)
            ResumeSession().Done();
    }

    /// <summary>It also ends a session whose user never counted as logged in, and a login whose page has answered.</summary>
    public Promise Logout() => IfConfigured(() =>
    {
        Parts.Session.Clear();
        return Promise.Resolved();
    });

    private static void LogMissingProfile(Exception error) => Logger.Warn("Could not fetch user profile: " + error);

    private Promise CheckStoredSession()
    {
        var check = ResumeSession();
        check.Then(() => Initialized?.Invoke()).Done();
        return check;
    }

    private Promise ResumeSession() => resumption = Parts.Session.HasActiveSession()
        ? UpdateProfile().Then(() => IsAuthenticated |= CountsAsLoggedIn).Catch(LogMissingProfile)
        : Promise.Resolved();

    /// <summary>The user before goes first, so that their name, level and data never meet the next one's tokens.</summary>
    private void BeginSession(AuthenticationModel tokens)
    {
        if (Parts.Session.HasActiveSession())
            Parts.Session.Clear();
        Parts.Session.SetAuthData(tokens);
    }

    /// <summary>However the session ends, by a logout or by a refused refresh, its user goes with it.</summary>
    private void FollowSession()
    {
        if (Parts.Session.HasActiveSession())
            return;

        Parts.Profile.Clear();
        Parts.Provider.UpdateAuthentication(null);
        IsAuthenticated = false;
    }

    private async Promise UpdateProfile() => Parts.Provider.UpdateAuthentication(await Parts.Session.ForThisUser(Parts.Profile.Download));

    private async Promise IfConfigured(Func<Promise> operation)
    {
        if (!Parts.Services.useLoginService || Parts.Core.OfflineMode)
            throw new KivoIDAuthenticationException(NotConfigured);
        await operation();
    }
}
