using System.Numerics;
using Cardboard;
using Modules.Common.Manager;

namespace Programming;

/// <summary>The scene of the coding component. Every canvas in it is a root, which tells the canvas of blocks from the panels.</summary>
public static class ProgrammingScene
{
    public const string Name = "ProgrammingScene";
    public const string CanvasContentName = "CanvasContent";

    /// <summary>World units to the canvas unit.</summary>
    public const float CanvasScale = 0.01f;

    public static void Build(World world)
    {
        var camera = world.CreateObject("ProgrammingCamera").AddComponent<Camera>(made =>
        {
            made.OrthographicSize = CameraManager.DefaultZoom;
            made.ClearColor = null;
            made.Enabled = false;
        });
        camera.Object.Tag = Camera.MainTag;
        camera.Object.AddComponent<CameraManager>();

        BuildProgrammingCanvas(world, camera);
        PaletteTemplate.BuildCanvas(world, camera);
        PlayCanvasTemplate.BuildCanvas(world, camera);
        DropZoneTemplate.Build(world, camera);
        BuildCompositePreview(world);
        BuildLongPressCanvas(world);
        ToolbarTemplate.Build(world);
        WidgetPanelTemplate.BuildCanvas(world);
        AdornerTemplates.BuildCanvas(world);
        CommentEditTemplate.Build(world);
        AudioRecorderTemplate.BuildCanvas(world);
        BigLibTemplate.Build(world);
        DevelopmentSettingsTemplate.Build(world);
        world.CreateObject("AppManagers").AddComponent<AppManagers>();
    }

    /// <summary>For blocks of which only a thumbnail is taken.</summary>
    public static EngineObject BuildOffScreenCanvas(World world)
    {
        var canvas = AddCanvasOfBlocks<ProgrammingCanvasView>(world, "OffScreenCanvas", LayerManager.ThumbnailLayer);
        canvas.TakesHits = false;
        return canvas.Object;
    }

    private static void BuildProgrammingCanvas(World world, Camera camera)
    {
        var canvas = AddCanvasOfBlocks<ProgrammingCanvasView>(world, "ProgrammingCanvas", LayerManager.RenderLayer);
        canvas.Camera = camera;
        canvas.With<CanvasScaler>(made => (made.Mode, made.Match) = (ScaleMode.ReferenceResolution, 1)).ReferenceResolution = Canvases.LeastRoom;
        canvas.Object.AddComponent<ProgrammingCanvasPropertyManager>();
        canvas.Object.AddComponent<ZoomInteractionHandler>();

        var background = canvas.Transform.AddChild<Image>("Background", made => made.Color = BackgroundHandler.DefaultProgrammingColor);
        background.Object.Tag = CameraManager.BackgroundTag;
        background.Object.Layer = LayerManager.RenderLayer;
        background.Object.AddComponent<BackgroundHandler>(made => made.BackgroundImage = background);
        background.Object.AddComponent<PanInteractionHandler>();
        background.Transform.SetAsFirstSibling();
    }

    /// <summary>It has no camera of its own: whoever wants a picture of it brings one.</summary>
    private static void BuildCompositePreview(World world) =>
        AddCanvasOfBlocks<CompositePreviewCanvasView>(world, "CompositePreviewCanvas", LayerManager.CompositePreviewLayer);

    private static void BuildLongPressCanvas(World world)
    {
        var canvas = world.CreateObject("LongPressCanvas").AddComponent<Canvas>(made => (made.Order, made.TakesHits) = (CanvasOrder.LongPress, false));
        canvas.Object.Layer = LayerManager.RenderLayer;
        canvas.Object.AddComponent<CanvasScaler>();
        canvas.Object.AddComponent<UIScaler>();
        canvas.Object.AddComponent<SpinnerFactory>(made => made.LongPressSpinnerPrefab = new Template("LongPressSpinner", LongPressSpinnerTemplate.Build));
    }

    private static Canvas AddCanvasOfBlocks<TView>(World world, string name, int layer)
        where TView : ProgrammingCanvasView, new()
    {
        var canvas = world.CreateObject(name).AddComponent<Canvas>(made => made.Mode = CanvasMode.World);
        canvas.Object.Layer = layer;
        canvas.Transform.LocalScale = new Vector3(CanvasScale);
        var view = canvas.Transform.AddChild<TView>(CanvasContentName);
        view.Object.Layer = layer;
        view.RectTransform.SizeDelta = Vector2.Zero;
        return canvas;
    }
}
