/*
 * Takes one loading screen through a scene change, in the order DoLoadingSetup,
 * DoPlayLoadingEnter, DoPlayLoadingExit. Setup enables the screen of the record's type and keeps
 * it for the two plays; the exit lets go of it. If no row has that type, the plays deal with the
 * bar alone.
 */
using System.Collections;

namespace Halix;

/// <summary>Plays the loading screen that a record names, with the bar over it. It is built anew for every change.</summary>
public sealed class LoadingPanel : Component
{
    private UILoadingScreen? _currentLoadingScreen;
    /// <summary>
    /// Whether this type uses the bar. Otherwise Play never starts its visibility, and it stays as
    /// setup reset it.
    /// </summary>
    private bool _displayLoading;

    [Authored]
    public List<LoadingScreen> LoadingScreens { get; set; } = [];

    [Authored]
    public UILoadingBar? LoadingBar { get; set; }

    /// <summary>Shows the bar forwards.</summary>
    [Authored]
    public UIModifier? LoadingBarVisibility { get; set; }

    public IEnumerator DoLoadingSetup(LoadingSceneInfo info, bool reverseLoading)
    {
        _displayLoading = info.LoadingPanelType is ELoadingPanelType.CardboardActivity or ELoadingPanelType.CardboardFreeplay or ELoadingPanelType.CreativeCanvas;
        if (_displayLoading)
        {
            LoadingBar?.SetProgress(0, immediate: true);
            SceneChanger.Instance.onProgressValueChanged += SetLoadingProgress;
        }

        LoadingBarVisibility?.Reset(isReverse: false);
        // Has to come before the screen's DoSetup: enabling resets the modifiers forwards, which
        // would undo a reset for the way back.
        EnableLoadingScreens(info.LoadingPanelType);
        _currentLoadingScreen = GetLoadingScreen(info.LoadingPanelType)?.UILoadingScreen;
        if (_currentLoadingScreen is not null)
            yield return _currentLoadingScreen.DoSetup(info, reverseLoading);
    }

    /// <summary>
    /// An override that isn't an iterator, such as the activity screen's, does its own part while
    /// this argument is evaluated, before the bar starts.
    /// </summary>
    public IEnumerator DoPlayLoadingEnter(bool reverse) => Play(_currentLoadingScreen?.DoPlayLoadEnter(reverse, immediate: false), hidesBar: false);

    public IEnumerator DoPlayLoadingExit(bool reverse)
    {
        yield return Play(_currentLoadingScreen?.DoPlayLoadExit(reverse, immediate: false), hidesBar: true);
        _currentLoadingScreen = null;
    }

    public void SetLoadingProgress(float value) => LoadingBar?.SetProgress(value, immediate: false);

    /// <summary>
    /// Rows of other types are reset and switched off. Several rows of one type would all be
    /// enabled, while GetLoadingScreen returns the first.
    /// </summary>
    public void EnableLoadingScreens(ELoadingPanelType type) => LoadingScreens.ForEach(screen => screen.UILoadingScreen.SetEnabled(screen.PanelType == type));

    public LoadingScreen? GetLoadingScreen(ELoadingPanelType type) => LoadingScreens.Find(screen => screen.PanelType == type);

    /// <summary>
    /// Harmless for a panel that never subscribed, as removing an absent handler does nothing.
    /// </summary>
    protected override void OnDestroyed() => SceneChanger.Instance?.onProgressValueChanged -= SetLoadingProgress;

    /// <summary>
    /// Starts the bar first and waits for it last, so bar and screen run side by side and the
    /// longer one sets the end.
    /// </summary>
    private IEnumerator Play(IEnumerator? screen, bool hidesBar)
    {
        if (_displayLoading)
            LoadingBarVisibility?.Go(reverse: hidesBar, isImmediate: false);
        if (screen is not null)
            yield return screen;
        while (LoadingBarVisibility is { IsAnimating: true })
            yield return Pause.NextFrame;
    }
}
