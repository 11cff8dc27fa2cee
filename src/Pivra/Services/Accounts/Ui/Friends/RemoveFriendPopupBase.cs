/*
 * Asks whether to remove a friend and sends the removal once Confirm is clicked. Show must come
 * first, since it stores the friend whom Unfriend passes to Remove. How the friend is removed is
 * left to the subclass.
 */
using Kivo.Core.Promises;
using Kivo.Social;

namespace Kivo.Core.UI;

public abstract class RemoveFriendPopupBase : FriendPopup
{
    private FriendModel friend = null!;

    public void Show(FriendModel model, Sprite? avatar, Action? onComplete, Action? onFailed, Action? onCanceled)
    {
        friend = model;
        Ask(new Question(model.UserId, onComplete, onFailed, onCanceled), model.DisplayName, avatar);
    }

    public void Unfriend() => Send(() => Remove(friend), "Could not remove friend with exception: ").Done();

    protected override void OnCreated()
    {
        base.OnCreated();
        ConfirmButton.Clicked += Unfriend;
    }

    protected abstract Promise Remove(FriendModel model);
}
