/*
 * Lays out the inbox of shared projects in the side drawer, and the parcel in the lobby. Build
 * makes the fixed parts and hands them to an InboxMenu, together with the template for a friend's
 * group. BuildGroup passes the card template on to InboxItemFriend, which creates a card for each
 * project, and BuildCard wires the buttons and pictures to an InboxItemProject. The code here only
 * sets the starting state; those components fill in names, pictures and visibility later.
 */
using Cardboard;
using Halix;

namespace Pivra.Services.Sync;

public static class InboxBuilder
{
    private static readonly Template FriendGroup = new("Friend", BuildGroup);
    private static readonly Template ProjectCard = new("Project", BuildCard);

    /// <summary>
    /// InboxItemProject falls back to CreativeCanvas for a build name it doesn't know, so that
    /// entry also serves as the picture for unknown models.
    /// </summary>
    private static readonly Dictionary<ModelType, string> Portraits = new()
    {
        [ModelType.Halixo] = "models/halixo",
        [ModelType.Cat] = "models/cat",
        [ModelType.Guitar] = "models/guitar",
        [ModelType.Factory] = "models/factory",
        [ModelType.Vehicle] = "models/vehicle",
        [ModelType.QuellithRemix] = "models/quellithremix",
        [ModelType.BrennicRemix] = "models/brennicremix",
        [ModelType.CreativeCanvas] = "models/walker",
    };

    /// <summary>Fills the drawer's lower tab, and puts the counter on it.</summary>
    public static void Build(SideDrawer drawer)
    {
        SideDrawers.Heading(drawer.Secondary).Named("Header").Saying("Sharing/Inbox");
        // The list, the empty note and the login page share this one area, so InboxMenu gets all
        // three to choose between.
        var room = drawer.Secondary.Place("Inbox").Stretch(top: SideDrawers.BelowHeading);
        var list = room.List("Friends", spacing: Sizes.Gap).Stretch();
        var empty = SharingBuilder.EmptyNote(room, "Sharing/InboxEmpty", page => page.Picture(SharingBuilder.ParcelPicture, width: 170).Tinted(Color.White.WithAlpha(0.45f)));
        var notLoggedIn = room.NotLoggedInPage("SharingInbox");

        var badge = drawer.Panel.SecondaryTab.Picture("Disc", width: 38).Named("Badge").OutOfLine().TopLeft(left: -16, top: -12).Tinted(Paints.Red).PassingHits();
        badge.Animated(Plans.Appearing(Motions.Slow, Motions.Pop(from: 0)));
        var counter = badge.Text("Count", "", Letters.Small.Bold.Centered.OneLine).Tinted(Color.White);
        // Switched off with an empty counter, so no bare red disc shows before there is something
        // to count. The counter is the badge's child and goes with it.
        badge.Inactive();

        drawer.Group.With<InboxMenu>(made =>
        {
            (made.FriendGroup, made.Content, made.EmptyPage, made.NotLoggedInPage) = (FriendGroup, list.Content!, empty, notLoggedIn.Object);
            (made.CounterText, made.RightSidePanel) = (counter, drawer.Panel);
        });
    }

    /// <summary>The parcel that hops in front of the creative canvas.</summary>
    public static void BuildLobbyParcel(RectTransform spot)
    {
        // The place has no size and serves as a point for the picture to sit on. LobbyParcel is
        // put on this place, not on the picture.
        var place = spot.Place("Received parcel").Center(x: 128, y: -48, width: 0, height: 0);
        var parcel = place.Picture(SharingBuilder.ParcelPicture, width: 144).Center().HeldAt(0.5f, 0.06f);
        var wiggle = parcel.Swinging(degrees: 9, seconds: 0.7f);
        (wiggle.PlayOnAwake, wiggle.IsLoopable, wiggle.DelayInLoop, wiggle.Delay) = (true, true, true, 1.6f);
        place.With<LobbyParcel>();
    }

    private static void BuildGroup(EngineObject home)
    {
        var group = home.Sliced("Well").Column(Sizes.Tight, Border.All(10));
        // The clear area makes the whole row pressable, not just the avatar or the arrow, and it
        // carries the toggle.
        var head = group.Area("Head", Color.Clear).Sized(height: Sizes.Button).Pressable(shrinksBy: 0.02f);
        var avatar = SharingBuilder.AvatarIn(head.Picture("Disc", width: Sizes.Button).Left(left: 2).Tinted(Paints.Paper));
        var name = head.Text("Name", "", Letters.Heading.OneLine).Stretch(left: 80, right: 56);
        var arrow = head.Picture(Sign.Down, size: 30).Right(right: Sizes.Gap).PivotAt(0.5f, 0.5f);
        var toggle = head.With<Toggle>().Sounding();
        // The arrow points down, unturned, while the group is open, and is turned by 90 degrees
        // when it is folded.
        head.Following(() => arrow.Turned(toggle.IsOn ? 0 : 90));
        // InboxItemFriend switches this column off when folding. The head stays outside it, or
        // there would be nothing left to press to unfold the group.
        var cards = group.Place("Projects").Column(Sizes.Tight);
        group.With<InboxItemFriend>(made =>
        {
            (made.Avatar, made.NickName, made.ExpandCollapseToggle) = (avatar, name, toggle);
            (made.Content, made.ProjectItem) = (cards, ProjectCard);
        });
    }

    private static void BuildCard(EngineObject home)
    {
        var card = home.Paper().Sized(height: 136);
        // The brush is only there until Setup has the portrait show the project's model. The
        // picture ends at 12 + 116 = 128, which leaves 12 before the name and the answers at 140.
        var model = card.Picture(Sign.Brush).Named("Model").Left(left: 12, y: 1, width: 116, height: 116).Tinted(Paints.Pale);
        model.KeepsAspect = true;
        var name = card.Text("Name", "", Letters.Body.Bold.OneLine).AlongTop(36, top: 12, left: 140, right: Sizes.Gap);

        var answers = card.Place("Answers").AlongBottom(Sizes.Button, bottom: 16, left: 140, right: Sizes.Gap).Row(12, along: Align.End);
        var reject = answers.PlaceOfQuestion().ShellButton("Refuse", Sign.Close, Paints.Grey);
        var take = answers.ShellButton("Take", Sign.Tick, Paints.Green).Saying("Sharing/Take");
        // Starts switched off, since AskToConfirm shows either this button or the refusing one.
        var confirm = card.ShellButton("Throw away", Sign.Bin, Paints.Red).BottomLeft(left: 38, bottom: 16).Inactive();

        // Stays off until the project is taken. WrapUp then plays the modifiers added below and
        // waits for all of them to end, so one that loops would keep the card from ever leaving.
        var parcel = card.Picture(SharingBuilder.ParcelPicture, width: 140).Left(left: 0, y: 2).PivotAt(0.5f, 0.5f).Inactive();
        parcel.Pop(from: 0, seconds: Motions.Slow);
        parcel.Swinging(degrees: 12, seconds: 0.8f);

        var portrait = model.With<ModelPortrait>(made => made.Bundles = Portraits);
        // The fade and the pop are the panel's motions for Show and Hide. A card that leaves
        // visibly is removed once it has become invisible.
        card.Panel<InboxItemProject>(made =>
        {
            (made.ModelImage, made.ProgramName, made.Parcel) = (portrait, name, parcel.Object);
            (made.DownloadButton, made.RejectButton, made.ConfirmRejectButton) = (take, reject, confirm);
        }).ShownBy(card.Fade(Motions.Quick), card.Pop(from: 0.85f));
    }
}
