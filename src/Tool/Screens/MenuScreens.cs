using Engine.Input;
using Engine.Objects;
using Halix;
using Pivra;
using StandIns.Services.Browser;
using StandIns.Services.Server;

namespace Tool.Screens;

/// <summary>The model menu and the panels over the lobby, in the whole app.</summary>
internal static class MenuScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("menu-themes", stage => Open(stage, ModelType.Cat)),
        new("menu-themes-earned", stage => Open(stage, ModelType.Cat, done: [211, 212, 213])),
        new("menu-activities", stage => Tap(Open(stage, ModelType.Cat, done: [211]), "Theme 210")),
        new("menu-one-theme", stage => Open(stage, ModelType.GettingStarted)),
        new("menu-account-logged-in", stage => Tap(LogIn(stage), "Corner/Account")),
        new("menu-news", stage => News(stage)),
        new("menu-news-last-page", stage => Tap(News(stage), "Pager/Next", "Pager/Next")),
        new("menu-settings", stage => Tap(Lobby(stage), "Primary")),
        new("menu-settings-advanced", stage => Tap(Lobby(stage), "Primary", "Advanced", "Reset")),
        new("menu-settings-reset", stage =>
        {
            var world = Tap(Lobby(stage), "Primary", "Advanced", "Reset");
            world.StepSeconds(1);
            Tap(world, "Progress/Confirm");
        }),
        new("menu-settings-languages", stage => Tap(Lobby(stage), "Primary", "Language")),
        new("menu-settings-legal", stage => Tap(Lobby(stage), "Primary", "Policies/Privacy")),
        new("menu-free-play", stage => Tap(Open(stage, ModelType.Cat, done: [211]), "Free-play box")),
        new("menu-account", stage => Tap(Lobby(stage), "Corner/Account")),
        new("menu-account-failed", stage =>
        {
            var world = Tap(Lobby(stage), "Corner/Account");
            UIManager.Instance.Get<KivoIntegrationServicePanel>()!.Register();
            ((LoginPage)stage.Whole.Services.Tab.Page!).Create("Captain Sprocket", false);
            Settle(world);
        }),
        new("menu-videos", stage => Tap(Lobby(stage), "Videos tab")),
        new("menu-videos-failed", stage =>
        {
            stage.Whole.Services.Server.Faults.Add("contentpromotion", Fault.Unreachable);
            Tap(Lobby(stage), "Videos tab");
        }),
    ];

    private static World Lobby(Stage stage)
    {
        var whole = stage.Whole;
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        whole.ToLobby();
        return Settle(whole.World);
    }

    private static World Open(Stage stage, ModelType model, int[]? done = null)
    {
        var world = Lobby(stage);
        foreach (var id in done ?? [])
            DataStorage.GetActivity(id)!.SetCompleted(true);
        LobbyRoot.Instance.GetModelButton(model)!.OnClick();
        return Settle(world);
    }

    private static World LogIn(Stage stage)
    {
        var world = Lobby(stage);
        KivoIntegrationHandler.Instance.KivoidService.Login(adult: true).Done();
        ((LoginPage)stage.Whole.Services.Tab.Page!).Create("Captain Sprocket", true);
        world.StepSeconds(1);
        return Settle(world);
    }

    private static World News(Stage stage)
    {
        var world = Lobby(stage);
        UIManager.Instance.Show<WhatsNewPanel>();
        return Settle(world);
    }

    private static World Tap(World world, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
        {
            world.Tap(name);
            Settle(world);
        }

        return world;
    }

    /// <summary>The input is off during shows, but may be on for a frame between two of them.</summary>
    private static World Settle(World world)
    {
        var calm = 0;
        world.StepUntil(() => (calm = UIManager.Instance.InputEnabled ? calm + 1 : 0) > 50, 30);
        return world;
    }
}
