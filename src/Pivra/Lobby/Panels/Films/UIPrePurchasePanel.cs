/*
 * Fills a drawer with a button for each recommended video and keeps the view in step with the
 * loader. Opening it asks for a load unless one is running; the answer comes back through
 * OnVideosLoaded, which adds the missing buttons. The state decides which of failure notice,
 * spinner and list is visible, and OnUpdate turns a load that ended without an answer into an
 * error. Once the online integration is ready, the panel either switches itself off or starts to
 * step aside for two menus.
 */
using Pivra;
using Tovmark.Kivo.CoreSDK;

namespace Halix;

/// <summary>The side panel with the videos that the online services recommend. It steps aside for the lobby's menus.</summary>
public sealed class UIPrePurchasePanel : CollapseablePanel
{
    /// <summary>
    /// Buttons are added but not removed, so this is also the record of which videos are already
    /// shown.
    /// </summary>
    private readonly List<VideoButton> videoButtons = [];

    public enum PrePurchasePanelUIState
    {
        Error = 0,
        Loading = 1,
        MoviesAvailable = 2,
    }

    [Authored] public ButtonBehaviour TabButton { get; set; } = null!;
    [Authored] public Button OverlayButton { get; set; } = null!;
    [Authored] public Image Icon { get; set; } = null!;

    /// <summary>Stands in for the tab's icon while it is open.</summary>
    [Authored] public Sprite CloseSprite { get; set; } = null!;

    [Authored] public Button ReloadContentButton { get; set; } = null!;
    [Authored] public RectTransform ReloadContentContainer { get; set; } = null!;
    [Authored] public RectTransform SpinnerContainer { get; set; } = null!;
    [Authored] public RectTransform MovieButtonsContainer { get; set; } = null!;
    [Authored] public ScrollView ContentScrollRect { get; set; } = null!;
    [Authored] public LayoutGroup VideoButtonLayoutGroup { get; set; } = null!;

    /// <summary>Its object carries a <see cref="VideoButton"/>.</summary>
    [Authored] public Template ButtonTemplate { get; set; } = null!;

    /// <summary>Forwards, they open it.</summary>
    [Authored] public List<UIModifier> ExpandCollapseModifiers { get; set; } = [];

    public PrePurchasePanelUIState State { get; private set; }

    /// <summary>
    /// A missing loader counts as idle. Opening the panel without one therefore shows the spinner,
    /// and the next update replaces it with the error.
    /// </summary>
    private static bool IsLoaderBusy => PivraVideoLoader.Instance?.IsLoadInProgress() == true;

    public override void Expand()
    {
        base.Expand();
        // Must come before TryLoadingVideos, which hides this container and would make the test
        // false.
        if (MovieButtonsContainer.Object.ActiveSelf)
            videoButtons.ForEach(button => button.Activate());
        PlayAnimation(isReverse: false, isImmediate: false);
        Icon.OverrideSprite = CloseSprite;
        // A load already under way is left to finish; its answer arrives through the same event.
        if (!IsLoaderBusy)
            TryLoadingVideos();
        Analytics.Instance?.TrackPrepurchasePanelOpen();
    }

    public override void Collapse()
    {
        base.Collapse();
        PlayAnimation(isReverse: true, isImmediate: false);
        Icon.OverrideSprite = null;
        Analytics.Instance?.TrackPrepurchasePanelClosed();
    }

    public void OnOverlayClicked()
    {
        // The overlay button is shared with the neighbouring drawer, so a click can come while
        // this panel is closed.
        if (!IsCollapsed)
            Collapse();
    }

    public void PlayAnimation(bool isReverse, bool isImmediate) => ExpandCollapseModifiers.PlayModifiers(isReverse, isImmediate);

    public void TryLoadingVideos()
    {
        // Set before the loader is asked, so that an answer given within the call isn't
        // overwritten by Loading.
        SetUIState(PrePurchasePanelUIState.Loading);
        PivraVideoLoader.Instance?.TryLoad();
    }

    public void SetUIState(PrePurchasePanelUIState uiState)
    {
        State = uiState;
        ReloadContentContainer.Object.SetActive(uiState == PrePurchasePanelUIState.Error);
        SpinnerContainer.Object.SetActive(uiState == PrePurchasePanelUIState.Loading);
        MovieButtonsContainer.Object.SetActive(uiState == PrePurchasePanelUIState.MoviesAvailable);
    }

    /// <summary>Only videos that it doesn't show yet get a button.</summary>
    public void OnVideosLoaded(IReadOnlyList<PivraVideoLoader.VideoInfo>? videos)
    {
        // Null means failure, while an empty list is a success that shows no new buttons.
        SetUIState(videos is null ? PrePurchasePanelUIState.Error : PrePurchasePanelUIState.MoviesAvailable);
        foreach (var info in videos ?? [])
        {
            var video = info.videoItemRepresentation.VideoItem?.Video;
            // Building tips are left out. CreateMovieButton adds to videoButtons at once, so a
            // video listed twice in one answer is caught just like one from an earlier load.
            if (video?.Type != VideoMetaData.BuildingTips && !videoButtons.Exists(button => button.VideoID == video?.Id))
                CreateMovieButton(info);
        }
    }

    /// <summary>
    /// Layout and scrolling stand still from the click until OnVideoCompleted switches them on
    /// again, so both events must reach the panel.
    /// </summary>
    public void OnVideoClicked() => VideoButtonLayoutGroup.Enabled = ContentScrollRect.Enabled = false;

    public void OnVideoCompleted() => VideoButtonLayoutGroup.Enabled = ContentScrollRect.Enabled = true;

    public void OnVideoPlayerPlayStateChanged(string videoId, VideoController.EPlayState state)
    {
        // The event belongs to the class, not to one player, so videos started outside this panel
        // also stop the music. Any state but Playing, a pause included, brings it back.
        if (state == VideoController.EPlayState.Playing)
            AudioManager.Instance?.StopMusic();
        else
            AudioManager.Instance?.PlayMusic(EAudioClip.MenuBackgroundMusic1, fade: false);
    }

    public void OnKivoIntegrationReady(KivoIntegrationHandler handler)
    {
        // In the Amazon store or offline the panel disappears and doesn't register with the menus.
        // A missing configuration counts as another store.
        if (ConfigurationProvider.Instance?.configuration.androidAppStore == AndroidAppStore.Amazon || handler.OfflineMode)
        {
            Object.SetActive(false);
            return;
        }

        StepAsideFor(UIManager.Instance.Get<UICardboardPanel>());
        StepAsideFor(UIManager.Instance.Get<UICreativeCanvasPanel>());
    }

    protected override void DoSetup()
    {
        TabButton.onClicked += Toggle;
        OverlayButton.Clicked += OnOverlayClicked;
        ReloadContentButton.Clicked += TryLoadingVideos;
        VideoController.onPlayStateChanged += OnVideoPlayerPlayStateChanged;
        // No load has been asked for yet. OnUpdate doesn't take this for a failure, because it
        // ignores a closed panel, and the first opening starts the load.
        SetUIState(PrePurchasePanelUIState.Loading);
    }

    protected override void OnFirstUpdate()
    {
        // Subscribes only to the loader that exists at the first update, so the loader must have
        // been created by then.
        PivraVideoLoader.Instance?.onVideosLoaded += OnVideosLoaded;
        KivoIntegrationHandler.OnInitializationComplete += OnKivoIntegrationReady;
    }

    /// <summary>The loader tells nobody when a load fails: it just ends without an answer.</summary>
    protected override void OnUpdate()
    {
        if (!IsCollapsed && State == PrePurchasePanelUIState.Loading && !IsLoaderBusy)
            SetUIState(PrePurchasePanelUIState.Error);
    }

    protected override void OnDestroyed()
    {
        // The two class-wide events below outlive the panel: left subscribed, they would keep it
        // in memory and call it after its end.
        PivraVideoLoader.Instance?.onVideosLoaded -= OnVideosLoaded;
        KivoIntegrationHandler.OnInitializationComplete -= OnKivoIntegrationReady;
        VideoController.onPlayStateChanged -= OnVideoPlayerPlayStateChanged;
        base.OnDestroyed();
    }

    private void CreateMovieButton(PivraVideoLoader.VideoInfo info)
    {
        var content = ContentScrollRect.Content!;
        var button = World.Instantiate(ButtonTemplate, content).GetComponent<VideoButton>()!;
        World.Layout.Rebuild(content);
        button.Setup(info);
        // The button fills the width between the paddings: a viewport of 400 with 10 on either
        // side gives 380.
        button.SetSizeDeltaFromWidth(ContentScrollRect.Viewport.Width - VideoButtonLayoutGroup.Padding.Left - VideoButtonLayoutGroup.Padding.Right);
        button.onVideoButtonClicked += OnVideoClicked;
        button.onVideoCompleted += OnVideoCompleted;
        videoButtons.Add(button);
    }
}
