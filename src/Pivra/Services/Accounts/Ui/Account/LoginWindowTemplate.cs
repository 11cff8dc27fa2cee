using Cardboard;

namespace Kivo.Core.UI;

internal static class LoginWindowTemplate
{
    public static void Build(EngineObject home)
    {
        var frame = WindowFrame.Build(home, "account.title", width: 1080);
        var window = home.AddComponent<LoginWindow>();
        window.SafeAreaElements = [frame.Room.GetComponent<SafeAreaElement>()!];
        window.BackButton = frame.Back;
        window.SettingsButton = frame.Room.Button("Settings", Sign.Gear).TopRight(right: Sizes.Gap, top: Sizes.Gap);

        var inside = frame.Board.Place("Inside").Stretch();
        inside.Fill(WindowFrame.BelowHeading);
        BuildWelcome(inside, window);
        BuildUser(inside, window);
        window.NoConnectivityPanel = BuildNoConnection(frame.Room);
        window.EditProfilePanel = BuildEditProfile(window.Child("Edit profile"));
        home.SetActive(false);
    }

    private static void BuildWelcome(RectTransform inside, LoginWindow window)
    {
        var paper = inside.Paper("Logged out").Stretch().Column(Sizes.Wide, Border.All(Sizes.Wide), across: Align.Center, along: Align.Center);
        paper.Term("account.welcome", Letters.Title);
        paper.Term("account.description", Letters.Body.Centered).Sized(width: 720);

        var gains = paper.Place("Gains").Row(Sizes.Wide, along: Align.Center).Sized(height: 250);
        AddGain(gains, "account.gain.friends", Sign.Friends, Paints.Purple, tilt: 2.5f);
        AddGain(gains, "account.gain.badges", Sign.Star, Paints.Orange, tilt: -1.5f);
        AddGain(gains, "account.gain.projects", Sign.Cloud, Paints.Blue, tilt: 2);

        var ways = paper.Place("Ways").Row(Sizes.Wide, along: Align.Center);
        window.RegisterButton = ways.Button("Register", Sign.Plus).Large(width: 350);
        window.RegisterButton.Caption().Localized("account.register");
        window.LoginButton = ways.Button("Log in", Sign.Person, Paints.Green).Large(width: 350);
        window.LoginButton.Caption().Localized("account.login");
        window.NotLoggedInPanel = paper.Inactive().Object;
    }

    private static void AddGain(RectTransform row, string term, Sign sign, Color paint, float tilt)
    {
        var card = row.Board(term).Sized(width: 236, height: 220).Turned(tilt);
        card.Patch("Paint", paint).AlongTop(height: 116, top: Sizes.Gap, left: Sizes.Gap, right: Sizes.Gap).Picture(sign, size: 80).Center().Tinted(Color.White);
        card.Term(term, Letters.Caption).AlongBottom(height: 64, bottom: Sizes.Gap, left: Sizes.Tight, right: Sizes.Tight);
        card.Tape();
    }

    private static void BuildUser(RectTransform inside, LoginWindow window)
    {
        const float cardWidth = 276;
        var view = inside.Place("Logged in").Stretch();
        var card = view.Paper("User").AlongLeft(cardWidth).Column(Sizes.Gap, Sizes.OnPaper, across: Align.Center, along: Align.Center);
        card.Tape();
        window.AvatarImage = card.Portrait(size: 220);
        window.AvatarName = card.Text("Name", "", Letters.Heading.Centered).Sized(width: cardWidth - 40, height: 76);
        window.EditProfileButton = card.TermButton("Edit", "account.edit", Sign.Pencil, Paints.Blue);

        var right = view.Place("Pages").Stretch(left: cardWidth + Sizes.Wide);
        var tabs = right.Place("Tabs").AlongTop(Sizes.Button).Row(Sizes.Tight, across: Align.Fill);
        window.FriendsTab = AddTab<FriendsUiTab>(tabs, "Friends tab", "friends.title", Sign.Friends);
        window.BadgesTab = AddTab<BadgesUiTab>(tabs, "Badges tab", "badges.title", Sign.Star);

        var paper = right.Paper("Page").Stretch(top: Sizes.Button + Sizes.Tight);
        window.FriendsFragment = FriendsTemplate.Build(paper.Place("Friends").Inset(Sizes.Gap), popupsOver: window);
        window.BadgesFragment = BadgesTemplate.Build(paper.Place("Badges").Inset(Sizes.Gap));
        window.LoggedInPanel = view.Inactive().Object;
    }

    private static T AddTab<T>(RectTransform tabs, string name, string term, Sign sign)
        where T : UiTab, new()
    {
        var patch = tabs.Patch(name, Paints.Pale).GrowWide().Row(12, along: Align.Center).Pressable(shrinksBy: 0.03f);
        var icon = patch.Picture(sign);
        var text = patch.Term(term, Letters.Caption.OneLine);
        patch.With<Button>();
        return patch.With<T>(tab =>
        {
            (tab.Background, tab.Icon, tab.Text) = (patch, icon, text);
            tab.Selected = new(Paints.Yellow, icon.Sprite, Paints.Ink);
            tab.NotSelected = new(Paints.Pale, icon.Sprite, Paints.Ink);
        });
    }

    private static EngineObject BuildNoConnection(RectTransform room)
    {
        var banner = room.Patch("No connection", Paints.Orange).Bottom(bottom: Sizes.Gap, height: Sizes.Button).Row(Sizes.Gap, Border.Of(sides: Sizes.Wide)).HugWidth();
        banner.Picture(Sign.Warning);
        banner.Term("account.offline", Letters.Caption.OneLine);
        banner.Animated(Plans.Appearing(Motions.Usual, Motions.Pop()));
        return banner.Inactive().Object;
    }

    private static EditProfilePanel BuildEditProfile(EngineObject home)
    {
        var (dialog, close) = home.Question("profile.title");
        dialog.Paper.Picture(Sign.Pencil, size: 72).Tinted(Paints.Blue);
        dialog.Message().Localized("profile.ask");
        return home.AddComponent<EditProfilePanel>(panel =>
        {
            panel.CloseButton = close;
            panel.CancelButton = dialog.Answers.TermButton("Cancel", "UI/Cancel", Sign.Close, Paints.Grey);
            panel.EditProfileButton = dialog.Answers.TermButton("Open page", "profile.open", Sign.Globe, Paints.Green);
        });
    }
}
