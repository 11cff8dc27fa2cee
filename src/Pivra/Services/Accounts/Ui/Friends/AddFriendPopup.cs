/*
 * Asks before a friend request is sent: Show opens the question through Ask, and the confirm
 * button passes the request to Send, which reports to onComplete or onFailed.
 */
using Kivo.Social;

namespace Kivo.Core.UI;

public sealed class AddFriendPopup : FriendPopup
{
    public void Show(UserResultModel model, Sprite? avatar, Action? onComplete, Action? onFailed, Action? onCanceled) =>
        Ask(new Question(model.PublicUserId ?? "", onComplete, onFailed, onCanceled), model.DisplayName, avatar);

    protected override void OnCreated()
    {
        // The base connects the close and cancel buttons to Back.
        base.OnCreated();
        ConfirmButton.Clicked += () => Send(() => KivoRoot.Instance!.friendsListService.RequestFriendship(UserId!), "Could not add friend with exception: ").Done();
    }
}
