/*
 * Builds the friends page from code: the search bar, the list, two notes for when there is nothing
 * to show, two popups and the templates for three kinds of row. Build makes the bar, the list and
 * the popups at once, but hands the rows to FriendsFragment only as templates. The three row
 * builders all start with BuildRow, which lays out the portrait and the name and attaches the
 * row's component. They then add their own buttons to the panel that it returns.
 */
using Cardboard;

namespace Kivo.Core.UI;

internal static class FriendsTemplate
{
    /// <summary>
    /// Has to hold the 68-unit portrait of BuildRow, which leaves 12 units over.
    /// </summary>
    private const float RowHeight = 80;

    /// <param name="popupsOver">What its popups cover.</param>
    public static FriendsFragment Build(RectTransform page, Component popupsOver)
    {
        var search = BuildSearch(page.Place("Search").AlongTop(Sizes.Line));
        // The search bar takes the top Sizes.Line of the page, so the list starts 12 units below
        // it.
        var list = page.List("List").Stretch(top: Sizes.Line + 12, right: -12);
        list.Content!.GetComponent<LayoutGroup>()!.Padding = new Border(0, 0, 12, 0);
        return page.With<FriendsFragment>(made =>
        {
            (made.Search, made.ListParent) = (search, list.Content);
            made.NoFriendsView = page.EmptyNote("friends.none", Sign.Friends);
            made.NoResultsView = page.EmptyNote("friends.nobody", Sign.Question);
            // UserRows draws its rows from a pool made with a template like these, so what a
            // builder sets up must still hold when the same row shows another user.
            made.RequestTemplate = new Template("Request", BuildRequest);
            made.FriendTemplate = new Template("Friend", BuildFriend);
            made.SearchUserTemplate = new Template("Hit", BuildHit);
            made.AddFriendPopup = BuildPopup<AddFriendPopup>(popupsOver.Child("Add friend"), "friends.add", Sign.Share, Paints.Green);
            made.RemoveFriendPopup = BuildPopup<RemoveFriendPopup>(popupsOver.Child("Remove friend"), "friends.remove", Sign.Bin, Paints.Red);
        }).Inactive();
    }

    /// <summary>
    /// The stem in terms leads to three texts: "friends.remove" gives "friends.remove.title",
    /// "friends.remove.ask" and "friends.remove.confirm". The sign and the paint are for the
    /// Confirm button alone, as Cancel looks the same in both popups.
    /// </summary>
    private static T BuildPopup<T>(EngineObject home, string terms, Sign sign, Color paint)
        where T : FriendPopup, new()
    {
        var (dialog, close) = home.Question(terms + ".title");
        return home.AddComponent<T>(popup =>
        {
            popup.AvatarImage = dialog.Paper.Portrait(size: 140);
            popup.UserName = dialog.Paper.Text("Name", "", Letters.Heading.Centered);
            dialog.Message().Localized(terms + ".ask");
            popup.CloseButton = close;
            popup.CancelButton = dialog.Answers.TermButton("Cancel", "UI/Cancel", Sign.Close, Paints.Grey);
            popup.ConfirmButton = dialog.Answers.TermButton("Confirm", terms + ".confirm", sign, paint);
        });
    }

    private static SearchBar BuildSearch(RectTransform bar)
    {
        bar.Row(Sizes.Tight);
        var field = bar.Field<CustomInputField>("Field").GrowWide();
        // The side margins keep the typed text off the glass at the left and the Clear button at
        // the right, so they must change along with those two.
        field.Label!.Transform.Parent!.Stretch(left: 54, right: Sizes.Line, top: 12, bottom: 10);
        ((Label)field.Placeholder!).Localized("friends.search");
        // SearchBar gets this picture's sprite as InactiveGlass, so the name is given here only.
        var glass = field.Picture("Kivo/Ui/GlassInactive").Left(left: 14);
        var clear = field.Place("Clear").Right(right: 4, width: 48, height: 48).Pressable();
        clear.Picture(Sign.Erase, size: 30).Center().Tinted(Paints.Grey);
        return bar.With<SearchBar>(made =>
        {
            (made.Field, made.Glass) = (field, glass);
            (made.ActiveGlass, made.InactiveGlass) = (bar.World.Sprite("Kivo/Ui/GlassActive"), glass.Sprite!);
            // Both buttons wait unseen until SearchBar.ShowButtons brings them out.
            made.ClearButton = clear.With<Button>().Inactive();
            made.CancelButton = bar.TermButton("Cancel", "UI/Cancel", Sign.Back, Paints.Grey).Sized(height: Sizes.Line).Inactive();
            (made.SelectedColor, made.DeselectedColor) = (Paints.Ink, Paints.FaintInk);
        });
    }

    private static void BuildRequest(EngineObject home)
    {
        var (row, panel) = BuildRow<FriendRequestElement>(home, remark: "friends.asks");
        panel.Tinted(Color.Lerp(Paints.Paper, Paints.Yellow, 0.45f));
        row.NoButton = panel.Button("No", Sign.Close, Paints.Grey);
        row.YesButton = panel.Button("Yes", Sign.Tick, Paints.Green);
    }

    private static void BuildHit(EngineObject home)
    {
        var (row, panel) = BuildRow<SearchUserElement>(home);
        row.AddButton = panel.Button("Add", Sign.Plus, Paints.Green);
        var sent = panel.Term("friends.sent", Letters.Small.Bold.OneLine).Inactive();
        // The label shows exactly while the Add button is hidden. SearchUserElement therefore only
        // switches the button, and a row that is filled again loses the label by itself.
        panel.Following(() => sent.Object.SetActive(!row.AddButton.Object.ActiveSelf));
    }

    private static void BuildFriend(EngineObject home)
    {
        var (row, panel) = BuildRow<FriendElement>(home);
        panel.Picture(Sign.Previous, size: 20).Tinted(Paints.Cut);
        panel.Picture(Sign.Grip, size: 28).Turned(90).Tinted(Paints.Cut);

        // Picture and name stay in sight while the panel slides under them: the user must see whom they remove.
        var line = panel.GetComponent<LayoutGroup>()!;
        // The right padding stays at 12 and serves as the resting value. With the panel at x =
        // -100 the left padding becomes 12 + 100 = 112, so the content still starts 12 units from
        // the row's edge.
        panel.Following(() => line.Padding = line.Padding with { Left = line.Padding.Right - panel.RectTransform.AnchoredPosition.X });

        // Lies behind the panel at the right end and comes into sight as the panel slides left.
        // The key is 108 of its 132 units wide, which leaves 12 on either side.
        var remove = row.Clipping().Place("Remove").AlongRight(width: 132).Behind().Pressable();
        var key = remove.Key("Key", Sign.Bin, Paints.Red).Center(y: 2, width: 108, height: Sizes.Button);
        (row.Panel, row.RemoveButton) = (panel.RectTransform, remove.With<Button>());
        // The whole strip is the button and the key is only its look, so the key has to copy the
        // button's state.
        key.Following(() => key.IsLocked = !row.RemoveButton.Interactable);
    }

    /// <summary>
    /// Returns the component, which sits on home, together with the panel below it, where callers
    /// add their buttons after the name. A remark becomes a second line under the name; without one
    /// the name stands alone.
    /// </summary>
    private static (T Row, Image Panel) BuildRow<T>(EngineObject home, string? remark = null)
        where T : UserRow, new()
    {
        var panel = home.Place().Sized(height: RowHeight).Tile("Panel").Row(12, Border.Of(sides: 12));
        var avatar = panel.Portrait(size: 68);
        var words = panel.Place("Words").Column().GrowWide();
        var name = words.Text("Name", "", Letters.Body.Bold.OneLine);
        if (remark is not null)
            words.Term(remark, Letters.Small.OneLine);
        return (home.AddComponent<T>(row => (row.AvatarImage, row.NameText) = (avatar, name)), panel);
    }
}
