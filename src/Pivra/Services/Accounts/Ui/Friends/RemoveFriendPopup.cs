/*
 * Carries out the removal for RemoveFriendPopupBase by giving the friend's user id to the friends
 * list service.
 */
using Kivo.Core.Promises;
using Kivo.Social;

namespace Kivo.Core.UI;

public sealed class RemoveFriendPopup : RemoveFriendPopupBase
{
    protected override Promise Remove(FriendModel model) => KivoRoot.Instance!.friendsListService.RemoveFriend(model.UserId);
}
