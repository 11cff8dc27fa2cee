/*
 * Shows one search hit with a button that opens the popup for adding a friend. InitWithModel must
 * run before a click, since Ask uses the model and the popup that it stores.
 */
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>The row of somebody whom the search has found.</summary>
public sealed class SearchUserElement : UserRow
{
    private UserResultModel hit = null!;
    private AddFriendPopup addPopup = null!;

    [Authored]
    public Button AddButton { get; set; } = null!;

    public void InitWithModel(UserResultModel model, AddFriendPopup addFriendPopup)
    {
        hit = model;
        Popup = addPopup = addFriendPopup;
        Show(model.PublicUserId, model.DisplayName);
        // The row may come back from the pool with its button hidden or locked by the user before.
        AddButton.Object.SetActive(true);
        AddButton.Interactable = true;
    }

    protected override void OnCreated() => AddButton.Clicked += Ask;

    private void Ask()
    {
        AddButton.Interactable = false;
        // Made once for both failing and cancelling. It is tied to the user shown now, so a late
        // answer leaves a refilled row alone.
        var offerAgain = WhileSameUser(() => AddButton.Interactable = true);
        addPopup.Show(hit, AvatarImage.Sprite, WhileSameUser(() => AddButton.Object.SetActive(false)), offerAgain, offerAgain);
    }
}
