/*
 * Shows the logged-in user and offers the account operations, with the outcome of the latest one
 * below the name. Build lays out the card once; what changes later is handed over as functions
 * that read the service, so no copy of the login state is kept here. Buttons start an operation,
 * some behind the parental gate, and Report turns its promise into the text in news.
 */
using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Kivo.Accounts;
using Kivo.Core.Promises;
using Pivra;

namespace Desktop.Developers;

/// <summary>Who is logged in, and every way to change that.</summary>
internal sealed class AccountCard(KivoIntegrationHandler services)
{
    private const float AvatarSize = 168;

    /// <summary>
    /// One text shared by all operations and the gate, so whichever writes last is seen.
    /// </summary>
    private string news = "";
    /// <summary>
    /// Tells "not known yet" from "nobody": until the service has initialized, a missing user reads
    /// as "Just a moment…". Build has to subscribe before that event is raised, or the flag stays
    /// false.
    /// </summary>
    private bool isChecked;

    private IKivoIDService Account => services.KivoidService;

    private IUserProfile? User => Account.IsAuthenticated ? services.ProfileService.UserProfile : null;

    public void Build(Transform parent)
    {
        Account.OnInitialized += () => isChecked = true;

        var card = parent.Card("Account");
        var portrait = card.Place("Portrait").GrowHigh();
        var nobody = portrait.Picture(Sign.Person, AvatarSize * 0.8f).Center().Tinted(Paints.Pale);
        var avatar = portrait.Add<RawImage>("Avatar").Center(width: AvatarSize, height: AvatarSize);
        portrait.Following(() =>
        {
            // The texture is null without a user, and also while a user has no avatar. Either way
            // the person sign takes its place.
            avatar.Texture = User?.Avatar;
            avatar.Enabled = avatar.Texture is not null;
            nobody.Enabled = !avatar.Enabled;
        });
        card.Text("User", "", Letters.Heading.Centered.OneLine).Showing(() => User?.DisplayName ?? (isChecked ? "Nobody is logged in" : "Just a moment…"), name => name);
        card.Text("News", "", Letters.Small.Centered).Sized(height: 64).Showing(() => news, text => text);

        var enter = card.Pair();
        AddAction(enter, "Log in", Paints.Green, isForUser: false, () => PassGate(() => Report("Log in", Account.Login(adult: true))));
        AddAction(enter, "Register", Paints.Blue, isForUser: false, () => PassGate(() => Report("Register", Account.Register(adult: true))));
        var pages = card.Pair();
        AddAction(pages, "Profile", Paints.Blue, isForUser: true, () => Report("Profile", Account.EditProfile()));
        AddAction(pages, "Consent", Paints.Blue, isForUser: true, () => Report("Consent", Account.InitiateSorel()));
        var others = card.Pair();
        // Made without AddAction, so that help can be reached whether or not somebody is logged
        // in.
        others.Action("Help page").OnClick(() => PassGate(ShowHelp));
        AddAction(others, "Log out", Paints.Red, isForUser: true, () => Report("Log out", Account.Logout()));
    }

    private void AddAction(Transform pair, string text, Color paint, bool isForUser, Action act)
    {
        var button = pair.Action(text, paint).OnClick(act);
        // Equality covers both kinds of button: logged out, false == false enables "Log in", while
        // false == true disables "Log out".
        button.Following(() => button.Interactable = Account.IsAuthenticated == isForUser);
    }

    private void PassGate(Action next) => services.ShowParentalGate(next, () => news = "The gate stayed shut.");

    private void ShowHelp() => services.World.Browser.Open(
        services.GetEndPointURL(EndPointIdentifiers.ConnectionSupport, services.LocalizationManager.CurrentLocale.SiteCoreLocale, ContentType.Application));

    private void Report(string what, Promise operation)
    {
        // Written before subscribing, so that a promise which has already completed can't have its
        // result overwritten by "under way".
        news = $"{what}: under way…";
        operation.OnCompleted(() => news = operation.Error is { } error ? $"{what}: rejected. {error.Message}" : $"{what}: done.");
    }
}
