/*
 * Moves a loading bar along and opens the gate once two things have happened, in either order: the
 * installer has finished and the coding component is initialised. DoSetup subscribes to both, and
 * the handler that finds the other condition already met calls EndLoading. That fills the bar and
 * waits for SceneChanger to report the destination loaded, and only then is the animator's trigger
 * set. DoWaitForGate stands apart from this chain: it watches the animator frame by frame and
 * tells listeners when the wait begins and ends.
 */
using System.Collections;

namespace Halix;

/// <summary>Covers the start with a closed gate and a bar, and opens the gate when the lobby stands behind it.</summary>
public sealed class UITitlePanel : UIPanel
{
    public const string ClosedState = "Idle";

    private const float InstalledProgress = 0.75f;
    private const float GateEnd = 0.99f;

    private bool _installCompleted;

    public event Action? OnGateAnimationBegin;

    public event Action? OnGateAnimationComplete;

    [Authored]
    public UILoadingBar LoadingBar { get; set; } = null!;

    [Authored]
    public Animator? GateAnimator { get; set; }

    [Authored]
    public string OpenTrigger { get; set; } = "Open";

    /// <summary>
    /// Without an animator the gate counts as open, so DoWaitForGate can't hang on it. Otherwise
    /// both tests are needed: in Idle even a time of 3.0 doesn't count, and in another state 0.5 is
    /// too early while 0.99 is enough.
    /// </summary>
    private bool IsGateOpen => GateAnimator is not { } gate || gate.Current is { Name: not ClosedState, NormalizedTime: >= GateEnd };

    /// <summary>For the gate's clip to call.</summary>
    public static void PlayGateSFX(EAudioClip clip) => AudioManager.Instance?.PlaySfx(clip);

    /// <inheritdoc cref="PlayGateSFX"/>
    public static void PlayLobbyMusic() =>
        AudioManager.Instance?.PlayMusic(LobbyScene.IsMenuOpen ? EAudioClip.MenuBackgroundMusic2 : EAudioClip.MenuBackgroundMusic1, fade: false);

    /// <summary>
    /// Only waits, since the trigger comes from OnDestinationLoaded. It turns the lobby camera's
    /// input off and doesn't turn it back on.
    /// </summary>
    public IEnumerator DoWaitForGate()
    {
        OnGateAnimationBegin?.Invoke();
        LobbyCameraController.EnableInput(false);
        while (!IsGateOpen)
            yield return Pause.NextFrame;
        yield return Pause.NextFrame;
        OnGateAnimationComplete?.Invoke();
    }

    protected override void DoSetup()
    {
        if (ActivityInstaller.Instance is { } installer)
        {
            installer.onInstallationStarted += OnInstallStarted;
            installer.onInstallationCompleted += OnInstallCompleted;
            installer.onInstallContentStarted += OnInstallContentStarted;
            installer.onProgressChanged += OnProgressChanged;
        }
        else
        {
            // With no installer no completed event would set this, and
            // OnCodingComponentInitialized would never go on to EndLoading.
            _installCompleted = true;
        }

        LoadingBar.Object.SetActive(true);
        LoadingBar.SetProgress(0, immediate: true);
        ZIBHub.Instance?.onCodingComponentInitialized += OnCodingComponentInitialized;
    }

    protected override IEnumerator DoPostShow(bool immediate)
    {
        yield return Pause.NextFrame;
    }

    protected override void OnDestroyed()
    {
        // Removing a handler that was never added or is already gone does nothing, so this works
        // however far the loading got.
        LeaveInstaller();
        ZIBHub.Instance?.onCodingComponentInitialized -= OnCodingComponentInitialized;
        SceneChanger.Instance?.onSeamlessLoadingDestinationLoaded -= OnDestinationLoaded;
    }

    private void OnInstallStarted() => LoadingBar.Object.SetActive(true);

    private void OnProgressChanged(float progress) => LoadingBar.SetProgress(progress, immediate: false);

    private void OnInstallContentStarted(string contentText) => LoadingBar.SetText(contentText, contentText);

    private void OnInstallCompleted()
    {
        _installCompleted = true;
        if (ZIBHub.Instance.IsZIBInitialized)
        {
            EndLoading();
            return;
        }

        // The coding component is still missing, so the bar goes to 0.75 whatever the installer
        // last reported, and OnCodingComponentInitialized does the rest.
        LoadingBar.SetProgress(InstalledProgress, immediate: false);
        LoadingBar.SetText("Loading Sorel", "");
    }

    private void OnCodingComponentInitialized()
    {
        ZIBHub.Instance.onCodingComponentInitialized -= OnCodingComponentInitialized;
        if (_installCompleted)
            EndLoading();
    }

    private void EndLoading()
    {
        LoadingBar.SetProgress(1, immediate: false);
        // From here on a late progress report can't pull the bar back from 1.
        LeaveInstaller();
        SceneChanger.Instance.onSeamlessLoadingDestinationLoaded += OnDestinationLoaded;
    }

    private void OnDestinationLoaded()
    {
        // Taken off first, so that a later load doesn't set the trigger again.
        SceneChanger.Instance.onSeamlessLoadingDestinationLoaded -= OnDestinationLoaded;
        GateAnimator?.SetTrigger(OpenTrigger);
    }

    private void LeaveInstaller()
    {
        if (ActivityInstaller.Instance is not { } installer)
            return;

        installer.onInstallationStarted -= OnInstallStarted;
        installer.onInstallationCompleted -= OnInstallCompleted;
        installer.onInstallContentStarted -= OnInstallContentStarted;
        installer.onProgressChanged -= OnProgressChanged;
    }
}
