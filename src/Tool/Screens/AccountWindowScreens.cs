/*
 * Lists screens of the account, friends, legal and registration windows, each as a name with a
 * recipe that brings a simulated world to that state. The recipes call the app's own window
 * service directly and then act as a user would, by dragging and tapping objects found by name.
 * AsAda prepares accounts and a friend request before it opens the window, and Legal opens the
 * policy panel. Simulated time moves only when a recipe steps the world, so the waits between
 * actions are part of the recipes.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Kivo;
using Kivo.Core.Legal;
using Kivo.Core.UI;
using StandIns.Services;
using StandIns.Services.Browser;
using StandIns.Services.Server;
using static Tool.Screens.ServicesScreens;

namespace Tool.Screens;

/// <summary>The services' windows to which the app has no way.</summary>
internal static class AccountWindowScreens
{
    /// <summary>
    /// Builds a new list at each read, but the recipes do nothing until a screen is shown.
    /// </summary>
    public static IEnumerable<ListedScreen> All =>
    [
        Listed("account-logged-out", (_, _) => Ui.ShowWindow()),
        Listed("account-offline", (_, services) =>
        {
            // The network goes off first, so that the window already opens without it.
            services.Server.Switches.NoNetwork = true;
            Ui.ShowWindow();
        }),
        Listed("account-no-friends", (world, services) =>
        {
            LogIn(world, services, "Ada");
            Ui.ShowWindow();
        }),
        AsAda("account-friends", world => world.Drag("Friend(Clone)", by: new Vector2(-200, 0))),
        AsAda("account-loading", world => Tap(world, "Badges tab"), hanging: Hosts.Rewards),
        AsAda("account-remove-friend", world =>
        {
            // Remove is tapped only after the row has been dragged aside, the state that
            // account-friends shows by itself.
            world.Drag("Friend(Clone)", by: new Vector2(-200, 0));
            Tap(world, "Remove");
        }),
        AsAda("account-search", _ => Ui.OpenFriendsWindow("Sprocket")),
        AsAda("account-search-nobody", _ => Ui.OpenFriendsWindow("Rumpelstiltskin")),
        AsAda("account-add-friend", world =>
        {
            Ui.OpenFriendsWindow("Sprocket");
            Tap(world, "Add");
        }),
        AsAda("account-badges", world => Tap(world, "Badges tab")),
        AsAda("account-badge", world => Tap(world, "Badges tab", "Badge(Clone)")),
        AsAda("account-edit-profile", world => Tap(world, "Edit")),
        AsAda("account-settings", world => Tap(world, "Room/Settings", "Music")),
        Legal("account-legal", _ => { }),
        Legal("account-privacy", panel => panel.OpenDetailedPolicy(PolicyType.Privacy, splitIntoMultipleTexts: true)),
        Legal("account-licence", panel => panel.OpenDetailedPolicy(PolicyType.NotoFont, splitIntoMultipleTexts: true)),
        Legal("account-languages", panel => panel.OpenLanguageMenu()),
        Listed("account-remote-control", (_, _) =>
        {
            // Remote control is switched on before the panel opens, and two steps down then move
            // the selection within it.
            var remote = ControllerNavigation.Instance!;
            remote.HasRemoteControl = true;
            Ui.OpenPolicyPanel();
            remote.ProcessDirection(ControllerNavigation.Direction.DOWN);
            remote.ProcessDirection(ControllerNavigation.Direction.DOWN);
        }),
        Listed("account-register-set", (_, _) => Ui.ShowProductRegistrationWindow(null, null)),
        Listed("account-set-registered", (world, _) =>
        {
            Ui.ShowProductRegistrationWindowChina("tool", null, null);
            // Hands the scan page a ready result in place of a camera picture. The window must
            // exist as soon as the call above returns, since no time passes in between.
            world.FindComponent<ProductRegistrationWindowChina>()!.ScanPage.OnTaskFinished(new ZXing.Result("8001-demo", null, null, ZXing.BarcodeFormat.QR_CODE));
        }),
    ];

    /// <summary>
    /// Asks for the current root at each use, so no service is kept from a world that has gone.
    /// </summary>
    private static IIntegrationHubUIService Ui => KivoRoot.Instance!.integrationHubUIService;

    /// <summary>The window of a user with four friends, whom a fifth has asked.</summary>
    private static ListedScreen AsAda(string name, Action<World> go, string? hanging = null) => Listed(name, (world, services) =>
    {
        var ada = services.Accounts.Add("Ada");
        foreach (var friend in (string[])["Mira", "Jonas", "Captain Sprocket", "Sprocket Queen"])
            services.Accounts.Add(friend);

        // Noor asks for Ada's friendship, so she has to be logged in first. The request is made
        // inside Then, after the removal has succeeded, and the ten steps give both time to run
        // before Ada logs in.
        LogIn(world, services, "Noor");
        var friends = KivoRoot.Instance!.friendsListService;
        friends.RemoveFriend(ada.Id).Then(() => friends.RequestFriendship(ada.Id).Done()).Done();
        world.Step(10);
        LogIn(world, services, "Ada");

        // The fault is added after both logins, so it can hold up only what the window asks for,
        // not the preparation.
        if (hanging is not null)
            services.Server.Faults.Add(hanging, Fault.Hang);
        Ui.ShowWindow();
        // Gives the window half a second to build up before the recipe looks for things in it.
        world.StepSeconds(0.5);
        go(world);
    });

    /// <summary>
    /// The panel is looked up right after it is opened, with no step between, and is then passed to
    /// the recipe.
    /// </summary>
    private static ListedScreen Legal(string name, Action<PolicyPanel> go) => Listed(name, (world, _) =>
    {
        Ui.OpenPolicyPanel();
        go(world.FindComponent<PolicyPanel>()!);
    });

    /// <summary>
    /// Starts a login, answers its page and steps the world until the login is done. The page must
    /// be open in the tab as soon as Login returns, or the cast fails. An account of that name is
    /// reused, which is how Ada keeps her friends, and a missing one is added, as happens with
    /// Noor. The wait has to follow the choice, because the login depends on it.
    /// </summary>
    private static void LogIn(World world, SimulatedServices services, string name)
    {
        var login = KivoRoot.Instance!.kivoidService.Login(adult: true);
        var page = (LoginPage)services.Tab.Page!;
        page.Choose(services.Accounts.All.FirstOrDefault(account => account.Name == name) ?? services.Accounts.Add(name));
        world.StepUntil(() => login.IsDone);
    }

    /// <summary>
    /// Waits before a tap, not after it, so that what the previous tap opened can appear. Two names
    /// take one second, and nothing is waited for after the last.
    /// </summary>
    private static void Tap(World world, params string[] names)
    {
        foreach (var name in names)
        {
            world.StepSeconds(0.5);
            world.Tap(name);
        }
    }
}
