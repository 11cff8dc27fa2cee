using System.Collections;
using System.Globalization;
using Halix;
using Kivo.Logger;
using Kivo.Social;

namespace Pivra.Services.Sync;

/// <summary>
/// The projects that friends have shared, and that the user has neither taken nor refused. It lies on an object that stays
/// active, since its badge counts while the side panel is shut.
/// </summary>
public sealed class InboxMenu : Component
{
    public const float RefreshIntervalInSeconds = 120;

    private static readonly ILog Logger = LogManager.GetLogger<InboxMenu>();

    private readonly List<InboxItemFriend> groups = [];
    private KivoIntegrationHandler? integrationHandler;
    private Routine? refreshTimer;

    /// <summary>Of an <see cref="InboxItemFriend"/>.</summary>
    [Authored]
    public Template FriendGroup { get; set; } = null!;

    [Authored]
    public RectTransform Content { get; set; } = null!;

    [Authored]
    public EngineObject NotLoggedInPage { get; set; } = null!;

    /// <summary>Shown to a user for whom nothing waits.</summary>
    [Authored]
    public EngineObject EmptyPage { get; set; } = null!;

    /// <summary>Its parent is the badge.</summary>
    [Authored]
    public Label CounterText { get; set; } = null!;

    [Authored]
    public UIRightSidePanel RightSidePanel { get; set; } = null!;

    private EngineObject Badge => CounterText.Transform.Parent!.Object;

    private bool IsLoggedIn => integrationHandler is { KivoidService.IsAuthenticated: true };

    private int Count => groups.Sum(group => group.Items.Count);

    public void PullFromBackend()
    {
        StopRoutine(refreshTimer);
        NotLoggedInPage.SetActive(!IsLoggedIn);
        if (!IsLoggedIn)
        {
            groups.ConvertAll(group => group.UserId).ForEach(RemoveFriendFromList);
            Badge.SetActive(false);
        }

        EmptyPage.SetActive(IsLoggedIn && groups.Count == 0);
        if (!IsLoggedIn)
            return;

        integrationHandler!.GetFriends(OnFriendsReceived);
        refreshTimer = StartRoutine(RefreshLater());
    }

    /// <summary>A friend's last project takes the group along. The badge stays until the next refresh, even with a zero.</summary>
    public void RemoveProjectFromList(InboxItemFriend group, string projectId)
    {
        group.ChildIsRemoved(projectId);
        if (group.Items.Count == 0)
            RemoveFriendFromList(group.UserId);
        ShowCount();
    }

    public void RemoveFriendFromList(string userId)
    {
        if (groups.Find(group => group.UserId == userId) is not { } gone)
            return;

        groups.Remove(gone);
        World.Destroy(gone.Object);
    }

    protected override void OnFirstUpdate()
    {
        RightSidePanel.OnExpand += _ => PullFromBackend();
        PullFromBackend();
        KivoIntegrationHandler.OnInitializationComplete += OnIntegrationHandlerReady;
    }

    protected override void OnDestroyed()
    {
        KivoIntegrationHandler.OnInitializationComplete -= OnIntegrationHandlerReady;
        integrationHandler?.KivoidService.OnAuthenticationChanged -= PullFromBackend;
        SynchronisationController.Instance?.OnSynchronisationCompleted -= PullFromBackend;
    }

    private void OnIntegrationHandlerReady(KivoIntegrationHandler facade)
    {
        if (facade.OfflineMode)
            return;

        integrationHandler = facade;
        SynchronisationController.Instance.OnSynchronisationCompleted += PullFromBackend;
        facade.KivoidService.OnAuthenticationChanged += PullFromBackend;
        PullFromBackend();
    }

    private IEnumerator RefreshLater()
    {
        Logger.Info($"Pulling shared projects again in {RefreshIntervalInSeconds} s");
        yield return Pause.Seconds(RefreshIntervalInSeconds);
        Logger.Info("Times up! Pulling shared projects from backend");
        refreshTimer = null;
        PullFromBackend();
    }

    private void OnFriendsReceived(FriendModelListResponse response)
    {
        if (response.FriendModels is { } friends)
            integrationHandler!.GetProjectListSharedWithMe(reply => OnProjectsReceived(friends, reply));
        else
            Logger.Warn("Did not receive friendmodel list from Omvil");
    }

    private void OnProjectsReceived(List<FriendModel> friends, ProjectModelListResponse response)
    {
        if (response.ProjectModels is null)
            Logger.Warn("Did not receive projectmodel list from Omvil (shared with me)");
        if (response.ProjectModels is null || !this.IsAlive())
            return;

        var ignored = SynchronisationController.Instance.PivraSharingIgnoreListSynchroniser.GetIgnoreList();
        var waiting = response.ProjectModels.Where(project => !ignored.Contains(project.ID)).ToLookup(project => project.UserID);
        Show([.. friends.DistinctBy(friend => friend.UserId).Select(friend => new SharedProjectInfo(friend, [.. waiting[friend.UserId].DistinctBy(project => project.ID)]))]);
    }

    private void Show(List<SharedProjectInfo> infos)
    {
        foreach (var group in groups.ToArray())
        {
            group.Follow(infos.Find(info => info.FriendModel.UserId == group.UserId)?.ProjectModels ?? []);
            if (group.Items.Count == 0)
                RemoveFriendFromList(group.UserId);
        }

        foreach (var info in infos.Where(info => info.ProjectModels.Count > 0 && !groups.Exists(group => group.UserId == info.FriendModel.UserId)))
        {
            groups.Add(World.Instantiate(FriendGroup, Content).GetComponent<InboxItemFriend>()!);
            groups[^1].Setup(info, this);
        }

        ShowCount();
        Badge.SetActive(Count > 0);
    }

    private void ShowCount()
    {
        CounterText.Text = Count < 100 ? Count.ToString(CultureInfo.InvariantCulture) : "99+";
        EmptyPage.SetActive(IsLoggedIn && groups.Count == 0);
    }
}
