/*
 * Shows the account services with simulated ones behind them: dialogs, the parental gate, the
 * login tab and the developers' view. Listed sets up the table, the services and their scene, in
 * that order, and then runs the given action. InTab builds on it, waits for a page in the browser
 * tab and draws that tab. The login steps stack up, from AddOthers through ChooseAccount and LogIn
 * to Upgrade.
 */
using Desktop.Developers;
using Engine.Input;
using Engine.Objects;
using Kivo;
using Kivo.Core.Native;
using Kivo.Core.UI;
using StandIns;
using StandIns.Services;
using StandIns.Services.Browser;

namespace Tool.Screens;

internal static class ServicesScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        Listed("services-native-alert", (_, _) =>
            new DialogViewBridge().ShowDialog("", "Pivra may not use the camera. You can allow it in the settings.", "Settings", "Not now", null, null)),
        Listed("services-gate", (_, _) => Root.integrationHubUIService.ShowParentalGate(null)),
        Listed("services-gate-wrong", (world, _) => AnswerWrongly(world)),
        Listed("services-upgrade-dialog", (world, services) => LogIn(world, services, isVerified: false)),
        Listed("services-kill-switch", (_, services) => services.Server.Switches.KillSwitch = true),
        Listed("services-start-button", (_, _) => Root.integrationHubUIService.ShowButton()),
        InTab("services-tab-first-account", (_, _) => Root.kivoidService.Login(adult: true).Done()),
        InTab("services-tab-accounts", ChooseAccount),
        InTab("services-tab-upgrade", Upgrade),
        new("services-tab-help", ShowHelp),
        new("developers-services", ShowForDevelopers),
    ];

    /// <summary>
    /// Read anew at each use, and usable only once the services' scene has made the instance.
    /// </summary>
    private static KivoRoot Root => KivoRoot.Instance!;

    /// <summary>Over the bare table, with the services started.</summary>
    public static ListedScreen Listed(string name, Action<World, SimulatedServices> show) => new(name, stage =>
    {
        stage.Table();
        // The simulated services are made before the scene is loaded, so that they are in place
        // when it starts up.
        var services = StandIn(stage.World);
        stage.World.Scenes.LoadAdditive(ServicesBlueprints.Scene);
        show(stage.World, services);
    });

    private static ListedScreen InTab(string name, Action<World, SimulatedServices> open) => Listed(name, (world, services) =>
    {
        open(world, services);
        // A page may take some steps to arrive, and TabScene needs one to build from.
        world.StepUntil(() => services.Tab.Page is not null);
        world.Build(() => TabScene.Build(world, services.Tab));
    });

    private static void ShowHelp(Stage stage)
    {
        // The entry made here is shown at once and not listed, so its name can stay empty. Open
        // reads the display language each time, so a later call through Spoken fetches the page in
        // the language set by then.
        InTab("", (_, _) => Open()).Show(stage);
        stage.Spoken += Open;

        void Open() => stage.World.Browser.Open($"{Hosts.WebSite}{stage.World.Display.Language.ToLowerInvariant()}/help/connection");
    }

    private static SimulatedServices StandIn(World world) => new(world, Path.Combine(world.Folders.TemporaryCache, "services"), new Phone());

    /// <summary>It keeps the gate from closing, which it would do within the second that a screen is given.</summary>
    private static void AnswerWrongly(World world)
    {
        Root.integrationHubUIService.ShowParentalGate(null);
        var gate = world.FindComponent<ParentalGateWindow>()!;
        gate.AnswerField.Text = "99";
        // The first "99" is a trial. If it leaves no verdict, "0" is entered instead, otherwise
        // "99" is set again.
        gate.AnswerField.Text = gate.Verdict is null ? "0" : "99";
        gate.StopAllRoutines();
    }

    private static void AddOthers(SimulatedServices services)
    {
        services.Accounts.Add("Mira");
        services.Accounts.Add("Jonas");
        services.Accounts.Add("Captain Sprocket", isVerified: false);
    }

    private static void ChooseAccount(World world, SimulatedServices services)
    {
        // The accounts are added before the login begins, so that the page has them to choose
        // from. The screen for a first account skips this step.
        AddOthers(services);
        Root.kivoidService.Login(adult: true).Done();
    }

    private static void LogIn(World world, SimulatedServices services, bool isVerified)
    {
        // ChooseAccount must leave a LoginPage in the tab, as the next line casts to it. Ada then
        // comes on top of the three accounts already added.
        ChooseAccount(world, services);
        ((LoginPage)services.Tab.Page!).Create("Ada", isVerified);
        world.StepSeconds(1);
    }

    private static void Upgrade(World world, SimulatedServices services)
    {
        LogIn(world, services, isVerified: false);
        world.Tap("Question/Ok");
    }

    private static void ShowForDevelopers(Stage stage)
    {
        // Does not go through Listed: ServicesScene.Open takes the place of the table and the
        // scene load, and must come before LogIn, which needs the root.
        var services = StandIn(stage.World);
        ServicesScene.Open(stage.World, services.Server);
        LogIn(stage.World, services, isVerified: true);
    }
}
