using Engine.Cameras;
using Engine.Drawing;
using Engine.Input.Events;
using Engine.Objects;
using KivoDeviceSDK;
using Programming;
using StandIns.Archives;

namespace Desktop.Workbench;

/// <summary>Starts the coding component's managers and shows what the app framework offers to developers.</summary>
public static class FrameworkScene
{
    private const string Name = "Framework";

    /// <summary>Room for the frame counter.</summary>
    private const float Bottom = 130;

    public static void Open(World world)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        KivoDeviceManager.Initialize();

        world.Scenes.Register(Name, Build);
        world.Scenes.LoadSingle(Name);
        world.Scenes.LoadAdditive(ProgrammingScene.Name);

        // The managers run from here on.
        var kit = new Kit(world.Resources);
        var cards = Kit.Cards(world);
        cards.Fill(new Border(18, Bottom, 18, 12));
        new FeaturesCard(kit).Build(cards);
        new OrderCard(kit).Build(cards);
        new KeysCard(kit).Build(cards);
        new ProgramCard(kit).Build(cards);
    }

    private static void Build(World world)
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        world.CreateObject("Camera").AddComponent<Camera>(made => made.ClearColor = Color.FromHex("#c8a878"));
    }
}
