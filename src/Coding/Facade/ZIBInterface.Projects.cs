/*
 * Creates, opens, checks, upgrades, deletes and pictures project folders for the host. Opening
 * leads from a folder through GetProjectInfo to OpenProject, which registers a ProjectHandle,
 * loads the palette and the project, and gives both to CanvasHandler. CreateProject walks that
 * whole path for a new folder. OpenProject, ValidateProject and GenerateThumbnail share Load and
 * so judge a project by the same rules. Initialize has to finish first, since it supplies the
 * persistence and the ProjectFactory used here.
 */
using System.Numerics;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>The host's project folders, of which one at a time is open.</summary>
public sealed partial class ZIBInterface
{
    /// <summary>
    /// Static, so the limit of one open project holds for the class and not per instance. It must
    /// be null again before OpenProject accepts another project.
    /// </summary>
    private static readonly ClassWide<ProjectHandle?> OpenHandle = new();

    /// <summary>
    /// Null until Initialize makes it, after the managers are ready. Read it through Projects,
    /// which turns a call that comes too early into a ZIBNotInitializedException.
    /// </summary>
    private ProjectFactory? projectFactory;

    public static ProjectHandle? ActiveProjectHandle
    {
        get => OpenHandle.Value;
        internal set => OpenHandle.Value = value;
    }

    public Vector2 ThumbnailDimensions { get; set; } = new(1024, 768);

    private ProjectFactory Projects =>
        projectFactory ?? throw new ZIBNotInitializedException("Method invoked before ZIB initialisation was complete. This is not supported.");

    /// <summary>
    /// Null means that no metadata could be had from the folder; CreateProject relies on this to
    /// skip the opening.
    /// </summary>
    public IProjectInfo? GetProjectInfo(IProjectFolder projectFolder)
    {
        CheckInitialized();
        return PersistenceManager.Instance.LoadProjectMetaData(projectFolder) is { } metaData ? new ProjectInfo(metaData, projectFolder) : null;
    }

    /// <summary>
    /// Misuse throws: a null projectInfo, a project already open, or a call before initialisation.
    /// A failure while loading does not throw; it is logged, reported to the host as a message, and
    /// answered with null.
    /// </summary>
    public IProjectHandle? OpenProject(IProjectInfo projectInfo, Action? onClose, bool allowProjectUpgrade)
    {
        CheckInitialized();
        if (projectInfo is null)
            throw new NullReferenceException(nameof(IProjectInfo) + " cannot be null");
        if (ActiveProjectHandle is not null)
            throw new InvalidOperationException("There is already an open project");

        // Registered before anything is loaded, because CriticalErrorOccurred closes whatever
        // ActiveProjectHandle holds. Were it set after loading, a failed load would leave that
        // method no handle to close.
        var handle = ActiveProjectHandle = new ProjectHandle(onClose);
        try
        {
            var palette = PersistenceManager.Instance.LoadPaletteFromProjectFolder(projectInfo.ProjectLocation);
            var project = Load(projectInfo.ProjectLocation, allowProjectUpgrade);

            // A canvas that can't be built has reported itself, and closed the handle.
            return CanvasHandler.Instance.LoadProject(project, palette, persistence, new ResourceScope(), projectInfo.PaletteLevel) ? handle : null;
        }
        catch (Exception error)
        {
            Logger.Error("Error opening project: " + error, error);
            // Sends the message and then closes the handle registered above, so the caller gets
            // null and has nothing to close itself.
            CriticalErrorOccurred(MessageType.ProgramError, error.Message);
            return null;
        }
    }

    public IProjectHandle? NewProject(Action? onProjectClose) => CreateProject(onProjectClose).ProjectHandle;

    public ProjectCreationResponse CreateProject(Action? onProjectClose) => CreateProject(onProjectClose, new ProjectOptions());

    /// <summary>
    /// The folder is made first and its metadata read back from it. The response carries the folder
    /// even when the handle in it is null, which happens if there is no metadata or the opening
    /// failed.
    /// </summary>
    public ProjectCreationResponse CreateProject(Action? onProjectClose, ProjectOptions projectOptions)
    {
        var folder = Projects.CreateProject(projectOptions);
        return new ProjectCreationResponse(folder, GetProjectInfo(folder) is { } info ? OpenProject(info, onProjectClose, allowProjectUpgrade: false) : null);
    }

    public void CreateProjectAsync(Action<ProjectCreatedEventArgs>? onComplete) => CreateProjectAsync(new ProjectOptions(), onComplete);

    /// <summary>
    /// Makes the folder without opening it; the outcome goes to onComplete. The guard against early
    /// calls is the Projects property, not CheckInitialized.
    /// </summary>
    public void CreateProjectAsync(ProjectOptions projectOptions, Action<ProjectCreatedEventArgs>? onComplete) => Projects.CreateAsync(projectOptions, onComplete);

    public void DeleteProject(IProjectInfo projectMetadata)
    {
        CheckInitialized();
        projectMetadata.ProjectLocation.DeleteProject();
    }

    public ProjectUpgradeResponse IsProjectOutdated(IProjectFolder projectFolder)
    {
        CheckInitialized();
        return ProjectUpgrade.IsProjectOutdated(projectFolder);
    }

    public ProjectUpgradeResponse UpgradeProject(IProjectFolder projectFolder)
    {
        CheckInitialized();
        return ProjectUpgrade.UpgradeProject(projectFolder);
    }

    /// <summary>
    /// Null means the project loaded. The loaded project is dropped, and an exception becomes the
    /// returned text instead of reaching the caller.
    /// </summary>
    public string? ValidateProject(IProjectFolder projectLocation, bool allowProjectUpgrade)
    {
        try
        {
            Load(projectLocation, allowProjectUpgrade);
            return null;
        }
        catch (Exception error)
        {
            // An exception without a message still has to give a text, as null or nothing would
            // read as success: an IOException with an empty message gives "IOException <no
            // details>".
            return string.IsNullOrEmpty(error.Message) ? error.GetType().Name + " <no details>" : error.Message;
        }
    }

    public void LoadThumbnail(IProjectInfo projectMetadata, Action<Texture?> callbackWhenLoaded)
    {
        CheckInitialized();
        ThumbnailManager.Instance.LoadThumbnail(projectMetadata, callbackWhenLoaded);
    }

    /// <summary>
    /// Loads the project afresh from its folder, with upgrading allowed, and needs no open handle.
    /// The catch covers what is thrown until Take returns, not what happens later on the way to
    /// onComplete.
    /// </summary>
    public void GenerateThumbnail(IProjectFolder projectFolder, ThumbnailGenerationOptions options, Action<PixelTexture?> onComplete)
    {
        try
        {
            StoredProjectPicture.Take(Load(projectFolder, allowProjectUpgrade: true), options, onComplete);
        }
        catch (Exception error)
        {
            Logger.Warn($"There is no thumbnail of {projectFolder.DebugName}: {error.Message}");
            // Handed to the runner instead of being called inside the catch block, so an exception
            // from the host's callback does not arise within this method.
            World.Runner.CallAfter(0, () => onComplete(null));
        }
    }

    /// <summary>
    /// Validation errors make the load fail and warnings do not. Changing either flag changes what
    /// can be opened, what ValidateProject accepts and what can be pictured, all at once.
    /// </summary>
    private static PProject Load(IProjectFolder folder, bool allowProjectUpgrade) =>
        PersistenceManager.Instance.LoadProject(folder, allowProjectUpgrade, failOnValidationError: true, failOnWarnings: false);
}
