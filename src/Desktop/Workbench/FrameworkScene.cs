using Cardboard;
using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui.Building;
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
        var cards = world.CardRow().Stretch(bottom: Bottom);
        FeaturesCard.Build(cards);
        OrderCard.Build(cards);
        new KeysCard().Build(cards);
        new ProgramCard().Build(cards);
    }

    private static void Build(World world)
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        world.CreateObject("Camera").AddComponent<Camera>(made => made.ClearColor = Paints.Table);
    }
}
