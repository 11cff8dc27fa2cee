using Cardboard;
using Halix;

namespace Pivra.Services.Sync;

/// <summary>The lobby's panels for sending: the share panel, the two warnings about recorded sounds, and the bar.</summary>
public static class SharingBuilder
{
    internal const string ParcelPicture = "Projects/Parcel";

    private const float CardWidth = 152, CardHeight = 176;

    private static readonly Template FriendCard = new("Friend", BuildFriendCard);

    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("Sharing", CanvasOrder.SidePanels + 1);
        BuildSharePanel(canvas);
        BuildBar(canvas);

        var warnings = world.PanelCanvas("Sound warnings", CanvasOrder.Dialog);
        BuildWarning<ShareWarningPanel>(warnings, "Share warning", ["Sharing/ContainsUserSounds"], Sign.Share, "Sharing/SendWithoutUserSounds", (made, button) => made.ConfirmButton = button);
        BuildWarning<SyncWarningPanel>(
            warnings, "Sync warning", ["Sharing/NoUserSoundSync", "Sharing/KivoProtectsYou", "Sharing/DuplicateWithoutUserSounds"], Sign.Copy,
            "Connection/InsertBatteries/buttonOk", (made, button) => made.DuplicateButton = button);
    }

    /// <summary>A friend's avatar, with a stranger in its place until that has come.</summary>
    internal static Image AvatarIn(Image disc) => disc.Picture(Sign.Person).Named("Avatar").Inset(disc.RectTransform.Width * 0.1f);

    /// <summary>Tells kindly that a list is empty.</summary>
    internal static EngineObject EmptyNote(Component parent, string key, Action<RectTransform> draw)
    {
        var page = parent.Paper("Nothing here").Stretch().Column(spacing: 20, Border.All(Sizes.Wide), Align.Center, Align.Center);
        draw(page);
        page.Text("Message", "", Letters.Body.Centered).Saying(key);
        return page.Inactive().Object;
    }

    private static void BuildSharePanel(Canvas canvas)
    {
        var overlay = canvas.Shade().Named("Share overlay").With<Button>();
        var dimming = overlay.Fade();
        dimming.BlockRaycastWhenVisible = true;

        var board = canvas.Board("Share panel").Center(y: -24, width: 760, height: 588);
        board.TapedHeading("").Saying("Sharing/ShareWith");
        board.Picture(ParcelPicture, width: 150).TopLeft(left: -46, top: -74).Turned(10).PassingHits();
        var room = board.Place("Room").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: 56, bottom: 124);
        var cards = room.Well("Well").Stretch().Scroller<ScrollView>("Friends").Inset(4).Content!
            .Grid(CardWidth, CardHeight, spacing: 12, Border.All(Sizes.Gap)).HugHeight();
        var noFriends = EmptyNote(room, "Sharing/NoFriends", page => page.Picture(Sign.Friends, size: 120).Tinted(Paints.Purple));
        var notLoggedIn = room.NotLoggedInPage("ShareToFriendsList");
        EngineObject[] tapes = [board.Tape().TopRight(right: -26, top: 8).Turned(-40).Object, board.Tape().BottomLeft(left: -30, bottom: 12).Turned(-40).Object];

        var answers = board.Place("Answers").AlongBottom(Sizes.Button, bottom: 40, left: Sizes.Wide + Sizes.Gap, right: Sizes.Wide).Row(Sizes.Gap);
        var everybody = answers.ShellToggle("Everybody", Sign.Friends, Paints.Purple).Saying("Sharing/SelectAll");
        answers.Spacer();
        var close = answers.ShellButton("Close", Sign.Close, Paints.Grey);
        var send = answers.ShellButton("Send", Sign.Share, Paints.Green).Saying("Sharing/Send");

        var panel = board.Panel<UIFriendsListPanel>(made =>
        {
            (made.OverlayButton, made.OverlayAnimation, made.CardBoardDecorations) = (overlay, dimming, tapes);
            (made.FriendRow, made.Content, made.NoFriendsPage, made.NotLoggedInPage) = (FriendCard, cards, noFriends, notLoggedIn.Object);
            (made.SelectAllToggle, made.AcceptButton) = (everybody, send);
        }).ShownBy(board.Fade(), board.Pop());
        close.OnClick(panel.Collapse);
    }

    private static void BuildFriendCard(EngineObject home)
    {
        var card = home.Paper().Pressable();
        var chosen = card.Patch("Chosen", Paints.Yellow).Inset(5).Inactive();
        var avatar = AvatarIn(card.Picture("Disc", width: 108).Top(top: 14).Tinted(Paints.Board));
        var name = card.Text("Name", "", Letters.Caption.OneLine).AlongBottom(36, bottom: 14, left: 10, right: 10);
        var tick = card.Picture("Disc", width: 44).Named("Tick").TopRight(right: 4, top: 4).Tinted(Paints.Green).Inactive();
        tick.Animated(Plans.Appearing(Motions.Usual, Motions.Pop(from: 0)));
        tick.Picture(Sign.Tick, size: 26).Center().Tinted(Color.White);

        var toggle = card.With<Toggle>().Sounding();
        toggle.ValueChanged += isOn => Array.ForEach([chosen, tick], mark => mark.Object.SetActive(isOn));
        card.With<FriendListItem>(made => (made.Avatar, made.NickName, made.Toggle) = (avatar, name, toggle));
    }

    private static void BuildWarning<T>(Canvas canvas, string name, string[] textKeys, Sign sign, string buttonKey, Action<T, ButtonBehaviour> wire)
        where T : SoundWarningPanel, new()
    {
        var (root, content, dialog) = canvas.Popup(name, width: 680);
        var signs = dialog.Paper.Place("Signs").Row(Sizes.Gap, along: Align.Center);
        signs.Picture(Sign.Microphone, size: 72).Tinted(Paints.Purple);
        signs.Picture(Sign.Lock, size: 56);
        Array.ForEach(textKeys, key => dialog.Message().Saying(key));
        var close = dialog.Answers.ShellButton("Close", Sign.Close, Paints.Grey);
        var goOn = dialog.Answers.ShellButton("Go on", sign, Paints.Green).Saying(buttonKey);
        root.Panel<T>(made =>
        {
            (made.ContentTransform, made.CloseButton) = (content, close);
            wire(made, goOn);
        }).ShownBy(root.Fade(), dialog.Board.Pop());
    }

    /// <summary>It comes whenever the focus changes, so it must never be in a finger's way.</summary>
    private static void BuildBar(Canvas canvas)
    {
        var place = canvas.Place("Lobby bar").Bottom(bottom: 12, width: 440, height: 80);
        var note = place.Paper("Note").Stretch();
        note.With<CanvasGroup>().BlocksHits = false;
        note.Picture(Sign.Cloud, size: 52).Left(left: 20).Tinted(Paints.Blue);
        var text = note.Text("What", "", Letters.Small.Bold.OneLine).AlongTop(26, top: 11, left: 88, right: 22);
        var bar = note.LoadingBar("Bar").AlongBottom(24, bottom: 15, left: 86, right: 22);
        bar.ContentText = text;
        place.Panel<LobbyLoadingBar>(made => made.LoadingBar = bar).ShownBy(place.Slide(fromY: -120));
    }
}
