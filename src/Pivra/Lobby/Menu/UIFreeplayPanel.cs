/*
 * Shows the projects made for a free play theme and starts new ones. Show binds the theme and
 * switches the root object on before DoShow loads the projects, and Unload empties the view and
 * switches it off. The theme's first activity is the key to it all: it selects the projects to
 * list and is what the create button passes to onCreateNewProjectClicked.
 */
using System.Collections;

namespace Halix;

/// <summary>The page of the model menu on which a model's own projects lie, behind the tile that makes a new one.</summary>
public sealed class UIFreeplayPanel : UISubPanel
{
    private Action<ActivityData>? onCreateNewProjectClicked;
    private ActivityTheme? _theme;

    /// <summary>Active only while a theme is bound.</summary>
    [Authored]
    public EngineObject FreeplayRootObject { get; set; } = null!;

    [Authored]
    public ProjectsView ProjectsView { get; set; } = null!;

    [Authored]
    public ButtonBehaviour CreateButton { get; set; } = null!;

    /// <summary>
    /// Null when no theme is bound or the theme has no activities; the list is then empty and the
    /// create button does nothing.
    /// </summary>
    private ActivityData? Activity => _theme?.ActivityDatas.FirstOrDefault();

    public void Show(ActivityTheme theme, bool immediate)
    {
        _theme = theme;
        FreeplayRootObject.SetActive(true);
        Show(immediate);
    }

    public void CenterOnProject(SorelProjectFolder folder) => ProjectsView.CenterOnProject(folder, immediate: true);

    public void HideIconSelector() => ProjectsView.HideIconSelector();

    public override void Unload()
    {
        ProjectsView.Unload();
        FreeplayRootObject.SetActive(false);
    }

    protected override void OnSetup()
    {
        ProjectsView.PreSetup(defaultCreationIndex: 1, ref onCreateNewProjectClicked);
        World.FindComponent<LobbyBackButton>(withInactive: true)?.LeadOutOf(ProjectsView);
        // The back button goes away as soon as a project is tapped, and comes back only if opening
        // it fails.
        ProjectsView.onProjectClicked += () => SetBackButtonVisibility(false);
        ProjectsView.onOpeningFailed += () => SetBackButtonVisibility(true);
        ProjectsView.Source = FindProjects;
        CreateButton.onClicked += OnCreateFreeplayClicked;
        // Leaves the page empty and its root object inactive until a theme is shown.
        Unload();
    }

    protected override IEnumerator DoShow(bool immediate)
    {
        yield return ProjectsView.DoSetup(FindProjects());
    }

    private static void SetBackButtonVisibility(bool visible) => UIManager.Instance?.Get<UICardboardPanel>()?.SetBackButtonVisibility(visible, immediately: false);

    private List<SorelProjectFolder> FindProjects()
    {
        var projects = Activity is { } activity ? ZIBHub.Instance.GetProjectsForActivity(activity) : [];
        // Sorts in place, so the list that ZIBHub returned is itself reordered.
        projects.Sort(new ZIBProjectDateTimeComparer());
        return projects;
    }

    private void OnCreateFreeplayClicked()
    {
        if (Activity is { } activity)
            onCreateNewProjectClicked?.Invoke(activity);
    }
}
