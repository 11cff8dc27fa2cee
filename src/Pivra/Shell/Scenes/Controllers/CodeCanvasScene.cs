using System.Collections;
using System.Globalization;
using Kivo.Logger;
using Pivra.Services.Sync;
using Programming;
using Utilities;

namespace Halix;

/// <summary>An open activity: its project in the coding component, the scene around that, and its flow. Who has run it and leaves has done it.</summary>
public sealed class CodeCanvasScene : CScene
{
    private const string SetAsideFolder = "Unreadable";

    private static readonly ILog Logger = LogManager.GetLogger<CodeCanvasScene>();

    /// <summary>What a hint shows of its program's picture.</summary>
    private static readonly Rect SpriteSizeRect = new(0, 183, 1024, 585);

    private string projectPath = "";
    private bool codeViewReady;
    private bool executionDone;

    /// <summary>The open activity; none when the record has named one that doesn't exist.</summary>
    public ActivityData? Data { get; private set; }

    private ActivityThemeList? Themes => Data is null ? null : DataStorage.ModelList?.GetThemes(Data.Model);

    /// <summary>The project that the stored record names; none when that is gone or damaged.</summary>
    public static SorelProjectFolder? FindLastProject() =>
        PersistenceManager.GetPersistenceInfo<CodeCanvasSceneInfo>(EScene.CodeCanvas) is { ProjectPath: { } path } info && DataStorage.GetActivity(info.ActivityId) is { } activity
            ? ZIBHub.Instance.GetProjectsForActivity(activity).Find(project => ZIBHub.ComparePaths(project.FolderPath, path))
            : null;

    public override void Setup()
    {
        if (ZIBHub.Instance is not { } bridge)
            return;

        bridge.onCodeViewReady += () => codeViewReady = true;
        ZIBHub.ExecutionEngineController.onUnrestChanged += unrest => executionDone |= unrest != Unrest.None && !ZIBHub.ExecutionEngineEventHandler.IsCalibrating;
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack += hasStarted => executionDone |= hasStarted;
    }

    public override IEnumerator Load()
    {
        var info = PersistenceManager.GetPersistenceInfo<CodeCanvasSceneInfo>(EScene.CodeCanvas) ?? new();
        codeViewReady = executionDone = false;
        Data = DataStorage.ModelList?.GetThemes(info.Model)?.GetActivityData(info.ActivityId);
        if (Data is not { } activity)
        {
            Logger.Warn($"The model {info.Model} has no activity {info.ActivityId}.");
            yield break;
        }

        // The menu knows no path to an activity's own program while that can't be listed.
        projectPath = info.ProjectPath is { Length: > 0 } path ? path : PathUtility.DefaultActivityZIBFolderPath(activity);
        if (ChildrensPrograms.BeginsAnew(activity))
            yield return Reinstall(activity);
        yield return LoadHintVideos(activity);
        if (ZIBHub.Instance is not { } bridge)
            yield break;

        bridge.InitZIB();
        while (!bridge.IsZIBInitialized)
            yield return Pause.NextFrame;

        yield return World.Scenes.LoadInBackground(ShellBlueprints.CanvasUI);

        // The scene's pieces begin to listen in their first update.
        yield return Pause.NextFrame;
        var canBeRead = SorelProjectFolder.CanBeRead(projectPath);
        if (!canBeRead || !bridge.OpenProjectDirect(activity, projectPath))
        {
            yield return GiveUp(activity, isDamaged: canBeRead && SorelProjectFolder.CanBeRead(projectPath));
            yield break;
        }

        UIManager.Instance.Get<CCBackButton>()?.Show(immediate: true);

        // A routine of its own: without its hints an activity can be played, without its flow it can't.
        yield return StartRoutine(DoSetupHints(activity));
        yield return SetUpFlow();
        Logger.Debug("CodeCanvasScene.Load: Done loading");
    }

    public override IEnumerator PostLoad()
    {
        if (codeViewReady)
            StampProject();
        yield return Pause.NextFrame;
    }

    public override void OnLoaded()
    {
        if (!codeViewReady)
        {
            Notice.ShowUnopenedProject(World, () => SceneChanger.Instance.ChangeScene(EScene.Lobby, ELoadingPanelType.CardboardActivity));
            return;
        }

        Logger.Debug("CodeCanvasScene.OnLoaded: Doing next StateManager action");
        StateManager.Instance.DoAction();
    }

    public override IEnumerator Unload()
    {
        Notice.Remove(World);
        if (!codeViewReady)
        {
            yield return ClearAway();
            yield break;
        }

        var isOwnProject = HoldsOwnProjects(Data!);
        if (!isOwnProject)
            UnlockFreeplay(Data!);

        yield return CloseProject();
        StampProject();
        yield return World.Scenes.Unload(ShellBlueprints.CanvasUI);
        if (isOwnProject)
            SynchronisationController.AutoSynchronise();
    }

    /// <summary>Closing the app is a way to leave, too.</summary>
    protected override void OnAppQuit()
    {
        if (Data is { } activity && !HoldsOwnProjects(activity))
            UnlockFreeplay(activity);
    }

    private static IEnumerator Reinstall(ActivityData activity)
    {
        if (ActivityInstaller.Instance is { } installer)
            yield return installer.InstallActivity(activity, overwrite: true);
    }

    private static IEnumerator LoadHintVideos(ActivityData activity)
    {
        foreach (var hint in activity.Hints ?? [])
        {
            if (!string.IsNullOrEmpty(hint.VideoID) && PivraVideoLoader.Instance is { } loader && loader.GetVideo(hint.VideoID) is null)
                yield return loader.LoadVideo(hint.VideoID);
        }
    }

    private static IEnumerator SetUpFlow()
    {
        var flow = StateManager.Instance;
        flow.Setup();
        while (!flow.SetupCompleted)
            yield return Pause.NextFrame;
        yield return Pause.EndOfFrame;
    }

    private static IEnumerator CloseProject()
    {
        var isClosingZIB = true;
        ZIBHub.Instance.CloseZIBProject(() => isClosingZIB = false);
        while (isClosingZIB)
            yield return Pause.NextFrame;
    }

    private static IEnumerator DoUnlockFreeplay(ActivityData activity, ActivityTheme freePlayTheme)
    {
        // If the palette isn't written now, the next start brings the blocks.
        Array.ForEach(freePlayTheme.ActivityDatas, InstalledTemplates.Distrust);
        yield return Pause.NextFrame;
        try
        {
            if (PathUtility.FreeplayPalettePath(activity.Model) is not { } path || !File.Exists(path))
                Logger.Error("Palette JSON not found!");
            else if (PaletteJsonParser.UnlockBlocksToFreePlayPalette(activity, freePlayTheme.ActivityDatas[0]) is { Length: > 0 } palette)
                SafeFile.Write(path, palette);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"Free play's palette couldn't be written: {error.Message}");
        }
    }

    /// <summary>Out of the activity's folder, where every folder counts as a project.</summary>
    private static void SetAside(string folder, ActivityData activity)
    {
        var name = string.Create(CultureInfo.InvariantCulture, $"Activity_{activity.Id}_{Pivra.App.Now:yyyyMMdd-HHmmss-fff}");
        try
        {
            if (Directory.Exists(folder))
                SafeFile.MoveFolder(folder, Path.Combine(PathUtility.InstallRootPath, SetAsideFolder, name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"{folder} can't be set aside: {error.Message}");
        }
    }

    private bool HoldsOwnProjects(ActivityData activity) => Themes?.GetActivityTheme(activity.Id) is not { IsFreePlay: false, Model: not ModelType.CreativeCanvas };

    /// <summary>Of a load that has failed, however far it came.</summary>
    private IEnumerator ClearAway()
    {
        if (!World.Scenes.IsLoaded(ShellBlueprints.CanvasUI))
            yield break;

        yield return CloseProject();
        yield return World.Scenes.Unload(ShellBlueprints.CanvasUI);
    }

    private IEnumerator GiveUp(ActivityData activity, bool isDamaged)
    {
        yield return ClearAway();

        // One whose last save waits for room on the disk isn't damaged either.
        if (!isDamaged || File.Exists(Path.Combine(projectPath, Programming.Persistence.PersistenceUtil.UnfinishedSaveFileName)))
            yield break;

        var ownProgram = PathUtility.DefaultActivityZIBFolderPath(activity);
        var isOwnProgram = ZIBHub.ComparePaths(projectPath, ownProgram);
        if (isOwnProgram)
            SetAside(ownProgram, activity);

        // A child's project gets its template's palette at every opening, so a damaged template would lock them all for good.
        if (isOwnProgram || HoldsOwnProjects(activity))
            yield return Reinstall(activity);
    }

    private IEnumerator DoSetupHints(ActivityData activity)
    {
        var folder = new SorelProjectFolder(projectPath, isReadOnly: false);
        var pictures = new Dictionary<int, Sprite>();
        foreach (var hint in (activity.Hints ?? []).Where(hint => hint.ProgramPath.Length > 0 && folder.FileExists(hint.ProgramPath)))
        {
            var isGeneratingHint = true;
            ZIBHub.Instance.GenerateThumbnail(folder, new ThumbnailGenerationOptions { ProgramFileName = hint.ProgramPath }, texture =>
            {
                isGeneratingHint = false;
                if (texture is not null)
                    pictures[hint.Id] = SpriteUtility.CreateSprite(texture, SpriteSizeRect);
            });
            while (isGeneratingHint)
                yield return Pause.NextFrame;
        }

        UIManager.Instance.Get<UIHintsPanel>()?.SetHints(pictures);
    }

    private void UnlockFreeplay(ActivityData activity)
    {
        var isTutorialDone = !activity.HasTutorial() || Prefs.GetTutorialComplete(activity);
        if (!isTutorialDone || !executionDone || Prefs.GetActivityCompleted(activity))
            return;

        executionDone = false;
        if (Themes?.FreePlayTheme is { } freePlayTheme)
            StartRoutine(DoUnlockFreeplay(activity, freePlayTheme));
        Prefs.SetActivityCompleted(activity, true, updateProgressSync: true);
    }

    /// <summary>A date that can't be written is no reason to keep the child in the activity.</summary>
    private void StampProject()
    {
        try
        {
            new SorelProjectFolder(projectPath, isReadOnly: false).SetLastModificationDate(World.Clock.UtcNow);
        }
        catch (Exception error)
        {
            Logger.Error($"The project in {projectPath} keeps its old date: {error.Message}");
        }
    }
}
