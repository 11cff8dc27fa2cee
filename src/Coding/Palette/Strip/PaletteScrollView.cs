/*
 * Keeps one view per type name for the open tab, in a dictionary that mirrors what hangs under the
 * scrolled content. A tab change saves the old scroll position, discards the views and appends the
 * new tab's. Which types are used up is kept in a separate set that outlasts the views, so a block
 * is grey again when its tab is reopened. Setup must come before any block is added, and DoUpdate
 * must follow whatever adds, removes or hides slots, because the content's width depends on them.
 */
using System.Collections;
using System.Numerics;
using Kivo.Logger;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>The strip: the blocks of the palette's open tab, side by side.</summary>
public sealed partial class PaletteScrollView : SmoothScrollRect
{
    /// <summary>Between the strip's edge and a block that is scrolled into view.</summary>
    private const float ViewMargin = 50;

    private static readonly ILog Logger = LogManager.GetLogger<PaletteScrollView>();

    private readonly Dictionary<string, BlockPaletteView> blockViewsByTypeName = [];
    private readonly HashSet<string> greyedOutBlocksByTypeName = [];

    /// <summary>
    /// None until UpdateConditionalBlocks is first called, and until then no block is hidden. It is
    /// kept so that views appended later are checked as well.
    /// </summary>
    private Func<IBlockDefinition, bool>? disabledBlocksPredicate;
    private PaletteHandler paletteHandler = null!;

    /// <summary>What counts as the palette for a pointer.</summary>
    [Authored]
    public RectTransform DestroyRectTransform { get; set; } = null!;

    [Authored]
    public Template NewCompositeBlockButtonPrefab { get; set; } = null!;

    [Authored]
    public Template NewSoundBlockButtonPrefab { get; set; } = null!;

    private static PaletteStateController State => PaletteStateController.Instance;

    private static Dictionary<string, int>? Limits => State.PaletteDefinition?.BlockCounts;

    public void Setup(PaletteHandler handler) => paletteHandler = handler;

    public void OnActiveTabChanged(PaletteTabView newTab, PaletteTabView? prevTab, PaletteTabDefinition newTabDef)
    {
        // Read before the views go, since the position is a share of a width that they make up.
        // Clamping keeps a strip that was pulled past its end from being restored there.
        prevTab?.ScrollPosition = Math.Clamp(HorizontalNormalizedPosition, 0, 1);
        RemoveAllBlockPaletteViews();

        if (newTabDef.ShowNewCompositeBlockButton && State.AllowCompositeBlockEditing)
            AddCreationButton(NewCompositeBlockButtonPrefab, PaletteTabDefinition.NewCompositeBlockName, new NewCompositeBlockSpecial());
        if (newTabDef.ShowNewSoundBlockButton)
            AddCreationButton(NewSoundBlockButtonPrefab, PaletteTabDefinition.NewSoundBlockName, new NewSoundBlockSpecial());
        foreach (var block in newTabDef.BlocksInTab.Where(CanBeDrawn))
            Append(block.TypeName, BlockPaletteViewFactory.Instance.CreateBlockPaletteView(block));

        // The width has to be right before the position is set, because the same share means
        // another place in a strip of another width.
        DoUpdate();
        HorizontalNormalizedPosition = newTab.ScrollPosition;
    }

    /// <summary>Puts a block's view where the open tab has that block, in place of one that it had.</summary>
    public void AddBlockPaletteView(BlockPaletteView? view)
    {
        if (view?.Definition is not { TypeName: var typeName })
            return;

        // Append puts the view last; it then moves in front of the nearest later block that has a
        // view. In a tab of A, B, C, D where only A and D are shown, a new B takes D's index and D
        // moves up by one. With no later view it stays last.
        Append(typeName, view);
        var following = State.SelectedTabDefinition?.BlocksInTab.SkipWhile(block => block.TypeName != typeName).Skip(1) ?? [];
        if (following.Select(block => Find(block.TypeName)).FirstOrDefault(other => other is not null) is { } next)
            view.Transform.SiblingIndex = next.Transform.SiblingIndex;
        DoUpdate();
    }

    /// <summary>Does nothing where it doesn't show that type.</summary>
    public void RemoveBlockPaletteView(string typeName)
    {
        if (!blockViewsByTypeName.Remove(typeName, out var view))
            return;

        Discard(view);
        DoUpdate();
    }

    public void RemoveAllBlockPaletteViews()
    {
        foreach (var view in blockViewsByTypeName.Values)
            Discard(view);
        blockViewsByTypeName.Clear();
    }

    /// <summary>None, with a warning in the log, when the open tab doesn't show that type.</summary>
    public BlockPaletteView? GetBlockPaletteViewFromType(string typeName)
    {
        var view = Find(typeName);
        if (view is null)
            Logger.Warn("No block in palette of type: " + typeName);
        return view;
    }

    public void UpdateSpriteForBlockPaletteView(string typeName, Sprite? newIcon) => Find(typeName)?.ShowIcon(newIcon);

    public void UpdateConditionalBlocks(Func<IBlockDefinition, bool> isDisabled)
    {
        disabledBlocksPredicate = isDisabled;
        SetDisablingOnBlocks();
        DoUpdate();
    }

    public void SetDisablingOnBlocks()
    {
        foreach (var view in blockViewsByTypeName.Values)
            SetDisablingOnBlock(view);
    }

    /// <summary>Hides what the open canvas can't use, and greys out what is used up.</summary>
    public void SetDisablingOnBlock(BlockPaletteView view)
    {
        if (view.Definition is { } block)
        {
            view.Object.SetActive(disabledBlocksPredicate?.Invoke(block) != true);
            view.SetGreyedOut(IsBlockGreyedOut(block.TypeName));
        }
        else if (view.SpecialAction is NewBlockSpecialAction)
        {
            // The creation buttons have no definition, so the predicate can't judge them. They go
            // only while a library block's canvas is open; without a project they stay.
            view.Object.SetActive(CanvasHandler.Instance.CurrentProject?.CurrentCanvasModus?.IsLibraryBlock != true);
        }
    }

    public void OnBlockUseCountChange(string typeName, int newUsageCount)
    {
        if (Limits?.TryGetValue(typeName, out var limit) == true)
            CheckUsageLimitReached(typeName, limit, newUsageCount);
    }

    public void AdjustBlockUseCount(string typeName, int delta, int usageCount)
    {
        // Writes the new limit into the palette definition, so it lasts until the palette is built
        // again. A type without a limit starts from 0: a delta of 3 allows 3. A delta of -5 on a
        // limit of 2 stops at 0, which greys the block out even when unused.
        if (Limits is { } limits)
            CheckUsageLimitReached(typeName, limits[typeName] = Math.Max(0, limits.GetValueOrDefault(typeName) + delta), usageCount);
    }

    public void CheckUsageLimitReached(string typeName, int limit, int usageCount)
    {
        var isUsedUp = usageCount >= limit;
        // Add and Remove tell whether the set changed, so the view is touched only when the limit
        // is crossed. With a limit of 3, going from 2 to 3 greys it out, 3 to 4 does nothing, and
        // 4 to 2 brings it back. The set is kept up for types of other tabs too.
        if (isUsedUp ? greyedOutBlocksByTypeName.Add(typeName) : greyedOutBlocksByTypeName.Remove(typeName))
            Find(typeName)?.SetGreyedOut(isUsedUp);
    }

    public void ClearGreyedOutBlocks()
    {
        foreach (var typeName in greyedOutBlocksByTypeName)
            Find(typeName)?.SetGreyedOut(false);
        greyedOutBlocksByTypeName.Clear();
    }

    public bool IsBlockGreyedOut(string typeName) => greyedOutBlocksByTypeName.Contains(typeName);

    public void UpdateMarking(string blockTypeName, bool marked) => Find(blockTypeName)?.SetMarkingState(blockTypeName, marked, paletteHandler);

    public void RemoveAllMarkings()
    {
        foreach (var view in blockViewsByTypeName.Values)
            view.RemoveMarking();
    }

    public bool ContainsPoint(Vector2 screenPoint, Camera? camera) => DestroyRectTransform.ContainsScreenPoint(screenPoint, camera);

    /// <summary>What scrolls a block wholly into view; none when it is there already.</summary>
    public IEnumerator? SetHorizontalNormalizedPosition(RectTransform blockViewRectTransform)
    {
        var (block, room) = (blockViewRectTransform, RectTransform.Width);
        var leeway = Content!.Width - room;
        var onScreen = block.GetScreenSpaceRect(CameraManager.Instance.ProgrammingCamera);
        var isOffLeft = onScreen.Position.X < 0;
        // Content that fits has nothing to scroll, and leaving here also keeps the division below
        // from a leeway of zero.
        if (leeway <= 0 || (!isOffLeft && onScreen.Position.X + onScreen.Width <= World.Screen.Width))
            return null;

        var reach = (block.Width / 2) + ViewMargin;
        // For a block 100 wide at 600, in a strip of 500 with content of 1500, the reach is 100
        // and the leeway 1000. Off the right it scrolls to (600 + 100 - 500) / 1000 = 0.2, off the
        // left to (600 - 100) / 1000 = 0.5.
        var (start, target) = (HorizontalNormalizedPosition, (block.AnchoredPosition.X + (isOffLeft ? -reach : reach - room)) / leeway);
        return AnimationHelper.Instance.CreateAnimation(
            null, share => HorizontalNormalizedPosition = float.Lerp(start, target, Math.Clamp(share, 0, 1)), null, PaletteAnimationConsts.ScrollViewNormalizedPositionAnimationTime);
    }

    /// <summary>Makes what scrolls as wide as the slots are now.</summary>
    public void DoUpdate() => this.UpdateScrollRectUI();

    public void UpdateScrollRectUIDelayed() => this.CallAfter(0, DoUpdate);

    protected override void OnCreated()
    {
        PaletteUIController.ActiveTabChanged += OnActiveTabChanged;
        PositionChanged += OnValueChanged;
    }

    /// <summary>While the palette was away, its slots couldn't be measured.</summary>
    protected override void OnEnabled() => DoUpdate();

    /// <summary>
    /// The event is static and outlives the strip, so without this a destroyed strip would still be
    /// called on each tab change.
    /// </summary>
    protected override void OnDestroyed() => PaletteUIController.ActiveTabChanged -= OnActiveTabChanged;

    /// <summary>Only the block whose canvas is open can have gaps among its parameters, and that one is never offered.</summary>
    private static bool CanBeDrawn(IBlockDefinition block) => !block.ParameterDefinitions.Contains(null!);

    private BlockPaletteView? Find(string typeName) => blockViewsByTypeName.GetValueOrDefault(typeName);

    private void AddCreationButton(Template template, string name, NewBlockSpecialAction action)
    {
        var button = World.Instantiate(template).GetComponent<BlockPaletteView>()!;
        button.LayoutElement.MinWidth += PaletteUtil.PaletteBlockSpacing;
        // Set before Append, which decides by this action whether the button is visible.
        button.SpecialAction = action;
        button.With<HelpInvoker>(help => help.HelpId = "_Button/" + name);
        Append(name, button);
    }

    private void Append(string typeName, BlockPaletteView view)
    {
        if (Find(typeName) is { } older)
            Discard(older);
        // Entered before the marking below, since UpdateMarking finds the view through this
        // dictionary.
        blockViewsByTypeName[typeName] = view;

        view.Transform.SetParent(Content, keepWorldPlacement: false);
        view.Transform.LocalScale = Vector3.One;
        LayerManager.SetLayer(view.Transform, Object.Layer);
        SetDisablingOnBlock(view);
        if (paletteHandler.PaletteMarkingStates.GetValueOrDefault(typeName))
            UpdateMarking(typeName, marked: true);
    }

    /// <summary>
    /// Leaves the dictionary to the caller, which removes, replaces or clears the entry.
    /// </summary>
    private void Discard(BlockPaletteView view)
    {
        // The pointer's events came through it, and would never tell their end.
        if (Gesture?.Selected == view)
            EndGesture();
        World.Destroy(view.Object);
    }
}
