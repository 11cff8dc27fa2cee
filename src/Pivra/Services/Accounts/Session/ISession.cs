using Kivo.Core.Promises;

namespace Kivo.Accounts;

/// <summary>Holds the user's token set.</summary>
public interface ISession
{
    /// <summary>At every login, refresh and logout.</summary>
    event Action? TokenSetChanged;

    /// <summary>Null without a token set.</summary>
    string? AccessToken { get; }

    /// <summary>Whose session it is, as the ID token says. Null without one.</summary>
    string? UserID { get; }

    /// <summary>Whether the last session has ended by itself, and not by a logout.</summary>
    bool HasExpired { get; }

    /// <summary>Changes at every login and logout, but not at a refresh: it tells whose request an answer belongs to.</summary>
    int LoginNumber { get; }

    /// <summary>When the server refuses, the session is cleared; after any other failure it stays as it is.</summary>
    Promise Refresh();

    bool HasActiveSession();

    void Clear();

    void SetAuthData(AuthenticationModel authenticationModel);
}
