using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>When a project is written, what of it, and where to.</summary>
public sealed partial class ProjectLifespan
{
    private bool hasLastSaveFailed;
    private bool isWaitingForThumbnail;

    /// <summary>Whether anything has changed since the last save, even if that has failed. Where the camera stands is no work.</summary>
    public bool HasUnsavedWork { get; private set; }

    public bool IsProgramChanged =>
        HasUnsavedWork || hasLastSaveFailed || UndoRedoListener.Instance.HasCanvasChanged || CanvasHandler.Instance.CompositeBlockDefinitionsChanged;

    public bool DefaultThumbnailExists => SaveLocation.FileExists(PersistenceUtil.DefaultThumbnailName);

    /// <summary>A project whose metadata names another picture keeps that.</summary>
    public bool IsThumbnailSavingAllowed =>
        Project.metaData?.thumbnail == PersistenceUtil.DefaultThumbnailName && PersistenceManager.IsWriteable(SaveLocation) && IsEditingMainCanvas
        && CanvasHandler.Instance.CurrentOpenCanvasTypes.Contains(CanvasType.Programming);

    /// <summary>For a change that leaves no step to undo on the open canvas.</summary>
    public void MarkChanged() => HasUnsavedWork = true;

    /// <summary>
    /// Writes the project if it has changed or its camera has moved, as far as its folder allows. When that fails, the
    /// host is told, and the next save tries again.
    /// </summary>
    /// <param name="onComplete">Called exactly once; at the end of the frame when a thumbnail is taken.</param>
    public void SaveProject(bool generateThumbnail, Action? onComplete, bool forceSave)
    {
        FinishThumbnail();
        var isChanged = forceSave || IsProgramChanged;
        var isDue = isChanged || CurrentCanvasModus?.HasCameraChangedSinceLoad() == true;
        if (isDue)
            DropThumbnail();
        var hasWorked = Try(SaveCanvas) && (isDue ? Write(isChanged) : Try(() => CommentsCache.Instance.SaveComments(Project)));
        SaveThumbnailIfAllowed(generateThumbnail && hasWorked && (isDue || !DefaultThumbnailExists), onComplete);
    }

    /// <summary>Goes on with a copy of the project in another folder.</summary>
    /// <inheritdoc cref="MakeProjectCopy"/>
    public void ChangeSaveLocation(IProjectFolder? newProjectFolder, bool saveBeforeChangingLocation, Action? callbackWhenDone)
    {
        FinishThumbnail();
        if (saveBeforeChangingLocation)
            SaveProject(generateThumbnail: false, onComplete: null, forceSave: true);
        else
            SaveCanvas();

        Project = MakeProjectCopy(Project, newProjectFolder);
        CommentsCache.Instance.SaveComments(Project);
        callbackWhenDone?.Invoke();
    }

    /// <param name="newProjectFolder">None leaves the choice to the host.</param>
    /// <exception cref="NotSupportedException">The folder isn't saved to in place.</exception>
    public PProject MakeProjectCopy(PProject oldProject, IProjectFolder? newProjectFolder)
    {
        var folder = newProjectFolder ?? Persistence.CreateNewProjectFolder(oldProject.ProjectLocation)
            ?? throw new NullReferenceException("Attempting to copy project into new project location based on a null object of type 'IProjectFolder'");
        if (!PersistenceManager.IsWriteable(folder))
            throw new NotSupportedException("Attempting to copy project into new project location based on a save strategy that is not 'SaveStrategy.NormalSave'.");

        var copy = new PProject(oldProject, folder);
        copy.metaData?.thumbnail = PersistenceUtil.DefaultThumbnailName;
        PersistenceManager.Instance.CopyProjectResources(oldProject, copy);

        ProjectAudioBank?.MoveTo(folder);
        foreach (var block in copy.compositeBlockDefinitions)
            block.compositeBlockAudioBank?.MoveTo(block.folder!);
        return copy;
    }

    public void UpdateModificationDate() => Project.metaData?.modificationDate = PMetaData.Timestamp();

    public void SaveThumbnailIfAllowed(bool generateThumbnail, Action? onComplete)
    {
        if (generateThumbnail && IsThumbnailSavingAllowed)
            SaveThumbnail(onComplete);
        else
            onComplete?.Invoke();
    }

    public void SaveThumbnail(Action? onComplete)
    {
        isWaitingForThumbnail = true;
        GenerateThumbnail(picture =>
        {
            isWaitingForThumbnail = false;
            if (picture is not null)
                Try(() => ThumbnailManager.Instance.SaveThumbnail(Project, picture.ToPng()));
            App.World.Destroy(picture);
            onComplete?.Invoke();
        });
    }

    /// <summary>A picture of what the user sees of the canvas.</summary>
    public void GenerateThumbnail(Action<PixelTexture?> onThumbnailCompleted) => ThumbnailGenerator.Instance.GenerateThumbnail(
        onThumbnailCompleted,
        CameraManager.Instance.ProgrammingCamera.Layers,
        uploadToGPU: false,
        backgroundColor: null,
        zoom: null,
        ZIBInterface.Instance?.ThumbnailDimensions ?? new ThumbnailGenerationOptions().Dimensions);

    /// <summary>The host draws one where it is missing. One that has stayed from before a crash would show what was there once.</summary>
    private void DropThumbnail()
    {
        if (!IsThumbnailSavingAllowed)
            return;

        try
        {
            SaveLocation.DeleteFile(PersistenceUtil.DefaultThumbnailName);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Warn($"{SaveLocation.DebugName} keeps its old thumbnail: {error.Message}");
        }
    }

    private void FinishThumbnail()
    {
        if (isWaitingForThumbnail)
            ThumbnailGenerator.Instance.RenderNow();
    }

    /// <param name="isChanged">False when only the camera has moved, which leaves the project as old as it was.</param>
    /// <returns>False when it has failed.</returns>
    private bool Write(bool isChanged)
    {
        (HasUnsavedWork, hasLastSaveFailed) = (false, false);
        if (SaveLocation.SaveStrategy == SaveStrategy.NeverSave)
            return true;

        if (isChanged)
            UpdateModificationDate();
        return Try(() =>
        {
            WriteRecords();
            CurrentCanvasModus?.MarkCameraSaved();
            CommentsCache.Instance.SaveComments(Project);
            deletedBlocks.SetAside(Project);
        });
    }

    /// <exception cref="InvalidDataException">The project couldn't be opened again, and what is on disk can.</exception>
    private void WriteRecords()
    {
        if (FindFault() is { } fault && CanStoredProjectOpen())
            throw new InvalidDataException("It couldn't be opened again. " + fault);

        switch (SaveLocation.SaveStrategy)
        {
            case SaveStrategy.NormalSave:
                PersistenceManager.Instance.SaveProjectToDisk(Project, evenIfReadOnly: false);
                break;
            case SaveStrategy.SaveInNewFolder:
                Project = MakeProjectCopy(Project, newProjectFolder: null);
                break;
            case var other:
                throw new ArgumentOutOfRangeException(nameof(SaveStrategy), other, "There is no such way to save.");
        }
    }

    /// <summary>A library block that is broken for both must keep no work from being saved. What can't be read now may well be sound.</summary>
    private bool CanStoredProjectOpen()
    {
        try
        {
            PersistenceManager.Instance.LoadProject(SaveLocation, allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: false);
            return true;
        }
        catch (Exception error)
        {
            return error is IOException and not FileNotFoundException;
        }
    }

    /// <summary>A full disk must keep nobody from leaving.</summary>
    private bool Try(Action save)
    {
        try
        {
            save();
            return true;
        }
        catch (Exception error)
        {
            hasLastSaveFailed = true;
            CommentsCache.Instance.KeepForNextSave();
            Logger.Error("The project couldn't be saved: " + SaveLocation.DebugName, error);
            ZIBInterface.Instance?.SendMessageToClient(MessageType.GenericError, "The project couldn't be saved: " + error.Message);
            return false;
        }
    }
}
