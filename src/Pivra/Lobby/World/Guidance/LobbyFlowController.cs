/*
 * Steers a highlight that is held in _highlightTarget: HighlightModel sets it, OnLateUpdate keeps
 * the mask over it, and a model click fades the overlay out, after which it is cleared. Setup has
 * to come first, as it collects the buttons that the locking and the highlighting work on; at a
 * first start it also begins the delayed highlight of GettingStarted. AttatchToCardboardHide adds
 * the check that can lead to a highlight of Cat. Both entry points do nothing while IsFlowEnabled
 * is false.
 */
using System.Collections;
using System.Numerics;
using Modules.Common.Singletons;

namespace Halix;

/// <summary>
/// Another way to guide the first visits, off in our lobby: it locks the models, and shows one at a time through a hole in
/// a dark overlay. Switched on, it takes the first start from the onboarding.
/// </summary>
public sealed class LobbyFlowController : SceneSingleton<LobbyFlowController>
{
    private Camera _camera = null!;
    private ModelButton? _highlightTarget;
    private ModelButton[] _modelButtons = [];
    private UICardboardPanel? menu;

    /// <summary>The master switch.</summary>
    [Authored]
    public bool IsFlowEnabled { get; set; }

    [Authored]
    public EngineObject ModelsRoot { get; set; } = null!;

    /// <summary>Active only while a model is highlighted.</summary>
    [Authored]
    public RectTransform CanvasRect { get; set; } = null!;

    /// <summary>As large as the screen.</summary>
    [Authored]
    public RectTransform OverlayContentRect { get; set; } = null!;

    /// <summary>The hole, anchored at the content's lower left.</summary>
    [Authored]
    public RectTransform InverseMask { get; set; } = null!;

    /// <summary>Darkens forwards.</summary>
    [Authored]
    public UIImageColorModifier OverlayColorModifier { get; set; } = null!;

    [Authored]
    public float InitialHighlightDelay { get; set; } = 3;

    public void Setup()
    {
        if (!IsFlowEnabled)
            return;

        _modelButtons = [.. ModelsRoot.GetComponentsInChildren<ModelButton>()];
        foreach (var button in _modelButtons)
            button.onClicked += OnModelButtonClicked;
        // The click handlers are attached before this return, so that a highlight on a later start
        // can be dismissed too.
        if (!Prefs.GetIsFirstTimeOpen())
            return;

        LobbyCameraController.Instance.SetCameraPosition(new Vector3(-1.7f, 0, 0));
        // With no arguments the list of exceptions is empty, so this locks every button.
        UnlockOnly();
        foreach (var button in _modelButtons)
            Prefs.SetModelUnlocked(button.Model, false);
        Prefs.SetIsFirstTimeOpen(false);
        StartRoutine(DoInitialHighlight());
    }

    /// <summary>For a model menu that was restored from its record.</summary>
    public void AttatchToCardboardHide()
    {
        if (!IsFlowEnabled)
            return;

        menu = UIManager.Instance?.Get<UICardboardPanel>();
        menu?.onCardboardHideEnded += OnCardboardHideEnded;
    }

    public void HighlightModel(ModelType type)
    {
        // A failure is logged and goes no further, so Present still unlocks the model after it.
        try
        {
            OverlayColorModifier.Reset(isReverse: false);
            CanvasRect.Object.SetActive(true);
            _highlightTarget = _modelButtons.GetModelButton(type);
            OverlayColorModifier.Go(reverse: false, isImmediate: false);
        }
        catch (Exception error)
        {
            Logger.Error($"Failed to highlight {type}: {error}");
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CanvasRect.Object.SetActive(false);
    }

    /// <summary>
    /// The camera controller fills LobbyCamera in its own OnCreated, so it is read one stage later.
    /// </summary>
    protected override void OnFirstUpdate() => _camera = LobbyCameraController.Instance.LobbyCamera;

    protected override void OnLateUpdate()
    {
        // Scales screen pixels to the overlay's units, each frame because the camera can move:
        // pixel 960 of a view 1920 wide lands at 640 in content 1280 wide.
        if (_highlightTarget is not null)
            InverseMask.AnchoredPosition = _camera.WorldToScreen(_highlightTarget.Transform.Position).AsVector2() * OverlayContentRect.Rect.Size / _camera.PixelRect.Size;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        menu?.onCardboardHideEnded -= OnCardboardHideEnded;
    }

    private IEnumerator DoInitialHighlight()
    {
        yield return Pause.Seconds(InitialHighlightDelay);
        UnlockOnly(ModelType.GettingStarted);
        foreach (var button in _modelButtons)
            Prefs.SetHasHighlightedModel(button.Model, true);
        Present(ModelType.GettingStarted);
    }

    private void OnCardboardHideEnded()
    {
        if (Prefs.GetHasHighlightedModel(ModelType.Cat) || _modelButtons.GetModelButton(ModelType.Cat) is null)
            return;

        // Without a model list or a first theme the pattern fails and nothing starts; a theme with
        // an empty activity array counts as completed, since TrueForAll is true for it.
        if (DataStorage.ModelList?.GetThemes(ModelType.GettingStarted)?.Themes is [var first, ..] && Array.TrueForAll(first.ActivityDatas, Prefs.GetActivityCompleted))
            StartRoutine(DoCatHighlight());
    }

    private IEnumerator DoCatHighlight()
    {
        // Everything stays locked through the pause, so no model is open to the child before the
        // overlay points at one.
        UnlockOnly();
        yield return Pause.Seconds(InitialHighlightDelay);
        Present(ModelType.Cat);
        UnlockOnly(ModelType.Cat, ModelType.GettingStarted);
    }

    private void Present(ModelType model)
    {
        HighlightModel(model);
        Prefs.SetModelUnlocked(model, true);
        Prefs.SetHasHighlightedModel(model, true);
    }

    /// <summary>
    /// Sets the lock of every button, not just of those named, so each call replaces the result of
    /// the one before.
    /// </summary>
    private void UnlockOnly(params ModelType[] models)
    {
        foreach (var button in _modelButtons)
            button.SetLocked(!models.Contains(button.Model));
    }

    private void OnModelButtonClicked(ModelButton button)
    {
        if (_highlightTarget is null)
            return;

        // Attached only for the way back; during the forward run it would close the canvas as soon
        // as the overlay had darkened.
        OverlayColorModifier.onComplete += OnOverlayGone;
        OverlayColorModifier.Go(reverse: true, isImmediate: false);
    }

    private void OnOverlayGone(UIModifier modifier)
    {
        modifier.onComplete -= OnOverlayGone;
        CanvasRect.Object.SetActive(false);
        _highlightTarget = null;
    }
}
