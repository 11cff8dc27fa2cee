using Kivo.Core.Promises;

namespace Kivo.Accounts;

/// <summary>Holds the user's token set.</summary>
public interface ISession
{
    /// <summary>Null without a token set.</summary>
    string? AccessToken { get; }

    Promise Refresh();

    bool HasActiveSession();

    void Clear();
}
