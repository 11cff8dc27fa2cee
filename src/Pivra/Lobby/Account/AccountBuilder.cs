using Cardboard;
using Pivra;

namespace Halix;

public static class AccountBuilder
{
    /// <summary>The button in the lobby's upper left corner, under the menus, and the panel that it opens.</summary>
    public static void Build(World world)
    {
        var corner = world.PanelCanvas("Login", CanvasOrder.Panels - 1).Place("Corner").Stretch();
        var button = corner.Button("Account", Sign.Person).TopLeft(left: Sizes.Gap, top: Sizes.Gap).Sounding().Inactive();
        var mark = button.Picture("Disc", width: 30).Named("Logged in").TopRight(right: -12, top: -10).Tinted(Paints.Green);
        mark.Picture(Sign.Tick, size: 18).Tinted(Color.White);
        corner.With<LobbyLoginButton>(made => (made.LogInButton, made.LoggedInMark) = (button, mark.Object));
        corner.With<HideIfOffline>();
        corner.Panel<UIPanel>().VisibleAtStart();
        BuildPanel(world.PanelCanvas("Account", CanvasOrder.Dialog));
    }

    /// <summary>A paper over all of its parent, with a button to log in.</summary>
    /// <param name="contextName">Where it stands, for the usage tracking.</param>
    public static NotLoggedInPage NotLoggedInPage(this Component parent, string contextName)
    {
        var paper = parent.Paper("Not logged in").Stretch().Column(spacing: 20, Border.All(Sizes.Wide), Align.Center, Align.Center);
        paper.Picture("Menu/Account", width: 300);
        var message = paper.Text("Message", "", Letters.Body.Centered);
        var button = paper.Button("Log in", Sign.Person, Paints.Green).Captioned("").Sounding();
        var page = paper.With<NotLoggedInPage>(made => made.MessageText = message);
        paper.With<ContextualLoginButton>(made => (made.LogInButton, made.ButtonText, made.MessageText, made.ContextName) = (button, button.Caption(), message, contextName));
        return page;
    }

    private static void BuildPanel(Canvas canvas)
    {
        var popup = canvas.Popup("Account panel", width: 560);
        var dialog = popup.Dialog;
        dialog.Heading().Saying("Account.Title");
        var logo = dialog.Paper.Place("Logo").Column(spacing: 12, across: Align.Center);
        logo.Picture("Menu/Account", width: 250);
        var invitation = logo.Text("Invitation", "", Letters.Body.Centered);
        var frame = dialog.Paper.Picture("Disc", width: 190).Named("Avatar").Tinted(Paints.Yellow);
        var avatar = frame.Picture("Picture", canvas.World.Sprite(Sign.Person)).Inset(24);
        var name = dialog.Paper.Text("Nickname", "", Letters.Title);

        popup.Panel<KivoIntegrationServicePanel>(made =>
        {
            (made.ContentTransform, made.Logo, made.Invitation, made.AvatarContainer, made.AvatarImage, made.NickNameText) = (popup.Content, logo.Object, invitation, frame.Object, avatar, name);
            made.RegisterButton = dialog.Answers.Button("Register", Sign.Plus).Saying("Account.Register").Sounding();
            made.LogInButton = dialog.Answers.Button("Log in", Sign.Person, Paints.Green).Saying("Account.LogIn").Sounding();
            made.LogOutButton = dialog.Answers.Button("Log out", Sign.Exit, Paints.Red).Saying("Account.LogOut").Sounding();
            made.CloseButton = dialog.Board.Button("Close", Sign.Close, Paints.Grey).TopRight(right: -22, top: -22).OutOfLine().Sounding(EAudioClip.ButtonBack);
        });
    }
}
