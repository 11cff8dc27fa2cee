namespace StandIns.Services.Accounts;

/// <summary>The value is for how many seconds one is good.</summary>
internal enum GrantKind
{
    XsrfToken = 60,
    Code = 120,
    FriendToken = 180,
    OneTimeToken = 300,
    AccessToken = 3600,
    RefreshToken = 90 * 24 * 3600,
}
