/*
 * Shows one palette tab and slides it between its open and its closed place. UpdateView gives it
 * its definition and icon; a change of Selected, or enabling, starts Move, which ends in Settle.
 * There an open tab hands its background to the parent of the tab row, so the background is no
 * longer the tab's child. Moving, closing or destroying the tab therefore has to go through
 * TakeBackgroundBack first.
 */
using System.Collections;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>A tab of the palette. The open one rises, and stands before the line below the tabs.</summary>
public sealed class PaletteTabView : UiComponent, IPointerClickHandler
{
    public const float SelectedTabPosY = -10.5f;
    public const float UnselectedTabPosY = -21;

    private const string PicturePrefix = "paletteTab";

    /// <summary>
    /// Null until UpdateView has run, which OnEnabled checks for.
    /// </summary>
    private PaletteTabDefinition definition = null!;
    private Routine? animation;

    /// <summary>Told its index, and that nothing is forced.</summary>
    public event Action<int, bool>? OnTabClicked;

    [Authored]
    public Image BackgroundImage { get; set; } = null!;

    [Authored]
    public Image GlossImage { get; set; } = null!;

    /// <summary>Lies on it while it isn't open.</summary>
    [Authored]
    public Image ShadowImage { get; set; } = null!;

    [Authored]
    public Image IconImage { get; set; } = null!;

    [Authored]
    public MarkingSlot MarkingContainer { get; set; } = null!;

    public int TabIndex { get; private set; }

    /// <summary>Where the strip stood when this tab was last open, from 0 to 1.</summary>
    public float ScrollPosition { get; set; }

    /// <summary>
    /// Setting the value it already has leaves a running animation alone. On an inactive tab only
    /// the value changes and the background returns; OnEnabled then starts the move.
    /// </summary>
    public bool Selected
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            StopRoutine(animation);
            TakeBackgroundBack();
            if (IsActiveAndEnabled)
                animation = StartRoutine(Move());
        }
    }

    private RectTransform Background => BackgroundImage.RectTransform;

    private bool IsInFront => Background.Parent != Transform;

    public void UpdateView(int tabIndex, PaletteTabDefinition tabDefinition)
    {
        (TabIndex, definition) = (tabIndex, tabDefinition);
        var colors = definition.ColorSet;
        BackgroundImage.GetComponent<BackgroundMaterialHandler>()?.UpdateMaterial(colors);

        // The composite block button wins over the sound one, which gives "paletteTabUserSound".
        // Otherwise the set's name counts from behind the prefix, so it must be at least as long
        // as that.
        var picture = definition.ShowNewCompositeBlockButton ? "CompositeBlockPaletteTab"
            : definition.ShowNewSoundBlockButton ? "UserSound"
            : colors.Name[PaletteTabDefinition.ColorSetPrefix.Length..];
        IconImage.Sprite = SpriteRepo.Instance?.GetSpriteFromName(PicturePrefix + picture, optional: true);
        IconImage.Enabled = IconImage.Sprite is not null;
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (!InteractionLifespan.CurrentInteractionIsInterruptable || BlockPaletteView.ClickedThisFrame)
            return;

        // Set before the event, so when the controller selects this tab again the setter returns
        // early and the slide isn't restarted.
        Selected = true;
        OnTabClicked?.Invoke(TabIndex, false);
    }

    /// <summary>Its buttons count as blocks.</summary>
    public bool ContainsBlock(string blockTypeName) =>
        (PaletteStateController.Instance.GetTabDefinitions().ElementAtOrDefault(TabIndex) ?? definition).ContainsBlock(blockTypeName, includeNewBlocks: true);

    public void SetMarkingState(bool marked, PaletteHandler paletteHandler)
    {
        if (marked)
            MarkingContainer.Mark(() => paletteHandler.CreateTabMarking(Object.Name));
        else
            RemoveMarking();
    }

    public void RemoveMarking() => MarkingContainer.Clear();

    /// <summary>To be called when the tab has moved: in front, its background doesn't follow by itself.</summary>
    internal void AlignBackground()
    {
        if (!IsInFront)
            return;

        // Back under the tab, the background takes the tab's new place, from which Settle reads
        // the position to keep in front.
        TakeBackgroundBack();
        Settle();
    }

    internal void Destroy()
    {
        // In front, the background isn't below Object and would outlive it.
        TakeBackgroundBack();
        World.Destroy(Object);
    }

    /// <summary>It may have been opened or left while the palette was away.</summary>
    protected override void OnEnabled()
    {
        if (definition is not null)
            animation = StartRoutine(Move());
    }

    private IEnumerator Move()
    {
        yield return null;
        TakeBackgroundBack();
        // Read only once the background is back, as its height counts from its parent. A move
        // broken off halfway goes on from where it stood.
        var (shade, height) = (ShadowImage.Color.A, Background.AnchoredPosition.Y);
        for (var elapsed = 0f; elapsed < PaletteUIController.TabAnimationTime; elapsed += World.Clock.Delta)
        {
            Show(shade, height, elapsed / PaletteUIController.TabAnimationTime);
            yield return null;
        }

        // The loop ends without showing a share of 1, so the exact end is set here.
        Settle();
    }

    private void Show(float startShade, float startHeight, float share)
    {
        ShadowImage.Color = ShadowImage.Color.WithAlpha(float.Lerp(startShade, Selected ? 0 : 1, share));
        Background.SetAnchoredYPosition(float.Lerp(startHeight, Selected ? SelectedTabPosY : UnselectedTabPosY, share));
    }

    private void Settle()
    {
        // At share 1 the two starts drop out: a closed tab gets shade 1 and height -21.
        Show(0, 0, share: 1);
        if (!Selected)
            return;

        var size = Background.Size;
        var place = Background.Position;
        Background.SetParent(Transform.Parent!.Parent, keepWorldPlacement: false);
        // With its anchors together, its size no longer depends on the new parent's. Size and
        // place were read before the change of parent and are put back after it.
        Background.AnchorMax = Background.AnchorMin;
        Background.Size = size;
        Background.Position = place;
    }

    private void TakeBackgroundBack()
    {
        if (!IsInFront)
            return;

        Background.SetParent(Transform, keepWorldPlacement: false);
        // Only an open tab's background is in front, so closing starts from the open height.
        Background.Stretch().Behind().SetAnchoredYPosition(SelectedTabPosY);
    }
}
