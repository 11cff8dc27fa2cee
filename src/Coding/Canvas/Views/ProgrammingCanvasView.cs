using System.Numerics;
using Kivo.Logger;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The surface on which strips of blocks lie.</summary>
public class ProgrammingCanvasView : UiComponent, IProgrammingCanvasView, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<ProgrammingCanvasView>();

    private Transform? backgroundTransformRoot;
    private ISnapBlockWorld? world;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(BackgroundHandler)];

    public CanvasType CanvasType => CanvasType.Programming;

    public float CanvasVisibilityDuration { get; set; }

    /// <summary>Can be set once.</summary>
    public ISnapBlockWorld SnapBlockWorld
    {
        get => world ?? throw new InvalidOperationException($"'{Object.Name}' has no blocks yet: set its SnapBlockWorld first.");
        set => world = world is null ? value : throw new InvalidOperationException("SnapBlockWorld set twice!");
    }

    public void Initialize(IManagerBundle bundle) => backgroundTransformRoot = bundle.GetManager<BackgroundHandler>().Transform.Root;

    public void TearDown()
    {
    }

    public virtual void ClearCanvas() => SnapBlockWorld.DeleteAllSnapBlocks();

    public virtual void SetAsChild(Transform content) => content.SetParent(Transform, keepWorldPlacement: false);

    public void SetVisibility(bool visible, Action? onAnimationComplete = null)
    {
        Object.SetActive(visible);
        onAnimationComplete?.Invoke();
    }

    public bool IsPointOverCanvas(PointerEventData eventData)
    {
        if (eventData.Hit?.Object is not { } hit || !hit.IsAlive())
            return false;

        var root = hit.Transform.Root;
        return root == Transform.Root || root == backgroundTransformRoot;
    }

    public IEnumerable<IInstructionBlock> GetSequences() => GetBlocks<IInstructionBlock>().Where(block => block.IsFirstInstructionInSequence);

    public IEnumerable<IInstructionBlock> GetTriggers() =>
        GetBlocks<IInstructionBlock>().Where(block => block.InstructionDefinition is ITriggerBlockDefinition);

    public IEnumerable<IDataBlock> GetExpressionRoots() => GetBlocks<IDataBlock>().Where(block => block.IsRootOfExpression);

    public IEnumerable<ICommentBlock> GetCommentBlocks() => GetBlocks<ICommentBlock>();

    public bool IsEmpty() => !SnapBlockWorld.GetAllSnapBlocks().Any();

    public bool ScreenPointOverViews(Vector2 screenPoint, Camera canvasCamera) =>
        SnapBlockWorld.GetAllSnapBlocks().Any(block => block.View?.ContentView?.RectTransform.ContainsScreenPoint(screenPoint, canvasCamera) == true);

    public Box CalculateCanvasContentWorldBounds() => world is null ? default : CalculateWorldBounds(world.GetAllSnapBlocks());

    public IEnumerable<Rect> GetBlockAreas() => (world?.GetAllSnapBlocks() ?? []).Select(BoundsOf).OfType<Box>().Select(bounds => bounds.Front);

    public Box CalculateWorldBoundsForBlockStrip(ISnapBlock block) =>
        CalculateWorldBounds(SnapBlockWorld.GetAllConnectedSnapBlocksForBlock(block));

    public void AddCommentBox()
    {
        if (!FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.CommentBlocks))
        {
            Logger.Info("Unable to add comment blocks because the feature isn't enabled");
            return;
        }

        var step = new UndoEvent(UndoEvent.EventType.Instantiate);
        var comment = (ICommentBlock)BlockModelFactory.CreateBlock("Comment");
        var place = BlockViewFactory.Instance.CreateCommentView(comment, SnapBlockWorld).Transform.Parent!;
        comment.SetComment(comment.CommentContent);
        CanvasHandler.Instance.CurrentProgrammingCanvasView.SetAsChild(place);
        var middle = CameraManager.Instance.ProgrammingCamera.ViewportToWorld(new Vector3(0.5f, 0.5f, 0));
        place.Position = middle with { Z = place.Position.Z };
        UndoRedoListener.Instance.AddUndoEvent(step);
    }

    private IEnumerable<T> GetBlocks<T>() => SnapBlockWorld.GetAllSnapBlocks().OfType<T>();

    private static Box? BoundsOf(ISnapBlock block) => block.View?.ContentView?.RectTransform.GraphicsBounds;

    private static Box CalculateWorldBounds(IEnumerable<ISnapBlock> blocks)
    {
        Box? all = null;
        foreach (var block in blocks)
        {
            if (BoundsOf(block) is { } bounds)
                all = all?.Including(bounds) ?? bounds;
        }

        return all ?? default;
    }
}
