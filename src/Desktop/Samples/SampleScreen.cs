using Cardboard;
using Desktop.Workbench;
using Engine.Cameras;
using Engine.Objects;
using KivoDeviceSDK;
using Programming;
using StandIns.Archives;

namespace Desktop.Samples;

/// <summary>The program's first screen: a sample project on the canvas, and what it takes to play with it.</summary>
public static class SampleScreen
{
    public static void Open(World world)
    {
        StartCodingComponent(world);
        world.CreateObject("Hub").AddComponent<HubConnection>(hub => hub.Switch());

        // Before the canvas's own camera, so that blocks can be dropped on what lies there.
        var panel = world.Canvas("Panel", CanvasOrder.Toolbar).SeenBy(CameraManager.Instance.ProgrammingCamera, LayerManager.RenderLayer).Transform;
        new SampleShelf().Build(panel);
        RunButtons.Build(panel);
        Bin.Build(panel);
    }

    private static void StartCodingComponent(World world)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        KivoDeviceManager.Initialize();
        world.CreateObject("Table").AddComponent<Camera>(made => (made.Order, made.Layers) = (-1, 0)).ClearColor = Paints.Table;
        world.Scenes.LoadAdditive(ProgrammingScene.Name);

        CameraManager.Instance.ToggleCamera(true);
        ExecutionEngine.ExecutionHighlightingEnabled = true;
    }
}
