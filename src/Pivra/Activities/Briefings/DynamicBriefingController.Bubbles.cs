using System.Numerics;
using Programming;

namespace Halix;

/// <summary>The bubbles. Of those at blocks, one is large at a time.</summary>
public sealed partial class DynamicBriefingController
{
    private readonly Pool<UIDynamicBriefing> blockBubbles = new();
    private readonly Pool<UIWidgetBriefing> widgetBubbles = new();

    [Authored]
    public Template DynamicBriefingTemplate { get; set; } = null!;

    [Authored]
    public RectTransform DynamicBriefingsRoot { get; set; } = null!;

    [Authored]
    public Template WidgetBriefingTemplate { get; set; } = null!;

    [Authored]
    public RectTransform WidgetBriefingsRoot { get; set; } = null!;

    [Authored]
    public WidgetAppearPositions[] WidgetAppearPositions { get; set; } = [];

    [Authored]
    public int PoolSize { get; set; } = 8;

    private IReadOnlyList<UIDynamicBriefing> AtBlocks => blockBubbles.GetAllActive();

    public void RepositionAll(DynamicBriefing.Position position)
    {
        foreach (var bubble in AtBlocks)
            bubble.Reposition(position);
    }

    public bool IsBriefingVisible(string instructionId, EngineObject? block) => AtBlocks.Any(bubble => bubble.Equals(instructionId, block));

    /// <summary>Late, when blocks and camera have moved.</summary>
    protected override void OnLateUpdate()
    {
        UpdateUIBriefings(AtBlocks);
        UpdateUIBriefings(widgetBubbles.GetAllActive());
    }

    /// <summary>Backwards, since one that has shrunk away leaves the list.</summary>
    private static void UpdateUIBriefings(IReadOnlyList<UIBriefing> bubbles)
    {
        for (var i = bubbles.Count - 1; i >= 0; i--)
            bubbles[i].DoUpdate();
    }

    private static void Hide<T>(Pool<T> bubbles, Func<T, bool> isMeant) where T : UIBriefing
    {
        foreach (var bubble in bubbles.GetAllActive().Where(isMeant))
            bubble.Hide();
    }

    /// <summary>The reporter in the block's first parameter chooses the picture.</summary>
    private static bool ShouldShowConditionalBriefing(DynamicBriefing briefing, EngineObject block, out int index)
    {
        index = DynamicBriefing.OwnPicture;
        if (briefing.ConditionalReporterBlocks.Length == 0)
            return true;

        var parameter = block.GetComponentInChildren<InstructionBlockView>()?.GetSnapPointViewDefinition(BlockModelFactory.ParameterSnapPointName + 0);
        if (parameter?.SnapPoint?.ConnectedTo is { } reporter)
            index = Array.FindIndex(briefing.ConditionalReporterBlocks, entry => reporter.FullName.Contains(entry.BlockType, StringComparison.Ordinal));
        return index != DynamicBriefing.OwnPicture || briefing.Illustration is not null;
    }

    private void FillPools()
    {
        blockBubbles.PopulatePool(PoolSize, () =>
        {
            var bubble = Create<UIDynamicBriefing>(DynamicBriefingTemplate, DynamicBriefingsRoot);
            bubble.onClicked += OnBriefingClicked;
            return bubble;
        });
        widgetBubbles.PopulatePool(PoolSize, () => Create<UIWidgetBriefing>(WidgetBriefingTemplate, WidgetBriefingsRoot));
    }

    private T Create<T>(Template template, RectTransform root) where T : UIBriefing
    {
        var bubble = World.Instantiate(template, root).GetComponent<T>()!;
        bubble.HungAt(0, 0).RectTransform.AnchoredPosition3D = Vector3.Zero;
        bubble.onHidden += OnBriefingHidden;
        bubble.Setup(this);
        bubble.Deactivate();
        return bubble;
    }

    /// <summary>One that is just leaving the block comes back: in a quick loop, each round would add another.</summary>
    private void AddDynamicBriefing(string id, EngineObject block, DynamicBriefing briefing)
    {
        var leaving = AtBlocks.FirstOrDefault(bubble => bubble.ExecutingBlock == block);
        if (leaving is { IsVisible: true } || !ShouldShowConditionalBriefing(briefing, block, out var index))
            return;

        var isAnyExpanded = GetExpandedBriefing() is not null;
        var bubble = leaving ?? blockBubbles.Get()!;
        bubble.Set(id, block, briefing, index);
        bubble.Show(expanded: !isAnyExpanded);
    }

    private void AddWidgetBriefing(DynamicBriefing briefing, EngineObject block)
    {
        if (!ShouldShowConditionalBriefing(briefing, block, out var index))
        {
            RemoveWidgetBriefing(briefing);
            return;
        }

        var bubble = widgetBubbles.GetAllActive().FirstOrDefault(shown => shown.Briefing == briefing) ?? widgetBubbles.Get()!;
        bubble.Set(briefing, GetWidgetPosition(briefing.Widget), index);
        bubble.Show(expanded: true);
    }

    private void RemoveDynamicBriefing(string id, bool entered, EngineObject? block) => Hide(blockBubbles, bubble =>
        bubble.Briefing!.BlockToHideAt?.IsReached(id, entered) == true && (block.IsAlive() ? bubble.ExecutingBlock == block : !bubble.ExecutingBlock.IsAlive()));

    private void RemoveWidgetBriefing(DynamicBriefing briefing) => Hide(widgetBubbles, bubble => bubble.Briefing == briefing);

    private RectTransform? GetWidgetPosition(EWidgetElement element) => Array.Find(WidgetAppearPositions, entry => entry.widgetElement == element).widgetPosition;

    private UIDynamicBriefing? GetExpandedBriefing() => AtBlocks.FirstOrDefault(bubble => bubble is { IsExpanded: true, IsVisible: true });

    private void OnBriefingClicked(UIDynamicBriefing bubble)
    {
        if (AtBlocks.Count <= 1)
            return;

        var expanded = GetExpandedBriefing();
        if (expanded != bubble)
            expanded?.Show(expanded: false);
        bubble.Show(expanded: expanded != bubble);
    }

    private void OnBriefingHidden(UIBriefing bubble)
    {
        if (bubble is not UIDynamicBriefing atBlock)
        {
            widgetBubbles.Return((UIWidgetBriefing)bubble);
            return;
        }

        blockBubbles.Return(atBlock);
        if (AtBlocks is [{ IsVisible: true, IsExpanded: false } last])
            last.Show(expanded: true);
    }
}
