using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

public sealed class ProjectHandle : IProjectHandle
{
    private readonly Action? closeCallback;
    private readonly UnrestTracker unrestTracker;

    private bool isClosed;

    internal ProjectHandle(Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        CameraManager.Instance.ToggleCamera(true);
        unrestTracker = new UnrestTracker(unrest => OnUnrestChanged?.Invoke(unrest));
    }

    public event Action<Unrest>? OnUnrestChanged;

    public Unrest CurrentUnrest => unrestTracker.CurrentUnrest;

    public bool HasUnsavedWork => CanvasHandler.Instance.CurrentProject is { HasUnsavedWork: true };

    public bool IsOnlyListening => ExecutionEngine.Instance.CurrentExecution is { IsOnlyListening: true };

    public void Close(Action? onDoneClosing)
    {
        if (isClosed)
        {
            onDoneClosing?.Invoke();
            return;
        }

        isClosed = true;
        ZIBInterface.ActiveProjectHandle = null;
        unrestTracker.Cleanup();
        CameraManager.Instance.ToggleCamera(false);
        SnapSystemFacade.Instance.ForceEndCurrentDragProcesses();
        StopExecution();
        CanvasHandler.Instance.ExitProject(closeCallback + onDoneClosing);
    }

    public bool HasCompositeBlock(string typeName) => CanvasHandler.Instance.HasCompositeBlock(typeName);

    public void AddModelBlock(string folderPath)
    {
        var typeName = Path.GetFileName(Path.TrimEndingDirectorySeparator(folderPath));
        var definition = PersistenceManager.Instance.LoadCompositeBlockDefinitionFromDisk(typeName, folderPath);
        if (!HasCompositeBlock(definition.typeName!))
            CanvasHandler.Instance.AddCompositeBlocks([definition]);
    }

    public void ChangeProjectFolder(IProjectFolder? newProjectFolder, bool saveBeforeChangingLocation, Action? callbackWhenDone) =>
        CanvasHandler.Instance.ChangeProjectFolder(newProjectFolder, saveBeforeChangingLocation, callbackWhenDone);

    public void Save(bool forceSave, Action? onDoneSaving, bool generateThumbnail) => CanvasHandler.Instance.SaveProject(forceSave, generateThumbnail, onDoneSaving);

    public void StartExecution()
    {
        InteractionLifespan.End<InputAdornerInteractionLifespan>();
        ExecutionManager.Instance.GlobalStart();
    }

    public void StopExecution() => ExecutionManager.Instance.GlobalStop();

    /// <summary>Stops it and tells the host, which hasn't asked for that.</summary>
    internal void StopExecutionFromWithin() => ExecutionManager.Instance.FullStop();
}
