using System.Collections;
using Kivo.Core.UI;
using Modules.Common.Singletons;
using Modules.Common.Util;
using Pivra;

namespace Halix;

/// <summary>Owns the models of the lobby: lets them fidget in turn while none is chosen, and leads from a tap to the model's menu and back.</summary>
public sealed class LobbyRoot : SceneSingleton<LobbyRoot>
{
    /// <summary>The chosen model has played its animation; its menu opens next.</summary>
    public Action<ModelButton>? onModelButtonClicked;
    public Action? onReturnToModelSelection;

    private static readonly object ServicesWindow = new();

    private int[] _playOrder = [];
    private double _lastFidgetPlayed;
    private double _lastUpdate;
    private UICardboardPanel? menu;
    private UICreativeCanvasPanel? creativeCanvas;
    private IIntegrationHubUIService? servicesUi;

    /// <summary>The least seconds from the end of one fidget to the start of the next.</summary>
    [Authored]
    public float FidgetDelay { get; set; }

    /// <summary>Seconds between two looks at whether a fidget is due.</summary>
    [Authored]
    public float UpdateInterval { get; set; }

    [Authored]
    public float FidgetProbability { get; set; }

    [Authored]
    public LobbyVisualController VisualController { get; set; } = null!;

    public ModelButton[] ModelButtons { get; private set; } = [];

    /// <summary>None while the child is still choosing.</summary>
    public ModelButton? SelectedModelButton { get; private set; }

    public static void LockCanvasInteractions() => LobbyCameraController.Cover(ServicesWindow);

    public static void UnLockCanvasInteractions() => LobbyCameraController.Uncover(ServicesWindow);

    public ModelButton? GetModelButton(ModelType modelType) => ModelButtons.GetModelButton(modelType);

    public void OnModelButtonClicked(ModelButton? button)
    {
        if (button is null)
            return;

        KivoIntegrationHandler.OnInitializationComplete += static handler => handler.IntegrationHubUiService.DestroyButton();
        SetSelectedModel(button);
        StartRoutine(DoWaitForModelButtonClick(button));
    }

    /// <summary>The lobby counts as covered from now until the model's menu has closed.</summary>
    public void SetSelectedModel(ModelButton button)
    {
        LobbyCameraController.Cover(this);
        SelectedModelButton = button;
        if (button.Model != ModelType.GettingStarted)
            VisualController.PlayModelSelected(reverse: false, immediately: false);
    }

    public void OnReturnToModelSelection()
    {
        VisualController.PlayModelSelected(reverse: true, immediately: false);
        foreach (var button in ModelButtons)
            button.ToggleAnimationsPaused(false);
        SelectedModelButton?.Unselected();
        SelectedModelButton = null;
        onReturnToModelSelection?.Invoke();
    }

    /// <summary>Pauses all but this one.</summary>
    public void PauseModels(ModelButton button)
    {
        foreach (var other in ModelButtons.Where(other => other != button))
            other.ToggleAnimationsPaused(true);
    }

    public void PlayReactionAnimation(ModelButton button)
    {
        foreach (var other in ModelButtons)
        {
            foreach (var reaction in button.ReactionModels.Where(reaction => reaction.Model == other.Model))
                other.PlayReaction(reaction.Delay);
        }
    }

    protected override void OnFirstUpdate() => Setup();

    protected override void OnUpdate()
    {
        var now = World.Clock.Time;
        if (SelectedModelButton is not null || now - _lastUpdate < UpdateInterval || SceneChanger.Instance is { IsChanging: true })
            return;

        _lastUpdate = now;
        if (Array.Exists(ModelButtons, static button => button.IsAnimating || button.IsAnimatingFidget))
            return;

        if (now - _lastFidgetPlayed >= FidgetDelay && World.Random.NextSingle() < FidgetProbability)
            PlayRandomFidget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        menu?.onCardboardHideStarted -= OnReturnToModelSelection;
        creativeCanvas?.onBeginHide -= OnReturnToModelSelection;
        KivoIntegrationHandler.OnInitializationComplete -= OnServicesReady;
        servicesUi?.WindowOpen -= LockCanvasInteractions;
        servicesUi?.WindowClosed -= UnLockCanvasInteractions;
    }

    private void Setup()
    {
        ModelButtons = [.. World.FindComponents<ModelButton>()];
        foreach (var button in ModelButtons)
        {
            button.onClicked += OnModelButtonClicked;
            button.onFidgetFinished += OnFidgetFinished;
            button.onVisibilityChanged += OnModelVisibilityChanged;
        }

        RepopulatePlayOrder();
        menu = UIManager.Instance?.Get<UICardboardPanel>();
        menu?.onCardboardHideStarted += OnReturnToModelSelection;
        creativeCanvas = UIManager.Instance?.Get<UICreativeCanvasPanel>();
        creativeCanvas?.onBeginHide += OnReturnToModelSelection;
        KivoIntegrationHandler.OnInitializationComplete += OnServicesReady;
    }

    private void OnServicesReady(KivoIntegrationHandler handler)
    {
        servicesUi = handler.IntegrationHubUiService;
        servicesUi.WindowOpen += LockCanvasInteractions;
        servicesUi.WindowClosed += UnLockCanvasInteractions;
    }

    private void OnFidgetFinished() => _lastFidgetPlayed = World.Clock.Time;

    private void OnModelVisibilityChanged(bool isVisible, ModelType model)
    {
        var index = Array.FindIndex(ModelButtons, button => button.Model == model);
        if (!isVisible)
            CArrayUtility.Remove(ref _playOrder, index);
        else if (index >= 0 && !_playOrder.Contains(index))
            CArrayUtility.Add(ref _playOrder, index);
    }

    private void RepopulatePlayOrder()
    {
        _playOrder = [.. Enumerable.Range(0, ModelButtons.Length).Where(index => ModelButtons[index].Model != ModelType.CreativeCanvas)];
        CArrayUtility.Shuffle(_playOrder);
    }

    private void PlayRandomFidget()
    {
        if (_playOrder is [])
            RepopulatePlayOrder();
        if (_playOrder is not [var next, .. var rest])
            return;

        _playOrder = rest;
        ModelButtons[next].PlayFidget();
    }

    private IEnumerator DoWaitForModelButtonClick(ModelButton button)
    {
        using var hold = UIManager.Instance?.HoldInput(this);
        while (button.IsAnimating)
            yield return null;

        button.PlaySelectedAnimation();
        PlayReactionAnimation(button);
        while (button.IsAnimating)
            yield return null;

        PauseModels(button);
        onModelButtonClicked?.Invoke(button);
        if (button.Model == ModelType.CreativeCanvas)
        {
            creativeCanvas?.Show(immediate: false);
            yield break;
        }

        // Stored first: the menu of a model with one theme goes on into that theme, and stores where it is.
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo(modelSelected: true, button.Model, theme: null));
        menu?.Show(button.Model, immediate: false, button.SetupMode);
    }
}
