using System.Numerics;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Modules.SnapSystem;

namespace Coding.Tests.Snap;

/// <summary>Lays a <see cref="TestBlock"/> out on one line, from "flow_in" at its own place to "flow_out" at its right end.</summary>
internal sealed class TestContentView : ISnapBlockContentView
{
    private readonly TestBlock block;

    private TestContentView(TestBlock block)
    {
        this.block = block;
        RectTransform = App.World.CreateObject("content").AddComponent<RectTransform>();
        RectTransform.AnchorMin = RectTransform.AnchorMax = new Vector2(0, 1);
        foreach (var point in block.SnapPoints)
            point.AttachPoint = RectTransform.AddChild<RectTransform>(point.Name);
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

    /// <summary>The image that the block has left where it would go.</summary>
    public EngineObject? Ghost { get; private set; }

    public static SnapBlockView Show(TestBlock block, ISnapBlockWorld canvas) =>
        SnapSystemViewFactory.Instance.CreateSnapBlockView(new TestContentView(block), block, canvas).Object.GetComponent<SnapBlockView>()!;

    public void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        if (snapPoint.Name == "inner_start_0")
            Place(dimension.Depth);
    }

    public SnapPointViewDefinition? GetSnapPointViewDefinition(string name) => null;

    public void SetParentTransform(Transform parentTransform) => RectTransform.SetParent(parentTransform, keepWorldPlacement: false);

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
        Ghost ??= App.World.CreateObject("Ghost");
        Ghost.SetActive(true);
        Ghost.Transform.SetParent(ghostParent);
        Ghost.Transform.Position = VisualPosition;
    }

    public void RemoveGhost(bool cleanup)
    {
        Ghost?.SetActive(false);
        if (!cleanup)
            return;
        App.World.Destroy(Ghost);
        Ghost = null;
    }

    private void Place(float innerWidth)
    {
        var isLoop = block.GetSnapPointByName("inner_start_0") is not null;
        MovePoint("inner_start_0", TestBlock.LoopEdge / 2);
        MovePoint("inner_end_0", (TestBlock.LoopEdge / 2) + innerWidth);
        MovePoint("flow_out", isLoop ? TestBlock.LoopEdge + innerWidth : innerWidth);
    }

    private void MovePoint(string name, float x) => block.GetSnapPointByName(name)?.AttachPoint!.LocalPosition = new Vector3(x, 0, 0);
}
