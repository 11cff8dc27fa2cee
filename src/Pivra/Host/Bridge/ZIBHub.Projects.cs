using Pivra;
using Programming;
using Utilities;

namespace Halix;

/// <summary>The projects of activities.</summary>
public sealed partial class ZIBHub
{
    private static readonly ClassWide<IProjectHandle?> OpenHandle = new();

    private ThumbnailGenerationQueue? thumbnailQueue;

    /// <summary>An activity's project has been opened.</summary>
    public event Action? onCodeViewReady;

    public static IProjectHandle? ProjectHandle
    {
        get => OpenHandle.Value;
        private set => OpenHandle.Value = value;
    }

    /// <summary>The activity whose project was to be opened, until <see cref="CloseZIBProject"/>.</summary>
    public ActivityData? CurrentActivityData { get; private set; }

    /// <summary>As it was given to <see cref="OpenProjectDirect"/>.</summary>
    public string? CurrentProjectPath { get; private set; }

    public static bool ComparePaths(string one, string other) => one.Replace('\\', '/') == other.Replace('\\', '/');

    /// <summary>Opens the activity's first project, unless that needs an upgrade.</summary>
    /// <returns>Whether it is open; if not, the log tells why.</returns>
    public bool OpenProject(ActivityData activity)
    {
        Show(activity, path: null);
        return Open(GetProjectsForActivity(activity).FirstOrDefault(), PathUtility.ActivityFolderPath(activity), allowProjectUpgrade: false);
    }

    /// <param name="path">That of one of the activity's project folders.</param>
    /// <returns>Whether it is open; if not, the log tells why.</returns>
    public bool OpenProjectDirect(ActivityData activity, string path)
    {
        Show(activity, path);
        return Open(GetProjectsForActivity(activity).Find(folder => ComparePaths(folder.FolderPath, path)), path, allowProjectUpgrade: true);
    }

    /// <param name="onDone">Always called, when the project has been saved and the bridge is ready for the next.</param>
    public void CloseZIBProject(Action? onDone = null)
    {
        var awaited = 2;
        if (ProjectHandle is { } project)
            project.Close(Arrive);
        else
            Arrive();

        if (IsZIBInitialized)
            Facade.ToggleVisibility(false);
        (ProjectHandle, CurrentActivityData, CurrentProjectPath) = (null, null, null);
        Arrive();

        void Arrive()
        {
            if (--awaited == 0)
                onDone?.Invoke();
        }
    }

    public void SaveProject(Action? onDone, bool generateThumbnail)
    {
        if (ProjectHandle is { } project)
            project.Save(forceSave: true, onDone, generateThumbnail);
        else
            onDone?.Invoke();
    }

    public void ToggleExecution(bool state)
    {
        if (state)
            ProjectHandle?.StartExecution();
        else
            ProjectHandle?.StopExecution();
    }

    public List<SorelProjectFolder> GetProjectsForActivity(ActivityData activity) => persistence.GetActivityProjectFolders(PathUtility.ActivityFolderPath(activity));

    /// <summary>The folder of the program that comes with the activity; empty when it has none.</summary>
    public string GetTemplateFolderPath(ActivityData activity) => GetProjectsForActivity(activity).FindLast(folder => folder.IsDefaultActivity)?.FolderPath ?? "";

    /// <returns>What is wrong with the first project in an activity's folder; none when it can be opened as it is.</returns>
    public string? ValidateActivity(string path) => persistence.GetActivityProjectFolders(path) is [var first, ..]
        ? Facade.ValidateProject(first, allowProjectUpgrade: false)
        : "There is no project in " + path;

    /// <returns>What is wrong with it, even after an upgrade; none when it can be opened.</returns>
    public string? ValidateProject(IProjectFolder folder) => Facade.ValidateProject(folder, allowProjectUpgrade: true);

    /// <inheritdoc cref="ThumbnailGenerationQueue.GenerateThumbnail"/>
    public void GenerateThumbnail(IProjectFolder projectFolder, ThumbnailGenerationOptions options, Action<PixelTexture?> onComplete)
    {
        if (IsZIBInitialized)
            thumbnailQueue!.GenerateThumbnail(projectFolder, options, onComplete);
        else
            onComplete(null);
    }

    private static IProjectInfo? ReadInfo(IProjectFolder folder)
    {
        try
        {
            return Facade.GetProjectInfo(folder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Warn(error.Message);
            return null;
        }
    }

    private void Show(ActivityData activity, string? path)
    {
        (CurrentActivityData, CurrentProjectPath) = (activity, path);
        CanvasLayoutController.ToggleCodingCanvasVisibility(activity);
    }

    private bool Open(SorelProjectFolder? folder, string path, bool allowProjectUpgrade)
    {
        if (folder is null || ReadInfo(folder) is not { } info)
        {
            Logger.Error("Project with path: " + path + (folder is null ? " not found" : " has no sound metadata"));
            return false;
        }

        ProjectHandle = Facade.OpenProject(info, onClose: null, allowProjectUpgrade);
        if (ProjectHandle is null)
            return false;

        ExecutionEngineController.OnProjectLoaded(ProjectHandle);
        onCodeViewReady?.Invoke();
        return true;
    }
}
