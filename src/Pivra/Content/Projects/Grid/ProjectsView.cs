using System.Collections;
using System.Numerics;
using Kivo.Logger;

namespace Halix;

/// <summary>
/// The child's own projects as a grid of tiles that scrolls. Whatever moves holds the input meanwhile.
/// </summary>
public sealed partial class ProjectsView : UiComponent
{
    public Action? onProjectEditEngaged;
    public Action? onProjectEditExited;
    public Action? onIconSelectorBecameVisible;
    public Action? onIconSelectorBecameInvisible;
    public Action? onProjectCountChanged;
    public Action? onProjectClicked;

    /// <summary>The project that was tapped won't open after all.</summary>
    public Action? onOpeningFailed;

    private const int TilesAtHand = 10;
    private const float SelectedFall = 1536;
    private const float SelectedFallDelay = 0.6f;
    private const float WayOut = 1024;

    private static readonly ILog Logger = LogManager.GetLogger<ProjectsView>();

    private readonly Pool<UIProjectActivityButton> _projectButtonPool = new();
    private int _defaultCreationIndex;

    /// <summary>Makes a tile below what it is given.</summary>
    [Authored]
    public Func<Component, UIProjectActivityButton> TileTemplate { get; set; } = null!;

    [Authored]
    public CGridLayout GridLayout { get; set; } = null!;

    /// <summary>What the grid lies on. It is kept higher than the grid by <see cref="Margins"/>.</summary>
    [Authored]
    public RectTransform GridArea { get; set; } = null!;

    [Authored]
    public float Margins { get; set; }

    [Authored]
    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>The longest way that the content goes in one frame towards a tile.</summary>
    [Authored]
    public float MaxStepSize { get; set; } = 0.05f;

    private RectTransform Content => ScrollRect.Content!;

    /// <param name="defaultCreationIndex">How many cells at the grid's start are not for projects.</param>
    /// <param name="onCreateNewClicked">The caller's event that asks for a new project from an activity's program.</param>
    public void PreSetup(int defaultCreationIndex, ref Action<ActivityData>? onCreateNewClicked)
    {
        _defaultCreationIndex = defaultCreationIndex;
        onCreateNewClicked += OnCreateProjectClicked;
        if (_projectButtonPool.Size > 0)
            return;

        _projectButtonPool.PopulatePool(TilesAtHand, CreateProjectButton);
        PrepareEditing();
        PrepareFollowing();
    }

    /// <summary>Shows those that are the user's to see, in the order given. Their pictures come a little later.</summary>
    public IEnumerator DoSetup(List<SorelProjectFolder> projectFolders)
    {
        Unload();
        List(projectFolders.FindAll(FreePlayUtility.IsShown));
        (isListed, isOutdated) = (true, false);
        ScrollRect.StopMovement();
        ScrollTo(0);
        yield return null;
    }

    public void Unload()
    {
        AbandonEditing();
        _projectButtonPool.ReturnAllObjects();
        isListed = false;
    }

    public void CenterOnProject(SorelProjectFolder selectedProject, bool immediate)
    {
        if (GetProjectFolderButton(selectedProject) is not { } tile)
            return;

        if (immediate)
            ScrollTo(ScrollThatCenters(tile));
        else
            StartRoutine(DoCenterOnProjectButton(tile));
    }

    public void PlayProjectSizeModifier(SorelProjectFolder projectFolder, bool immediate)
    {
        if (GetProjectFolderButton(projectFolder) is { } tile)
            Enlarge(tile, immediate);
    }

    /// <summary>Sends all tiles off to the sides, or brings them back from there. The selected one drops out last.</summary>
    public void PlayTransitionAnimation(FreeplayLoadingAnimationSettings animationSettings, bool reverse, bool immediately, SorelProjectFolder? selectedFolder)
    {
        var offset = (GridLayout.CellSize.X + WayOut) * (reverse ? -1 : 1);
        var selected = selectedFolder is null ? null : GetProjectFolderButton(selectedFolder);
        selected?.Transform.SetAsLastSibling();
        foreach (var element in Object.GetComponentsInChildren<GridLayoutElement>())
        {
            var isHigh = HeightAboveMiddle(element.RectTransform) > 0.1f * ScrollRect.Viewport.Height;
            var goesRight = element.CellPosition.X == 2 || (element.CellPosition.X == 1 && isHigh);
            element.TargetPosition = element.CurrentPosition + (element == selected ? new Vector2(0, -SelectedFall) : new Vector2(goesRight ? offset : -offset, 0));
            var delay = element == selected ? SelectedFallDelay : animationSettings.Delay;
            element.StartRoutine(element.DoReposition(animationSettings.MovementCurve, animationSettings.TiltCurve, animationSettings.Duration, delay, immediately));
        }
    }

    /// <summary>Only tiles in view or next to it are shown, and hold their thumbnails.</summary>
    protected override void OnLateUpdate()
    {
        FollowProjects();
        var tiles = _projectButtonPool.GetAllActive();
        var (gridTop, reach) = (HeightAboveMiddle(GridLayout.RectTransform) + GridLayout.RectTransform.Height / 2, ScrollRect.Viewport.Height / 2 + 2 * GridLayout.CellSize.Y);
        for (var i = 0; i < tiles.Count; i++)
            tiles[i].SetInReach(MathF.Abs(gridTop + tiles[i].CurrentPosition.Y - GridLayout.CellSize.Y / 2) < reach);
    }

    private InputHold? HoldInput() => UIManager.Instance?.HoldInput(this);

    private static void Enlarge(UIProjectActivityButton tile, bool immediate)
    {
        tile.PlayEditingModifiers(reverse: false, immediate);
        tile.Transform.SetAsLastSibling();
    }

    private UIProjectActivityButton CreateProjectButton()
    {
        var tile = World.Make(() => TileTemplate(GridLayout));
        tile.Object.SetActive(false);
        tile.SetGridLayout(GridLayout);
        tile.onProjectButtonClicked += OnProjectButtonClicked;
        tile.onEditClicked += OnEditClicked;
        tile.onDeleted += OnButtonDeleted;
        tile.onShareClicked += OnShareClicked;
        tile.onDuplicateClicked += OnDuplicateClicked;
        tile.onNoSyncPanelDuplicateClicked += OnDuplicateClicked;
        tile.onEditIconClicked += OnEditIconClicked;
        tile.onEditNameInitiated += () => SetTyping(tile.NameTag.Field);
        tile.onEditNameClosed += () => SetTyping(null);
        return tile;
    }

    private UIProjectActivityButton? GetProjectFolderButton(SorelProjectFolder folder) =>
        _projectButtonPool.GetAllActive().FirstOrDefault(tile => tile.ProjectFolder.FolderPath == folder.FolderPath);

    /// <summary>A tile that is there already stays.</summary>
    private void List(List<SorelProjectFolder> projects)
    {
        foreach (var (index, project) in projects.Index())
        {
            var tile = GetProjectFolderButton(project);
            if (tile?.Shows(project) != true)
                (tile ??= _projectButtonPool.Get()!).Setup(project, GridLayout.ColumnCount, setVisible: true, isNew: false);
            tile.Transform.SiblingIndex = index + _defaultCreationIndex;
        }

        GridLayout.Setup();
        FitGridArea();
    }

    private void FitGridArea() => GridArea.Height = GridLayout.RectTransform.Height + Margins;

    private void Reorder(bool immediate)
    {
        GridLayout.Reorder(immediate);
        FitGridArea();
        onProjectCountChanged?.Invoke();
    }

    private float HeightAboveMiddle(RectTransform thing) =>
        ScrollRect.Viewport.PointToLocal(thing.PointToWorld(new Vector3(thing.Rect.Center, 0))).Y - ScrollRect.Viewport.Rect.Center.Y;

    private float ScrollThatCenters(UIProjectActivityButton tile) =>
        Math.Clamp(Content.AnchoredPosition.Y - HeightAboveMiddle(tile.RectTransform), 0, MathF.Max(0, Content.Height - ScrollRect.Viewport.Height));

    private void ScrollTo(float y) => Content.AnchoredPosition = Content.AnchoredPosition with { Y = y };

    /// <summary>It slows down towards its goal.</summary>
    private IEnumerator DoCenterOnProjectButton(UIProjectActivityButton tile)
    {
        const float shareOfWay = 0.25f;
        ScrollRect.StopMovement();
        var goal = ScrollThatCenters(tile);
        for (var y = Content.AnchoredPosition.Y; MathF.Abs(goal - y) > 2;)
        {
            ScrollTo(y += Math.Clamp((goal - y) * shareOfWay, -MaxStepSize, MaxStepSize));
            yield return null;
        }

        ScrollTo(goal);
    }
}
