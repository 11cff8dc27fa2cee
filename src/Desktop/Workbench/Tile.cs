/*
 * Gives a block a view of two images: a sliced plate, and the block's icon as its child. The
 * constructor builds both under the current canvas and exposes the plate's RectTransform, through
 * which position and parent are set, so the icon moves along. The rest of the interface is met
 * with empty methods and fixed answers: highlight, pulse, resizing and ghosts change nothing here.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Modules.SnapSystem;
using Programming;

namespace Desktop.Workbench;

/// <summary>Shows a block's icon and nothing else.</summary>
internal sealed class Tile : ISnapBlockContentView
{
    public Tile(Kit kit, IBlock block, Material enamel)
    {
        // Reads the current canvas at this moment, so one must be set before a tile is made.
        var plate = CanvasHandler.Instance.CurrentCanvasTransform.AddChild<Image>("Plate", made =>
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
    }

    public ISnapBlockView? SnapBlockView { get; set; }

    public RectTransform RectTransform { get; }

    public List<SnapPointViewDefinition> SnapPointViewDefinitions { get; } = [];

    public Vector3 VisualPosition
    {
        get => RectTransform.Position;
        set => RectTransform.Position = value;
    }

    public SnapPointViewDefinition? GetSnapPointViewDefinition(string name) => null;

    /// <summary>
    /// The world position is not kept: the tile takes its place relative to the new parent.
    /// </summary>
    public void SetParentTransform(Transform parentTransform) => RectTransform.SetParent(parentTransform, keepWorldPlacement: false);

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
