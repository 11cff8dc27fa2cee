using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Modules.SnapSystem;
using Programming;

namespace Desktop.Workbench;

/// <summary>A block that shows its icon and nothing else.</summary>
internal sealed class Tile : ISnapBlockContentView
{
    private readonly SnapBlockView view;

    public Tile(Kit kit, IBlock block, Material enamel)
    {
        var canvas = CanvasHandler.Instance;
        view = canvas.CurrentCanvasTransform.AddChild<SnapBlockView>(block.Name(), made => made.SnapBlock = block);
        var plate = view.Transform.AddChild<Image>("Plate", made =>
        {
            (made.Sprite, made.Mode, made.Color, made.Material) = (kit.Picture("Block"), ImageMode.Sliced, Color.Black, enamel);
            made.Object.Layer = LayerManager.RenderLayer;
        });
        var icon = plate.Transform.AddChild<Image>("Icon", made =>
        {
            (made.Sprite, made.KeepsAspect, made.Enabled) = (block.Definition.CanvasIcon, true, block.Definition.CanvasIcon is not null);
            made.Object.Layer = LayerManager.RenderLayer;
        });
        icon.RectTransform.Fill(new Border(14, 16, 14, 12));

        RectTransform = plate.RectTransform;
        view.ContentView = this;
        view.Initialize(SnapSystemFacade.RealSnapBlockWorld);
    }

    public ISnapBlockView? SnapBlockView { get; set; }

    public RectTransform RectTransform { get; }

    public List<SnapPointViewDefinition> SnapPointViewDefinitions { get; } = [];

    public Vector3 VisualPosition { get; set; }

    public void MoveTo(Vector2 position) => view.SetWorldPosition(position);

    public SnapPointViewDefinition? GetSnapPointViewDefinition(string name) => null;

    public void SetParentTransform(Transform parentTransform)
    {
    }

    public void Highlight(bool value)
    {
    }

    public bool PulseAnimation(bool enable) => false;

    public void UpdateIcon(bool value)
    {
    }

    public void SetIconSprite(Sprite sprite, bool isEngineResource)
    {
    }

    public void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
    }

    public void Initialize()
    {
    }

    public void SetGhostAtCurrentPosition(Transform ghostParent)
    {
    }

    public void RemoveGhost(bool cleanup)
    {
    }
}
