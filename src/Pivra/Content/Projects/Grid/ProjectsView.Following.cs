using Pivra.Services.Sync;

namespace Halix;

/// <summary>An open grid follows what synchronisation changes, and who is logged in.</summary>
public sealed partial class ProjectsView
{
    private bool isListed;
    private bool isOutdated;

    /// <summary>Lists the projects as they are now. Without it the grid stays as it was set up.</summary>
    public Func<List<SorelProjectFolder>>? Source { get; set; }

    /// <summary>Whether no tile would be taken from under the child's finger.</summary>
    private bool IsAtRest => _currentlySelectedButton is null && KeyboardBlocker is not { Object.ActiveSelf: true }
        && UIManager.Instance is { InputEnabled: true } && !_projectButtonPool.GetAllActive().Any(static tile => tile.IsInShow);

    protected override void OnDestroyed()
    {
        SynchronisationController.Instance?.OnUserChanged -= FollowUser;
        SynchronisationController.Instance?.OnProjectsChanged -= BecomeOutdated;
    }

    private void PrepareFollowing()
    {
        SynchronisationController.Instance?.OnUserChanged += FollowUser;
        SynchronisationController.Instance?.OnProjectsChanged += BecomeOutdated;
    }

    private void BecomeOutdated() => isOutdated = true;

    private void FollowProjects()
    {
        if (isOutdated && isListed && IsAtRest && Source is not null)
            Follow(FindProjects(Source));
    }

    /// <summary>Who logs in to share a project may be another than the one whose projects lie here. Those go at once.</summary>
    private void FollowUser()
    {
        if (!isListed || Source is null)
            return;

        var projects = FindProjects(Source);
        if (!FindGone(projects).Any())
        {
            BecomeOutdated();
            return;
        }

        UIManager.Instance?.Get<UIFriendsListPanel>()?.Collapse();
        AbandonEditing();
        Follow(projects);
    }

    private static List<SorelProjectFolder> FindProjects(Func<List<SorelProjectFolder>> source) => source().FindAll(FreePlayUtility.IsShown);

    private IEnumerable<UIProjectActivityButton> FindGone(List<SorelProjectFolder> projects) =>
        _projectButtonPool.GetAllActive().Where(tile => !projects.Exists(project => project.FolderPath == tile.ProjectFolder.FolderPath));

    private void Follow(List<SorelProjectFolder> projects)
    {
        isOutdated = false;
        FindGone(projects).ToList().ForEach(_projectButtonPool.Return);
        List(projects);
        onProjectCountChanged?.Invoke();
    }
}
