/*
 * Runs the first start as a chain of events: the title panel's gate animation calls
 * CameraFirstPan, the end of the pan calls GettingStartedFocus, and Prefs.onFirstStartEnded calls
 * EndFirstStart, which takes back the locks, the dimming and the limits on input. Init hooks up
 * this chain only while the first-time flag is set. The hint at a second model is separate:
 * OnReturnToModelSelection starts its endless routine, and a click on a model stops it.
 */
using System.Collections;
using System.Numerics;
using Modules.Common.Singletons;

namespace Halix;

/// <summary>
/// Guides the first visits. At the very first start the camera pans along the table, and only the getting-started model
/// can be tapped, until the child has been in any activity, on whichever device, or has taken a friend's present. When it
/// comes back from its first activity, a second model calls for attention.
/// </summary>
public sealed class Onboarding : SceneSingleton<Onboarding>
{
    private static readonly Pause BeforeHinting = Pause.Seconds(2);

    private UITitlePanel? _uiTitlePanel;
    private UICardboardPanel? menu;
    private Routine? hintingRoutine;

    [Authored]
    public bool ShouldHintAtSecondModel { get; set; } = true;

    [Authored]
    public ModelType ModelTypeToHintAfterGettingStarted { get; set; } = ModelType.Halixo;

    /// <summary>How often the hint plays in quick succession, before it slows down.</summary>
    [Authored]
    public int TimesToPlaySelected { get; set; } = 3;

    [Authored]
    public float DelayBetweenPlays { get; set; } = 1;

    [Authored]
    public float LongDelayBetweenPlays { get; set; } = 7;

    public static void CameraFirstPan()
    {
        SetFirstModelAlone(true);
        UILogger.Log("Is first time open: " + Prefs.GetIsFirstTimeOpen());
        if (!Prefs.GetIsFirstTimeOpen())
            return;

        LobbyCameraController.Instance.SetCameraPosition(new Vector3(1.6f, 0, 0));
        LobbyCameraController.Instance.OnBoardingAnimation();
    }

    /// <summary>
    /// A missing model list or theme list gives null, which the comparison with true counts as not
    /// played.
    /// </summary>
    public static bool HasPlayedAnyOtherModels() =>
        Enum.GetValues<ModelType>().Any(model => model != ModelType.GettingStarted && DataStorage.ModelList?.GetThemes(model)?.HasPlayedAnyActivities() == true);

    public void GettingStartedFocus()
    {
        // The flag may have been cleared while the pan ran; then nothing is dimmed and no menu
        // handlers are added.
        if (!Prefs.GetIsFirstTimeOpen())
            return;

        LobbyRoot.Instance.VisualController.PlayOnBoarding(reverse: false, immediately: false);
        AllowTapsAlone();
        menu = UIManager.Instance?.Get<UICardboardPanel>();
        menu?.onBeginHide += DimAgain;
        menu?.onBecameInvisible += AllowTapsAlone;
    }

    /// <summary>Lets a model play its selected animation again and again, until this is stopped.</summary>
    public IEnumerator HintAtSpecificModel(ModelType modelType)
    {
        if (LobbyRoot.Instance.GetModelButton(modelType) is not { } button)
            yield break;

        // With the default values the hint waits 2 s, plays three times with 1 s of rest after
        // each, and from then on rests 7 s after each play.
        yield return BeforeHinting;
        for (var i = 0; i < TimesToPlaySelected; i++)
            yield return PlayAndRest(button, DelayBetweenPlays);
        while (true)
        {
            // PlayAndRest starts the animation without looking, so one that is already running, a
            // fidget included, is waited out here.
            while (button.IsAnimating || button.IsAnimatingFidget)
                yield return null;
            yield return PlayAndRest(button, LongDelayBetweenPlays);
        }
    }

    protected override void Init()
    {
        base.Init();
        // Attached at every start, since the first return to the lobby may fall in a later session
        // than the first start.
        LobbyRoot.Instance.onReturnToModelSelection += OnReturnToModelSelection;
        LobbyRoot.Instance.onModelButtonClicked += OnModelButtonClicked;
        if (!Prefs.GetIsFirstTimeOpen())
        {
            Prefs.SetIsFirstTimeOpen(false);
            return;
        }

        _uiTitlePanel = UIManager.Instance?.Get<UITitlePanel>();
        _uiTitlePanel?.OnGateAnimationBegin += CameraFirstPan;
        LobbyCameraController.Instance.onOnboardingAnimationComplete += GettingStartedFocus;
        Prefs.onFirstStartEnded += EndFirstStart;
    }

    /// <summary>All else that it listens to goes with the lobby.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _uiTitlePanel?.OnGateAnimationBegin -= CameraFirstPan;
        // The event is static and outlives the lobby, so a handler left on it would be called on a
        // destroyed object. Removing it again after EndFirstStart does nothing.
        Prefs.onFirstStartEnded -= EndFirstStart;
    }

    private static void SetFirstModelAlone(bool isAlone)
    {
        foreach (var button in LobbyRoot.Instance.ModelButtons)
            button.SetLocked(isAlone && button.Model != ModelType.GettingStarted);
        // The curtain follows the locks in reverse: it answers only when the other models are open
        // too. A scene without one is passed over.
        LobbyRoot.Instance.World.FindComponent<PortalCurtainObject>()?.IsInteractive = !isAlone;
    }

    private static void DimAgain() => LobbyRoot.Instance.VisualController.PlayOnBoarding(reverse: false, immediately: true);

    private static void AllowTapsAlone() => LobbyCameraController.EnableInput(clickEnabled: true, dragEnabled: false);

    private static IEnumerator PlayAndRest(ModelButton button, float seconds)
    {
        button.PlaySelectedAnimation();
        while (button.IsAnimating)
            yield return null;
        yield return Pause.Seconds(seconds);
    }

    /// <summary>
    /// May come before, during or after the pan, so menu can still be null here. The menu handlers
    /// go before input is switched on again; if they stayed, the next closing of the menu would dim
    /// the lobby and turn drags off once more.
    /// </summary>
    private void EndFirstStart()
    {
        Prefs.onFirstStartEnded -= EndFirstStart;
        _uiTitlePanel?.OnGateAnimationBegin -= CameraFirstPan;
        menu?.onBeginHide -= DimAgain;
        menu?.onBecameInvisible -= AllowTapsAlone;
        SetFirstModelAlone(false);
        LobbyRoot.Instance.VisualController.PlayOnBoarding(reverse: true, immediately: true);
        LobbyCameraController.Instance.EndOnboarding();
    }

    private void OnModelButtonClicked(ModelButton button)
    {
        if (button.Model == ModelType.GettingStarted)
            Prefs.SetIsFirstTimeOpen(false);
        StopRoutine(hintingRoutine);
    }

    private void OnReturnToModelSelection()
    {
        if (!ShouldHintAtSecondModel || !Prefs.GetIsFirstReturnToLobby())
            return;

        // An activity not yet entered leaves the first-return flag set, so the next return tries
        // again. If there is no theme or no activity to ask about, the pattern fails and the code
        // goes on.
        if (DataStorage.ModelList?.GetThemes(ModelType.GettingStarted)?.Themes is [{ ActivityDatas: [var first, ..] }, ..] && !Prefs.GetHasEnteredActivity(first))
            return;

        // Cleared before the other models are checked, so the chance of a hint is used up even
        // when one of them has been played and no hint starts.
        Prefs.SetIsFirstReturnToLobby(false);
        if (!HasPlayedAnyOtherModels())
            hintingRoutine = StartRoutine(HintAtSpecificModel(ModelTypeToHintAfterGettingStarted));
    }
}
