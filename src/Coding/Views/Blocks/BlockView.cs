using System.Collections;
using System.Numerics;
using Modules.SnapSystem;
using Programming.Block.Views;

namespace Programming;

/// <summary>
/// What draws a block: its body, its icon, its parameters. It never chooses its size: it lays itself out for the
/// dimensions that the snap engine works out, and tells the engine how large that has made it.
/// </summary>
public abstract class BlockView : UiComponent, ISnapBlockContentView
{
    private readonly List<SnapPointViewDefinition> snapPointViewDefinitions = [];

    /// <summary>When the camera sees as much as it can.</summary>
    private const float LongestSizeAnimation = 0.2f;

    private const float ShortestSizeAnimation = 0.1f;

    private readonly List<EngineObject> hiddenBehindClones = [];
    private EngineObject? backgroundClone;
    private Routine? sizeAnimation;

    /// <summary>Of the icon while the block runs.</summary>
    [Authored]
    public Color ExecutingIconColor { get; set; } = Color.FromBytes(255, 26, 26, 102);

    [Authored]
    public Image IconImage { get; set; } = null!;

    public ISnapBlockView? SnapBlockView { get; set; }

    public BlockViewBackgroundHandler BlockViewBackgroundHandler => field
        ??= Object.GetComponentInChildren<BlockViewBackgroundHandler>(withInactive: true)
        ?? throw new InvalidOperationException($"'{Object.Name}' has no background: let the block view factory make it.");

    /// <summary>One for each point that the view has a place for.</summary>
    public virtual List<SnapPointViewDefinition> SnapPointViewDefinitions => snapPointViewDefinitions;

    public Vector3 VisualPosition
    {
        get => Transform.Position;
        set
        {
            if (Transform.Position != value)
                Transform.Position = value;
        }
    }

    protected IBlock? Block => SnapBlockView?.SnapBlock as IBlock;

    public SnapPointViewDefinition? GetSnapPointViewDefinition(string name)
    {
        foreach (var definition in SnapPointViewDefinitions)
        {
            if (definition.Name == name)
                return definition;
        }

        return null;
    }

    /// <summary>Places within the old parent hold within the new one.</summary>
    public void SetParentTransform(Transform parentTransform) => Transform.SetParent(parentTransform, keepWorldPlacement: false);

    public virtual void Initialize() => ReportSize(RectTransform.Size);

    public void Highlight(bool value)
    {
        if (value)
            BlockViewBackgroundHandler.Highlight();
        else
            BlockViewBackgroundHandler.StartHighlightFade();
    }

    public bool PulseAnimation(bool enable) => BlockViewBackgroundHandler.PulseAnimation(enable);

    /// <param name="value">Whether the block runs.</param>
    public void UpdateIcon(bool value) => IconImage.Color = value ? ExecutingIconColor : Color.White;

    public void SetIconSprite(Sprite sprite, bool isEngineResource) => IconImage.Sprite = sprite;

    public void SetGhostAtCurrentPosition(Transform ghostParent) => BlockViewBackgroundHandler.SetGhostAtCurrentPosition(ghostParent);

    /// <summary>While it is dragged.</summary>
    public void Lift(bool isLifted)
    {
        if (isLifted)
            BlockViewBackgroundHandler.Lift();
        else
            BlockViewBackgroundHandler.PutDown();
    }

    public void RemoveGhost(bool cleanup) => BlockViewBackgroundHandler.RemoveGhost(cleanup);

    public virtual void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        if (snapPoint.SnapBlock is IBlock block)
            ExecutionHighlightManager.Instance.Refresh(block);
    }

    /// <summary>For templates, which are built before there is a body with places of its own.</summary>
    internal void AddPlace(SnapPointViewDefinition definition) => snapPointViewDefinitions.Add(definition);

    /// <summary>Keeps the live value above the point by which the block plugs into others.</summary>
    internal void PlaceOutputDisplay(IOutputDisplay? display)
    {
        if (display is OutputDisplay shown && GetSnapPointViewDefinition(BlockModelFactory.OutputSnapPointName)?.AttachPoint is { } output)
            shown.Transform.Position = output.Position;
    }

    protected void ReportSize(Vector2 size)
    {
        SnapBlockView?.OnBlockResized(size.X, size.Y);
        BlockViewBackgroundHandler.UpdateShadow();
    }

    /// <param name="rootTransform">The engine's view, which moves over to the canvas.</param>
    public void StartSizeAnimation(Transform rootTransform)
    {
        InstantiateClones();
        sizeAnimation = StartRoutine(AnimateToCanvasSize(backgroundClone!.Transform.Parent!, rootTransform));
    }

    public IEnumerator AnimateToCanvasSize(Transform t, Transform root)
    {
        // It begins as large as it was in the palette.
        var startScale = new Vector3(PaletteCanvas.Instance.Transform.AccumulatedScale.X / root.AccumulatedScale.X);
        t.LocalScale = startScale;
        do
            yield return null;
        while (root.Parent != SnapSystemConfiguration.ProgrammingParentTransform);

        var (startTime, duration) = (World.Clock.Time, MathF.Max(ShortestSizeAnimation, CameraManager.Instance.CurrentZoomPercent * LongestSizeAnimation));
        while (World.Clock.Time < startTime + duration)
        {
            t.LocalScale = Vector3.Lerp(startScale, Vector3.One, (float)(World.Clock.Time - startTime) / duration);
            yield return null;
        }

        t.LocalScale = Vector3.One;
        CleanUpClones();
    }

    protected override void OnDestroyed() => StopRoutine(sizeAnimation);

    /// <summary>Copies of what it shows grow in its place: the view itself has its full size from the beginning.</summary>
    protected virtual void InstantiateClones()
    {
        // They grow about the middle, by which the block is held.
        backgroundClone = CloneUnder(this.Place("Growing").Stretch(), BlockViewBackgroundHandler.Object);
        BlockViewBackgroundHandler.SetClone(backgroundClone.GetComponent<BlockViewBackgroundHandler>()!);
        CloneOntoBackground(IconImage.Object);
    }

    protected void CloneOntoBackground(EngineObject picture)
    {
        if (picture.ActiveSelf)
            CloneUnder(backgroundClone!.Transform, picture);
    }

    private void CleanUpClones()
    {
        foreach (var original in hiddenBehindClones)
            original.SetActive(true);
        hiddenBehindClones.Clear();
        BlockViewBackgroundHandler.SetClone(null);
        backgroundClone!.SetActive(false);
        World.Destroy(backgroundClone.Parent);
    }

    private EngineObject CloneUnder(Transform parent, EngineObject original)
    {
        var clone = World.Instantiate(original, parent);
        original.SetActive(false);
        hiddenBehindClones.Add(original);
        return clone;
    }
}
