/*
 * Collects from the application configuration what the friends list needs: two service addresses
 * and the search key. The result is complete or there is none, so users of the record need no null
 * checks.
 */
using Kivo.Core.Configuration;
using Kivo.Core.Network;

namespace Kivo.Social;

/// <summary>
/// An address that can't be parsed counts as missing. The tests are joined by &amp;&amp; because
/// the three variables are sure to be assigned only when all have passed.
/// </summary>
public static class ApplicationConfigurationFriendsList
{
    /// <exception cref="ConfigurationParsingException">One of the three values is missing.</exception>
    public static FriendsList GetFriendsList(this ApplicationConfiguration configuration) =>
        WebAddress.TryParse(configuration.TextAt("configuration.commonconfigurations.leaderboard.endpoints.friendsservice"), out var friends)
        && configuration.CustomValue("searchkey") is { } key
        && WebAddress.TryParse(configuration.Endpoint("quorletservice"), out var search)
            ? new FriendsList(friends, key, search)
            : throw new ConfigurationParsingException("Could not find required fields for FriendsList");

    /// <param name="QuorletService">The search for users.</param>
    public sealed record FriendsList(Uri ServiceEndpoint, string SearchKey, Uri QuorletService);
}
