/*
 * Gives a TestBlock a view that consists of bare places instead of pictures. Show creates the
 * object, its view and this content, and then initializes the view. The constructor makes a place
 * for each snap point, and Place spreads them along x. When the size at a loop's inner start
 * changes, UpdateSizeForSnapPoint runs Place again with the new depth.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Modules.SnapSystem;

namespace Pivra.Tests.Coding.Snap;

/// <summary>Lays a <see cref="TestBlock"/> out on one line, from "flow_in" at its own place to "flow_out" at its right end.</summary>
internal sealed class TestContentView : ISnapBlockContentView
{
    private readonly TestBlock block;

    private TestContentView(TestBlock block, EngineObject home)
    {
        this.block = block;
        RectTransform = AddPlace("content", home.Transform);
        // Has to come before Place, which moves each point through its AttachPoint.
        foreach (var point in block.SnapPoints)
            point.AttachPoint = AddPlace(point.Name, RectTransform);
        // One step's width is the whole length of a plain block, and the inside of a loop that
        // holds nothing yet.
        Place(TestBlock.StepWidth);
    }

    public ISnapBlockView? SnapBlockView { get; set; }

    public RectTransform RectTransform { get; }

    public List<SnapPointViewDefinition> SnapPointViewDefinitions { get; } = [];

    public Vector3 VisualPosition
    {
        get => RectTransform.Position;
        set => RectTransform.Position = value;
    }

    public static SnapBlockView Show(TestBlock block, ISnapBlockWorld canvas)
    {
        var view = App.World.CreateObject(block.Name()).AddComponent<SnapBlockView>();
        view.SnapBlock = block;
        view.ContentView = new TestContentView(block, view.Object);
        view.Initialize(canvas);
        return view;
    }

    public void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        // Only the first lane stretches the block; changes at other points leave the layout alone.
        if (snapPoint.Name == "inner_start_0")
            Place(dimension.Depth);
    }

    public SnapPointViewDefinition? GetSnapPointViewDefinition(string name) => null;

    public void SetParentTransform(Transform parentTransform) => RectTransform.SetParent(parentTransform);

    public void Initialize()
    {
    }

    public void Highlight(bool value)
    {
    }

    public bool PulseAnimation(bool enable) => enable;

    public void UpdateIcon(bool value)
    {
    }

    public void SetIconSprite(Sprite sprite, bool isEngineResource)
    {
    }

    public void SetGhostAtCurrentPosition(Transform ghostParent)
    {
    }

    public void RemoveGhost(bool cleanup)
    {
    }

    private static RectTransform AddPlace(string name, Transform parent) =>
        App.World.CreateObject(name, parent).AddComponent<RectTransform>();

    /// <summary>
    /// A loop has half of LoopEdge on either side of its inside, so flow_out lies at LoopEdge plus
    /// innerWidth. Without an inside, innerWidth is the full length.
    /// </summary>
    private void Place(float innerWidth)
    {
        var isLoop = block.GetSnapPointByName("inner_start_0") is not null;
        MovePoint("inner_start_0", TestBlock.LoopEdge / 2);
        MovePoint("inner_end_0", (TestBlock.LoopEdge / 2) + innerWidth);
        MovePoint("flow_out", isLoop ? TestBlock.LoopEdge + innerWidth : innerWidth);
    }

    /// <summary>
    /// A block without a point of that name is skipped by the null-conditional assignment, so Place
    /// needn't ask which points exist.
    /// </summary>
    private void MovePoint(string name, float x) => block.GetSnapPointByName(name)?.AttachPoint!.LocalPosition = new Vector3(x, 0, 0);
}
