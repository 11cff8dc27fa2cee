using System.Collections;
using System.Globalization;
using Halix;
using Kivo.Logger;

namespace Pivra.Services.Sync;

/// <summary>Lets the child tick the friends who are to get a project.</summary>
public sealed class UIFriendsListPanel : CollapseablePanel
{
    private const float Beat = 0.25f;

    private static readonly ILog Logger = LogManager.GetLogger<UIFriendsListPanel>();

    private readonly List<FriendListItem> friends = [];
    private KivoIntegrationHandler? integrationHandler;
    private LobbyBackButton? backButton;
    private bool isSending;

    /// <summary>Covers the screen behind the panel, and closes it.</summary>
    [Authored]
    public Button OverlayButton { get; set; } = null!;

    [Authored]
    public UICanvasGroupModifier OverlayAnimation { get; set; } = null!;

    /// <summary>Of a <see cref="FriendListItem"/>.</summary>
    [Authored]
    public Template FriendRow { get; set; } = null!;

    [Authored]
    public RectTransform Content { get; set; } = null!;

    [Authored]
    public EngineObject NotLoggedInPage { get; set; } = null!;

    /// <summary>Shown to a user who has no friends yet.</summary>
    [Authored]
    public EngineObject NoFriendsPage { get; set; } = null!;

    [Authored]
    public Toggle SelectAllToggle { get; set; } = null!;

    [Authored]
    public ButtonBehaviour AcceptButton { get; set; } = null!;

    /// <summary>Shown for projects of free play.</summary>
    [Authored]
    public EngineObject[] CardBoardDecorations { get; set; } = [];

    /// <summary>The seconds for which the bar tells of the sending at least.</summary>
    [Authored]
    public float LoadTime { get; set; } = 1;

    /// <summary>Set it before <see cref="Expand"/>.</summary>
    public SorelProjectFolder? ProgramToShare { get; set; }

    protected override bool HoldsInput => true;

    private bool IsLoggedIn => integrationHandler is { KivoidService.IsAuthenticated: true };

    private bool AreAllTicked => friends.Count > 0 && friends.TrueForAll(static friend => friend.Toggle.IsOn);

    public override void Expand()
    {
        if (!IsCollapsed)
            return;

        var isFreePlay = int.TryParse(ProgramToShare?.GetThemeID(), CultureInfo.InvariantCulture, out var themeId) && DataStorage.GetTheme(themeId) is { IsFreePlay: true };
        Array.ForEach(CardBoardDecorations, decoration => decoration.SetActive(isFreePlay));
        OverlayAnimation.Go(reverse: false, isImmediate: false);
        base.Expand();
        Show(immediate: false);
        backButton?.AddOperation(Collapse);
    }

    public override void Collapse()
    {
        if (IsCollapsed)
            return;

        backButton?.RemoveOperation(Collapse);
        OverlayAnimation.Go(reverse: true, isImmediate: false);
        base.Collapse();
        Hide(immediate: false);
    }

    protected override void DoSetup()
    {
        backButton = World.FindComponent<LobbyBackButton>(withInactive: true);
        OverlayAnimation.Reset(isReverse: false);
        OverlayButton.Clicked += Collapse;
        SelectAllToggle.ValueChanged += OnSelectAllChanged;
        AcceptButton.onClicked += OnAcceptClicked;
        KivoIntegrationHandler.OnInitializationComplete += OnIntegrationHandlerReady;
    }

    protected override void OnDestroyed()
    {
        KivoIntegrationHandler.OnInitializationComplete -= OnIntegrationHandlerReady;
        integrationHandler?.KivoidService.OnAuthenticationChanged -= FollowLogin;
    }

    protected override IEnumerator DoPreShow(bool immediate)
    {
        FollowLogin();
        yield break;
    }

    protected override IEnumerator DoPostHide()
    {
        ClearList();
        yield break;
    }

    private void OnIntegrationHandlerReady(KivoIntegrationHandler facade)
    {
        integrationHandler = facade;
        facade.KivoidService.OnAuthenticationChanged += FollowLogin;
        FollowLogin();
    }

    private void FollowLogin()
    {
        ClearList();
        AcceptButton.Object.SetActive(IsLoggedIn);
        SelectAllToggle.Object.SetActive(IsLoggedIn);
        NotLoggedInPage.SetActive(!IsLoggedIn);
        if (IsLoggedIn && !IsCollapsed)
            integrationHandler!.GetFriends(OnFriendsReceived);
    }

    private void OnFriendsReceived(FriendModelListResponse response)
    {
        if (response.FriendModels is null)
            Logger.Warn("Could not fetch friends!");
        if (!this.IsAlive() || IsCollapsed)
            return;

        if (response.FriendModels is null)
        {
            LobbyProgress.Begin(LobbyProgress.Offline).EndWith(LobbyProgress.Offline);
            return;
        }

        ClearList();
        foreach (var friend in response.FriendModels.DistinctBy(friend => friend.UserId))
        {
            var row = World.Instantiate(FriendRow, Content).GetComponent<FriendListItem>()!;
            row.Setup(friend);
            row.Toggle.ValueChanged += _ => FollowTicks();
            friends.Add(row);
        }

        NoFriendsPage.SetActive(friends.Count == 0);
        FollowTicks();
    }

    private void ClearList()
    {
        friends.ForEach(friend => World.Destroy(friend.Object));
        friends.Clear();
        NoFriendsPage.SetActive(false);
        FollowTicks();
    }

    private void FollowTicks()
    {
        AcceptButton.Interactable = !isSending && friends.Exists(static friend => friend.Toggle.IsOn);
        SelectAllToggle.Interactable = friends.Count > 0;
        SelectAllToggle.SetWithoutEvent(AreAllTicked);
    }

    private void OnSelectAllChanged(bool isOn)
    {
        friends.ForEach(friend => friend.Toggle.IsOn = isOn);
        FollowTicks();
    }

    private void OnAcceptClicked()
    {
        if (ProgramToShare is not { } project || isSending)
            return;

        if (project.HasUserRecordedAudioData)
            UIManager.Instance.Get<ShareWarningPanel>()?.Show(() => Share(project));
        else
            Share(project);
    }

    private void Share(SorelProjectFolder project)
    {
        List<string> chosen = [.. friends.Where(friend => friend.Toggle.IsOn).Select(friend => friend.UserId)];
        if (chosen.Count == 0)
            return;

        Logger.Debug($"Accept Clicked for program with id: {project}\n Number of friends to share with: {chosen.Count}");
        Analytics.Instance?.TrackPlenkoProjectSharedEvent(FreePlayUtility.GetModelTypeFromProjectFolder(project));
        bool? isSent = null;
        SynchronisationController.Instance.PivraProjectSharingController.ShareProject(project, chosen, hasWorked => isSent = hasWorked);

        // The child may close the panel meanwhile, and still wants to hear how it went.
        CoroutineRunner.GetOrCreate().RunCoroutine(ShowSending(project, () => isSent));
    }

    private IEnumerator ShowSending(SorelProjectFolder project, Func<bool?> isSent)
    {
        AudioManager.Instance?.PlaySfx(EAudioClip.ShareProject);
        var progress = LobbyProgress.Begin("Progress/Sending");
        isSending = true;
        FollowTicks();
        for (var elapsed = 0f; elapsed < LoadTime || isSent() is null; elapsed += Beat)
        {
            progress.MoveTo(Math.Min(elapsed / LoadTime, 1));
            yield return Pause.Seconds(Beat);
        }

        if (!this.IsAlive())
            yield break;

        isSending = false;
        if (isSent() != true)
        {
            FollowTicks();
            progress.EndWith("Progress/NotSent");
            yield break;
        }

        progress.MoveTo(1);
        if (ProgramToShare == project)
            Collapse();
        progress.End();
    }
}
