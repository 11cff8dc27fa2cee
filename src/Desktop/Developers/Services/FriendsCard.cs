/*
 * Lists the user's friends, one row each with name and avatar. Ask runs on the button and at each
 * change of authentication, and its reply rebuilds all rows and the note. Avatars are fetched row
 * by row and arrive on their own, after the row is already there.
 */
using Cardboard;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Kivo.Social;
using Pivra;

namespace Desktop.Developers;

/// <summary>The user's friends. Asking again is the quickest way to send a request with the user's token.</summary>
internal sealed class FriendsCard(KivoIntegrationHandler services)
{
    private RectTransform rows = null!;
    private Label note = null!;

    public void Build(Transform parent)
    {
        var card = parent.Card("Friends", share: 0.8f);
        note = card.Note("They show when somebody is logged in.");
        rows = card.List("List").GrowHigh().Content!;
        var again = card.Action("Ask again", Paints.Purple).OnClick(Ask);
        again.Following(() => again.Interactable = services.KivoidService.IsAuthenticated);
        services.KivoidService.OnAuthenticationChanged += Ask;
    }

    private void Ask() => services.GetFriends(reply =>
    {
        // Old rows go only when the reply is here, so the list doesn't stand empty during the
        // request, and a second reply replaces the first instead of adding to it.
        foreach (var row in rows.Children)
            rows.World.Destroy(row.Object);
        reply.FriendModels?.ForEach(AddRow);
        // Order matters: a missing list is blamed on the login first and on the fetch only if
        // somebody is logged in.
        note.Text = reply.FriendModels switch
        {
            null when !services.KivoidService.IsAuthenticated => "They show when somebody is logged in.",
            null => "The list could not be fetched.",
            [] => "None yet. Every new account is one.",
            _ => "All accounts start as friends.",
        };
    });

    private void AddRow(FriendModel friend)
    {
        var row = rows.Place("Friend").Row(12).Sized(height: Sizes.Button);
        var avatar = row.Place("Portrait").Square(Sizes.Button).Add<RawImage>("Avatar").Stretch().Inactive();
        row.Text("Name", friend.DisplayName ?? "", Letters.Body.OneLine).GrowWide();
        services.GetAvatar(friend.UserId, reply =>
        {
            // Asking again may have destroyed this row while its avatar was under way.
            if (!avatar.IsAlive())
                return;
            avatar.Texture = reply.Avatar;
            avatar.Object.SetActive(reply.Successful);
        });
    }
}
