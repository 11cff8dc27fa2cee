using System.Collections;
using Kivo.Logger;
using Programming;
using static Halix.AssetBundleUtility;

namespace Halix;

/// <summary>Follows the running program, and decides when the open activity's briefings come and go.</summary>
public sealed partial class DynamicBriefingController : UiComponent
{
    private static readonly ILog Logger = LogManager.GetLogger<DynamicBriefingController>();

    private readonly List<InnerBlockBriefings> remembered = [];

    private DynamicBriefing[] briefings = [];
    private ProgrammingCanvasView? canvasView;

    /// <summary>The area in which the bubbles of blocks are placed.</summary>
    public RectTransform RectTransformComponent => RectTransform;

    public Camera? ProgrammingCamera { get; private set; }

    /// <summary>The canvas's. Unlike the camera's size it tells in a narrow window too how large blocks are beside the bubbles.</summary>
    public float ZoomValue => CameraManager.Instance.CurrentZoom;

    private IEnumerable<DynamicBriefing> TriggerBriefings => briefings.Where(briefing => briefing.Type == DynamicBriefing.BlockType.Trigger);

    /// <summary>Shows the briefings of all triggers on the canvas, whether they listen or not.</summary>
    public void ShowAtTriggers()
    {
        foreach (var trigger in canvasView?.GetTriggers() ?? [])
            ShowBriefingAtTriggerBlock(trigger.RootEngineObject, trigger.Name());
    }

    protected override void OnCreated()
    {
        FillPools();
        if (ZIBHub.Instance is not { } bridge)
            return;

        bridge.onCodeViewReady += OnCodeViewReady;
        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded += OnExecutionStartedOrEnded;
        ZIBHub.ExecutionEngineEventHandler.onTriggerStartedOrEndedListening += OnTriggerStartedOrEndedListening;
        ZIBHub.ExecutionEngineController.onUnrestChanged += OnUnrestChanged;
        ZIBHub.CanvasInteractionEventHandler.onBlockDeleted += OnBlockDeleted;
        ZIBHub.CanvasInteractionEventHandler.onReporterSnapping += OnReporterBlockSnapping;
    }

    protected override void OnDestroyed()
    {
        ZIBHub.Instance?.onCodeViewReady -= OnCodeViewReady;
        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded -= OnExecutionStartedOrEnded;
        ZIBHub.ExecutionEngineEventHandler.onTriggerStartedOrEndedListening -= OnTriggerStartedOrEndedListening;
        ZIBHub.ExecutionEngineController.onUnrestChanged -= OnUnrestChanged;
        ZIBHub.CanvasInteractionEventHandler.onBlockDeleted -= OnBlockDeleted;
        ZIBHub.CanvasInteractionEventHandler.onReporterSnapping -= OnReporterBlockSnapping;

        foreach (var briefing in briefings)
        {
            briefing.Illustration?.Texture.Unload();
            briefing.Illustration = null;
        }

        AssetBundleManager.Instance?.UnloadAssetBundle(DynamicBriefingsBundleName, force: true);
    }

    private static IEnumerator LoadImage(string? imageId, Action<Sprite?> keep)
    {
        if (string.IsNullOrEmpty(imageId))
            yield break;

        var load = AssetBundleManager.Instance.LoadAssetAsync(DynamicBriefingsBundleName, imageId, typeof(Sprite));
        yield return load;
        keep(load.GetAsset<Sprite>());
    }

    private IEnumerator LoadBriefingImages()
    {
        foreach (var briefing in briefings)
        {
            yield return LoadImage(briefing.ImageId, picture => briefing.Illustration = picture);
            foreach (var conditional in briefing.ConditionalReporterBlocks)
                yield return LoadImage(conditional.ImageId, picture => conditional.Illustration = picture);
        }

        AssetBundleManager.Instance.UnloadAssetBundle(DynamicBriefingsBundleName, force: false);
    }

    private void OnCodeViewReady()
    {
        briefings = ZIBHub.Instance.CurrentActivityData?.DynamicBriefings ?? [];
        if (briefings.Length > 0)
            StartRoutine(LoadBriefingImages());

        ProgrammingCamera ??= ProgrammingCameraHookup.FindCamera(World);
        canvasView = World.Find("ProgrammingCanvas/CanvasContent")?.GetComponent<ProgrammingCanvasView>();
        if (canvasView is null)
            Logger.Warn("CanvasView not found");
    }

    private void OnExecutionStartedOrEnded(ExecutionType type, string id, bool entered, EngineObject? block, object? stripExecutionId)
    {
        if (type == ExecutionType.Calibration)
            return;

        foreach (var briefing in briefings)
        {
            if (briefing.ExecuteBlock?.IsIn(id) != true)
                continue;

            AddBriefingOnExecuteBlock(briefing, id, entered, block);
            if (!block.IsAlive())
                RemoveBriefingOnExecuteBlock(briefing, id, entered, block);
        }

        foreach (var (briefing, itsBlock) in remembered)
        {
            TryAddBriefingOnBlock(briefing, id, entered, itsBlock);
            RemoveBriefingOnExecuteBlock(briefing, id, entered, itsBlock);
        }
    }

    private void AddBriefingOnExecuteBlock(DynamicBriefing briefing, string id, bool entered, EngineObject? block)
    {
        var entry = new InnerBlockBriefings(briefing, block);
        if (!TryAddBriefingOnBlock(briefing, id, entered, block) && !remembered.Contains(entry))
            remembered.Add(entry);
    }

    private bool TryAddBriefingOnBlock(DynamicBriefing briefing, string id, bool entered, EngineObject? block)
    {
        if (briefing.BlockToShowAt?.IsReached(id, entered) != true || !block.IsAlive())
            return false;

        if (briefing.Widget != EWidgetElement.None)
            AddWidgetBriefing(briefing, block);
        else
            AddDynamicBriefing(id, block, briefing);
        return true;
    }

    private void RemoveBriefingOnExecuteBlock(DynamicBriefing briefing, string id, bool entered, EngineObject? block)
    {
        if (briefing.BlockToHideAt?.IsReached(id, entered) != true)
            return;

        if (briefing.Widget != EWidgetElement.None)
            RemoveWidgetBriefing(briefing);
        else
            RemoveDynamicBriefing(id, entered, block);
    }

    private void OnTriggerStartedOrEndedListening(string id, bool entered, EngineObject? triggerBlock)
    {
        if (entered)
            ShowBriefingAtTriggerBlock(triggerBlock, id);
        else
            RemoveDynamicBriefing(id, entered: false, triggerBlock);
    }

    private void ShowBriefingAtTriggerBlock(EngineObject? triggerBlock, string id)
    {
        if (!triggerBlock.IsAlive())
            return;

        foreach (var briefing in TriggerBriefings.Where(briefing => briefing.ExecuteBlock?.IsIn(id) == true))
            AddDynamicBriefing(id[(id.LastIndexOf('/') + 1)..], triggerBlock, briefing);
    }

    private void OnUnrestChanged(Unrest unrest)
    {
        if (unrest is Unrest.StripRunning or Unrest.TriggersActive)
            return;

        remembered.Clear();
        Hide(blockBubbles, bubble => unrest == Unrest.None || bubble.Briefing!.Type == DynamicBriefing.BlockType.Execution);
        Hide(widgetBubbles, _ => true);
    }

    private void OnBlockDeleted(string blockId) => StartRoutine(DoOnBlockDeleted(blockId));

    private IEnumerator DoOnBlockDeleted(string blockId)
    {
        yield return Pause.EndOfFrame;
        Hide(blockBubbles, bubble => !bubble.ExecutingBlock.IsAlive() || bubble.IsAt(blockId));
    }

    private void OnReporterBlockSnapping(string owner, string? reporter, bool connected, int index)
    {
        if (!connected)
            Hide(blockBubbles, bubble => bubble.IsAt(owner));
    }
}
