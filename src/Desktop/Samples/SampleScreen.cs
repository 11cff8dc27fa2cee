using System.Numerics;
using Desktop.Workbench;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using KivoDeviceSDK;
using Modules.SnapSystem;
using Programming;
using StandIns.Archives;
using StandIns.HubWindow;

namespace Desktop.Samples;

/// <summary>The program's first screen: a sample project on the canvas, and what it takes to play with it.</summary>
public static class SampleScreen
{
    /// <summary>What the buttons need; in narrower windows they are smaller.</summary>
    private static readonly Vector2 LeastRoom = new(560, 800);

    public static void Open(World world)
    {
        StartCodingComponent(world);
        world.CreateObject("Hub").AddComponent<HubConnection>(hub => hub.Switch());

        var craft = new Craft();
        var panel = BuildPanel(world);
        new SampleShelf(craft).Build(panel);
        new RunButtons(craft).Build(panel);
        new Bin(craft).Build(panel);
        LayerManager.SetLayer(panel, LayerManager.RenderLayer);
    }

    private static void StartCodingComponent(World world)
    {
        ArchiveUtil.Register(world.Platform.NativeClasses);
        KivoDeviceManager.Initialize();
        world.CreateObject("Table").AddComponent<Camera>(made => (made.Order, made.Layers, made.ClearColor) = (-1, 0, Color.FromHex("#c8a878")));
        world.Scenes.LoadAdditive(ProgrammingScene.Name);

        CameraManager.Instance.ToggleCamera(true);
        ExecutionEngine.ExecutionHighlightingEnabled = true;
        SnapSystemFacade.Instance.BlockDraggingEndedCallback += (_, _) => ExecutionHighlightManager.Instance.UpdateExecutionVisuals();
    }

    /// <summary>Before the canvas's own camera, so that blocks can be dropped on what lies there.</summary>
    private static RectTransform BuildPanel(World world)
    {
        var canvas = world.CreateObject("Panel").AddComponent<Canvas>(made => (made.Mode, made.Camera, made.Order) = (CanvasMode.Camera, CameraManager.Instance.ProgrammingCamera, 1));
        canvas.Object.AddComponent<CanvasScaler>(made => (made.Mode, made.ReferenceResolution) = (ScaleMode.WholeReference, LeastRoom));
        return canvas.RectTransform;
    }
}
