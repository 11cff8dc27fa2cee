using System.Collections;
using static Halix.UICardboardBackground;

namespace Halix;

/// <summary>Projects are made, copied and opened. A new one opens by itself.</summary>
public sealed partial class ProjectsView
{
    private static readonly Pause BeforeOpening = Pause.Seconds(0.5);

    private bool _isCreatingProject;

    /// <summary>The share of the grid's reordering that a new tile's show may overlap.</summary>
    [Authored]
    public float OverlapAmount { get; set; } = 1;

    /// <summary>Only the first request counts, since the new project leads out of the scene.</summary>
    public void OnCreateProjectClicked(ActivityData data)
    {
        if (_isCreatingProject)
            return;

        _isCreatingProject = true;
        StartRoutine(DoCreateNewProject(() => ProjectMaker.FromTemplate(data), _defaultCreationIndex, callback: null));
    }

    private void OnDuplicateClicked(UIProjectActivityButton tile, Action<SorelProjectFolder>? callback) => StartRoutine(DoDuplicate(tile, callback));

    private IEnumerator DoDuplicate(UIProjectActivityButton source, Action<SorelProjectFolder>? callback)
    {
        using var hold = HoldInput();
        while (_currentlySelectedButton is not null)
        {
            if (!SelectedImageColorModifier.IsAnimating)
                DismissCurrentlySelectedProject();
            yield return null;
        }

        yield return DoCreateNewProject(() => ProjectMaker.Duplicate(source.ProjectFolder), source.Index + 1, callback);
    }

    private IEnumerator DoCreateNewProject(Func<SorelProjectFolder> make, int index, Action<SorelProjectFolder>? callback)
    {
        using var hold = HoldInput();
        SorelProjectFolder project;
        try
        {
            project = make();
        }
        catch (Exception error)
        {
            GiveUp("Couldn't make the project: " + error.Message);
            yield break;
        }

        // Writing it has taken a frame's time already.
        yield return null;
        var tile = _projectButtonPool.Get()!;
        tile.Setup(project, GridLayout.ColumnCount, setVisible: false, isNew: true);
        tile.Transform.SiblingIndex = index;
        Reorder(immediate: _defaultCreationIndex >= GridLayout.ActiveElements);

        yield return Pause.Seconds(GridLayout.ElementDelay * Math.Min(GridLayout.AmountOfReordering, CGridLayout.MostTurns) + GridLayout.ReorderDuration * (1 - OverlapAmount));
        yield return DoCenterOnProjectButton(tile);
        yield return tile.DoPlayCreateNewProjectEffect(recievedActivity: false);
        while (GridLayout.IsReordering)
            yield return null;

        callback?.Invoke(project);
    }

    private void OnProjectButtonClicked(UIProjectActivityButton tile)
    {
        if (tile == _currentlySelectedButton)
        {
            DismissCurrentlySelectedProject();
            return;
        }

        onProjectClicked?.Invoke();
        StartRoutine(DoOpenProject(tile));
    }

    private IEnumerator DoOpenProject(UIProjectActivityButton tile)
    {
        Prefs.SetHasOpenedRecievedActivity(tile.ProjectFolder.FolderPath, true);
        using var hold = HoldInput();
        yield return DoCenterOnProjectButton(tile);
        Enlarge(tile, immediate: false);
        yield return BeforeOpening;

        if (PrepareToOpen(tile.ProjectFolder) is not { } fault)
        {
            SceneChanger.Instance.ChangeScene(EScene.CodeCanvas, ELoadingPanelType.CardboardActivity);
            yield break;
        }

        tile.PlayEditingModifiers(reverse: true, immediate: false);
        tile.Transform.SiblingIndex = tile.Index;
        GiveUp(fault);
        onOpeningFailed?.Invoke();
    }

    /// <returns>Why it can't be opened, if so.</returns>
    private static string? PrepareToOpen(SorelProjectFolder project)
    {
        if (FreePlayUtility.GetProjectTemplateActivity(project) is not { } activity)
            return "Couldn't find activity data for project: " + project.FolderPath;
        if (!project.DoesFolderStillExist())
            return "The project is gone: " + project.FolderPath;

        try
        {
            // That palette has grown with each activity that was done since.
            if (ZIBHub.Instance.GetTemplateFolderPath(activity) is { Length: > 0 } template)
                FreePlayUtility.CopyPalette(template, project.FolderPath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Warn($"{project.FolderPath} keeps its old palette: {error.Message}");
        }

        PersistenceManager.SetPersistenceState(EScene.Loading, activity.Model == ModelType.CreativeCanvas
            ? new LoadingSceneInfo(activity.Id, ELoadingPanelType.CreativeCanvas)
            : new LoadingSceneInfo(ECardboardSetupMode.Full, activity.Id, ELoadingPanelType.CardboardFreeplay));
        PersistenceManager.SetPersistenceState(EScene.CodeCanvas, new CodeCanvasSceneInfo(project.FolderPath, activity));
        return null;
    }

    private void GiveUp(string reason)
    {
        Logger.Error(reason);
        AudioManager.Instance?.PlaySfx(EAudioClip.ButtonDisabled);
        _isCreatingProject = false;
    }
}
