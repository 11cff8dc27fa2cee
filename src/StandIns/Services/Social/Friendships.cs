/*
 * Holds pending and accepted friendships in one stored list, shared by the services.
 */
namespace StandIns.Services.Social;

internal sealed class Friendships : List<Friendship>
{
    /// <summary>
    /// Either order of the two gives the same answer.
    /// </summary>
    public bool AreFriends(string user, string other) => Exists(friendship => friendship.IsAccepted && friendship.OtherThan(user) == other);
}
