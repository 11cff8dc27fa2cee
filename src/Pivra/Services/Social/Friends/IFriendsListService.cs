using Kivo.Core.Promises;

namespace Kivo.Social;

public interface IFriendsListService
{
    Promise<IEnumerable<UserResultModel>> GetUserResults(string keywords);

    /// <summary>Rejected only while nobody is logged in; any other failure resolves it with null.</summary>
    Promise<FriendsListModel?> GetFriends();

    /// <summary>Those who wait for this user's answer.</summary>
    Promise<FriendsListModel> GetPendingFriends();

    Promise RequestFriendship(string userId);

    Promise AcceptFriendship(string userId);

    Promise RejectFriendship(string userId);

    Promise RemoveFriend(string userId);
}
