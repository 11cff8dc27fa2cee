using System.Collections;
using System.Numerics;
using Modules.Common.Extensions;
using Pivra;
using ColorSet = Programming.BlockCategoryColorLibrary.ColorSet;

namespace Programming;

/// <summary>The palette's bar of tabs, and the line below them that takes the colour of the open one.</summary>
public sealed class PaletteUIController : UiComponent
{
    /// <summary>In seconds.</summary>
    public const float TabAnimationTime = 0.15f;

    private static readonly ClassWide<OnActiveTabChanged?> Listeners = new();

    private readonly List<PaletteTabView> tabs = [];
    private readonly List<EngineObject> breakers = [];

    private ColorSet? lineColors;
    private Routine? lineAnimation;

    public delegate void OnActiveTabChanged(PaletteTabView newTab, PaletteTabView? prevTab, PaletteTabDefinition newTabDef);

    public static event OnActiveTabChanged? ActiveTabChanged
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    [Authored]
    public RectTransform TabsRectTransform { get; set; } = null!;

    [Authored]
    public PaletteScrollView Strip { get; set; } = null!;

    [Authored]
    public Template TabPrefab { get; set; } = null!;

    /// <summary>Parts the tabs from the blocks that lie behind them on the canvas.</summary>
    [Authored]
    public EngineObject TabsBacking { get; set; } = null!;

    /// <summary>Before the first tab; copies of it part groups of tabs.</summary>
    [Authored]
    public EngineObject OrnamentsStart { get; set; } = null!;

    [Authored]
    public EngineObject OrnamentsEnd { get; set; } = null!;

    /// <summary>In place of tabs, where there is nothing to choose.</summary>
    [Authored]
    public EngineObject OrnamentsEmptyLeft { get; set; } = null!;

    [Authored]
    public EngineObject OrnamentsEmptyRight { get; set; } = null!;

    /// <summary>By the index of the tab.</summary>
    [Authored]
    public List<Sprite> TabGlossSprites { get; set; } = [];

    [Authored]
    public BackgroundMaterialHandler PaletteLine { get; set; } = null!;

    public IReadOnlyList<PaletteTabView> Tabs => tabs;

    /// <summary>All rows of the palette's view, such as that of the tabs.</summary>
    public List<RectTransform> Rows { get; private set; } = [];

    private static PaletteStateController State => PaletteStateController.Instance;

    public void UpdateTabs(IReadOnlyList<PaletteTabDefinition> tabDefinitions)
    {
        breakers.ForEach(World.Destroy);
        breakers.Clear();
        tabs.ForEach(tab => tab.Destroy());
        tabs.Clear();
        foreach (var definition in tabDefinitions)
            AddTab(definition);

        var hasChoice = tabs.Count > 1;
        foreach (var part in (ReadOnlySpan<EngineObject?>)[TabsBacking, OrnamentsStart, OrnamentsEnd, PaletteLine.Object, tabs.FirstOrDefault()?.Object])
            part?.SetActive(hasChoice);
        OrnamentsEmptyLeft.SetActive(!hasChoice);
        OrnamentsEmptyRight.SetActive(!hasChoice);
        OrnamentsStart.Transform.SetAsFirstSibling();
        OrnamentsEnd.Transform.SetAsLastSibling();
        if (tabs.Count == 0)
            Strip.RemoveAllBlockPaletteViews();
        ResizePaletteRects();
    }

    /// <param name="forceUpdate">Whether the blocks are shown anew although the tab is open already.</param>
    public void OnTabClicked(int tabIndex, bool forceUpdate)
    {
        if (InteractionLifespan.CurrentInteraction is InputAdornerInteractionLifespan or CompositeBlockSettingsAdornerInteractionLifespan or CommentEditInteraction)
            InteractionLifespan.SetInteraction(null);

        tabIndex = Math.Clamp(tabIndex, 0, Math.Max(0, tabs.Count - 1));
        var isNew = State.IsNewTab(tabIndex);
        if (!isNew && !forceUpdate)
            return;

        // The lifted entry goes with the strip that is made anew.
        EditedBlockCanvas.Instance?.HideEditedBlockView(null, animate: false, animateToZero: false);
        if (tabs.Count == 0 || State.GetSelectedPaletteTabDefinition(tabIndex, out var prevTabIndex) is not { } definition)
            return;

        tabs.ForEach(tab => tab.Selected = tab.TabIndex == tabIndex);

        // A forced selection follows new tabs, to which the strip's old position means nothing.
        Listeners.Value?.Invoke(tabs[tabIndex], forceUpdate && isNew ? null : tabs.ElementAtOrDefault(prevTabIndex), definition);
        if (isNew)
            CompositeBlockDropZone.Instance?.ClosePreview(animate: true, forceClose: false);
        AnimatePaletteLine(definition.ColorSet);
    }

    /// <summary>Has the strip made anew, and nothing else.</summary>
    public void UpdateActiveTab(int selectedTabIndex, PaletteTabDefinition tabDefinition)
    {
        if (tabs.ElementAtOrDefault(selectedTabIndex) is { } tab)
            Listeners.Value?.Invoke(tab, null, tabDefinition);
    }

    /// <summary>A tab is marked while any of its blocks is.</summary>
    public void UpdateMarking(string blockTypeName, PaletteHandler paletteHandler)
    {
        foreach (var tab in tabs.Where(tab => tab.ContainsBlock(blockTypeName)))
            tab.SetMarkingState(paletteHandler.PaletteMarkingStates.Any(state => state.Value && tab.ContainsBlock(state.Key)), paletteHandler);
    }

    public void RemoveAllMarkings() => tabs.ForEach(tab => tab.RemoveMarking());

    public bool IsPointerOverPalette(Vector2 screenPoint, Camera? camera)
    {
        foreach (var row in Rows)
        {
            if (row.ContainsScreenPoint(screenPoint, camera))
                return true;
        }

        return false;
    }

    /// <summary>Makes the row of tabs as wide as they are. Where the screen is narrower than that, so are they.</summary>
    public void ResizePaletteRects()
    {
        TabsRectTransform.SetSizeDeltaWidth(MathF.Min(LayoutSize.Of(TabsRectTransform, Axis.Horizontal)?.Preferred ?? 0, RectTransform.Width));
        World.Layout.Rebuild(TabsRectTransform);
        tabs.ForEach(tab => tab.AlignBackground());
        Strip.DoUpdate();
    }

    public void AnimatePaletteLine(ColorSet targetColorSet)
    {
        // Its own material, since those of a set are shared with every other picture in that set.
        var target = targetColorSet with { Name = "PaletteLine" };
        StopRoutine(lineAnimation);
        if (lineColors is { } start && PaletteLine.IsActiveAndEnabled)
            lineAnimation = StartRoutine(FadeLine(start, target));
        else
            PaintLine(target);
    }

    protected override void OnCreated()
    {
        Rows = Object.GetComponentsInChildren<HorizontalLayout>(withInactive: true).ConvertAll(row => row.RectTransform);
        UIScaleController.OnRescaled += OnRescaled;
    }

    protected override void OnEnabled() => ResizePaletteRects();

    protected override void OnDestroyed() => UIScaleController.OnRescaled -= OnRescaled;

    private void OnRescaled(Vector2 newSize) => ResizePaletteRects();

    private void AddTab(PaletteTabDefinition definition)
    {
        if (tabs.Count > 0 && definition.ShowNewSoundBlockButton)
        {
            breakers.Add(World.Instantiate(OrnamentsStart, TabsRectTransform));
            breakers[^1].SetActive(true);
        }

        var tab = World.Instantiate(TabPrefab, TabsRectTransform).GetComponent<PaletteTabView>()!.Named(definition.Name);
        tab.UpdateView(tabs.Count, definition);
        tab.OnTabClicked += OnTabClicked;
        tab.GlossImage.Sprite = TabGlossSprites.ElementAtOrDefault(tabs.Count);
        tab.GlossImage.Enabled = tab.GlossImage.Sprite is not null;
        LayerManager.SetLayer(tab.Transform, Object.Layer);
        tabs.Add(tab);
    }

    private IEnumerator FadeLine(ColorSet start, ColorSet target)
    {
        yield return null;
        for (var elapsed = 0f; elapsed < TabAnimationTime; elapsed += World.Clock.Delta)
        {
            var share = elapsed / TabAnimationTime;
            PaintLine(new ColorSet(
                target.Name,
                Color.Lerp(start.TopColor, target.TopColor, share),
                Color.Lerp(start.BottomColor, target.BottomColor, share),
                Color.Lerp(start.HighlightColor, target.HighlightColor, share),
                Color.Lerp(start.ShadowColor, target.ShadowColor, share)));
            yield return null;
        }

        PaintLine(target);
    }

    private void PaintLine(ColorSet colors)
    {
        lineColors = colors;
        PaletteLine.UpdateMaterial(colors);
    }
}
