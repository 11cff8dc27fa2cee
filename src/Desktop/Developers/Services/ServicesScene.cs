using Cardboard;
using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui.Building;
using Kivo;
using Pivra;
using StandIns.Services.Server;

namespace Desktop.Developers;

/// <summary>The online services at work, through their facade: who is logged in, their friends, and what goes over the wire.</summary>
public static class ServicesScene
{
    private const string Name = "Services";

    public static void Open(World world, ServiceServer server)
    {
        world.Scenes.Register(Name, _ => Build(world));
        world.Scenes.LoadSingle(Name);
        var requests = new RequestsCard(server);

        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(false, "kivo-pivra", world.Platform.SystemLanguage.Name);
        KivoIntegrationHandler.OnInitializationComplete += services => world.Build(() =>
        {
            var cards = world.CardRow().Stretch(bottom: SwitchStrip.Height + Sizes.Gap);
            new AccountCard(services).Build(cards);
            new FriendsCard(services).Build(cards);
            new WindowsCard(KivoRoot.Instance!.integrationHubUIService).Build(cards);
            requests.Build(cards);
            SwitchStrip.Build(world, server.Switches);
        });
        world.Scenes.LoadAdditive(ServicesBlueprints.Scene);
    }

    private static void Build(World world)
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        world.CreateObject("Camera").AddComponent<Camera>(made => made.ClearColor = Paints.Table);
    }
}
