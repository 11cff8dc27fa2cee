/*
 * Offers yes and no for one friend request. Either button goes through Answer, which calls the
 * friends service and then tells the page, and the page removes the row.
 */
using Kivo.Core.Promises;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>The row of somebody who asks to be a friend.</summary>
public sealed class FriendRequestElement : UserRow
{
    private FriendsFragment page = null!;

    [Authored]
    public Button YesButton { get; set; } = null!;

    [Authored]
    public Button NoButton { get; set; } = null!;

    public FriendModel Model { get; private set; } = null!;

    private static IFriendsListService Service => KivoRoot.Instance!.friendsListService;

    public void InitWithModel(FriendModel model, FriendsFragment friendsFragment)
    {
        (Model, page) = (model, friendsFragment);
        Show(model.UserId, model.DisplayName);
        SetInteractable(true);
    }

    protected override void OnCreated()
    {
        // Service and page are read at the click, not here, since InitWithModel may set page later
        // or change it.
        YesButton.Clicked += () => Answer(Service.AcceptFriendship, page.FriendshipAccepted);
        NoButton.Clicked += () => Answer(Service.RejectFriendship, page.FriendshipRejected);
    }

    private void Answer(Func<string, Promise> send, Action<FriendRequestElement> tellPage)
    {
        // Both buttons go off before the request, so a second click can't send another answer.
        SetInteractable(false);
        var offerAgain = WhileSameUser(() => SetInteractable(true));
        // On success the page is told and the buttons stay off until the next InitWithModel. On
        // failure they come back, so that the user can try again.
        send(UserId).Then(WhileSameUser(() => tellPage(this))).Catch(_ => offerAgain()).Done();
    }

    private void SetInteractable(bool value) => YesButton.Interactable = NoButton.Interactable = value;
}
