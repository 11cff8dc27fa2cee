using System.Collections;
using System.Numerics;
using Kivo.Logger;

namespace Programming;

/// <summary>The tile of a category or of an item. Every other one lies upside down behind its icon, so that not all look alike.</summary>
internal sealed class BigLibItemView : Selectable, IPointerClickHandler
{
    private static readonly ILog Logger = LogManager.GetLogger<BigLibItemView>();
    private static readonly Vector2 ShadowOffset = new(24, -36);

    private Routine? iconRoutine;
    private Action? onClickedCallback;

    [Authored]
    public IconPlate Icon { get; set; } = null!;

    /// <summary>None on a tile that can't be selected.</summary>
    [Authored]
    public RectTransform? SelectedView { get; set; }

    [Authored]
    public RectTransform UnSelectedView { get; set; } = null!;

    /// <summary>Has the children "Shadow" and "WhiteBackground", as the unselected one has.</summary>
    [Authored]
    public RectTransform? SelectedRotatingBackground { get; set; }

    [Authored]
    public RectTransform? UnSelectedRotatingBackground { get; set; }

    [Authored]
    public Vector2 WhiteBackgroundOffset { get; set; }

    [Authored]
    public Vector2 WhiteRotatedBackgroundOffset { get; set; }

    [Authored]
    public BigLibItemPreviewAnimationController? AnimationController { get; set; }

    public bool IsLoadingIcon => iconRoutine is { IsDone: false };

    /// <param name="resourceScope">Comes to own the icon.</param>
    public void Initialize(IBigLibIconLoader iconLoader, Action onClicked, ResourceScope resourceScope)
    {
        onClickedCallback = onClicked;
        iconRoutine = StartRoutine(LoadIcon(iconLoader.LoadIcon(), resourceScope));

        var isTurned = World.Random.Next(2) == 1;
        Lay(SelectedRotatingBackground, isTurned);
        Lay(UnSelectedRotatingBackground, isTurned);
    }

    public void SetSelection(bool selected)
    {
        SelectedView?.Object.SetActive(selected);
        UnSelectedView.Object.SetActive(!selected);
        if (!selected)
            AnimationController?.InterruptAnimation();

        Icon.Transform.SetParent(selected ? SelectedView : UnSelectedView, keepWorldPlacement: true);
        Icon.Transform.LocalScale = Vector3.One;
    }

    public void StartPreviewAnimation() => AnimationController?.StartPreviewAnimation();

    public void StopPreviewAnimation() => AnimationController?.StopPreviewAnimation();

    /// <summary>Destroys it as soon as its icon has come.</summary>
    public void TearDown()
    {
        onClickedCallback = null;
        StartRoutine(DestroyWhenLoaded());
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (!eventData.IsUsed && IsInteractable())
            onClickedCallback?.Invoke();
    }

    /// <summary>What a finished load has brought, or else the sprite for unknown things. The scope owns it unless it is shared.</summary>
    internal static Sprite? TakeIcon(ILoadOperation<Sprite> load, ResourceScope resourceScope)
    {
        if (!string.IsNullOrEmpty(load.ErrorText) || load.Result is not { } sprite)
        {
            Logger.Warn("BigLibItemView couldn't find an icon. Error message: " + load.ErrorText);
            return SpriteRepo.Instance?.UnknownSprite;
        }

        if (load is not DummyLoadOperation<Sprite>)
            resourceScope.AddResource(sprite, isEngineResource: load is ResourceLoadOperation<Sprite>);
        return sprite;
    }

    /// <summary>The light still comes from the same side when the background is turned.</summary>
    private void Lay(RectTransform? background, bool isTurned)
    {
        if (background is null)
            return;

        background.Turned(isTurned ? 180 : 0);
        ((RectTransform)background.Find("Shadow")!).AnchoredPosition = isTurned ? -ShadowOffset : ShadowOffset;
        ((RectTransform)background.Find("WhiteBackground")!).AnchoredPosition += isTurned ? WhiteRotatedBackgroundOffset : WhiteBackgroundOffset;
    }

    private IEnumerator LoadIcon(ILoadOperation<Sprite> load, ResourceScope resourceScope)
    {
        yield return load.Yieldable;
        Icon.Show(TakeIcon(load, resourceScope));
        load.Dispose();
    }

    private IEnumerator DestroyWhenLoaded()
    {
        while (IsLoadingIcon)
            yield return null;
        World.Destroy(Object);
    }
}
