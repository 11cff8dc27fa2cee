using Kivo.Logger;
using Pivra;
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Programming;

/// <summary>
/// The life of one open project, and its way from canvas to canvas. Leaving the main canvas waits for a thumbnail, which is
/// taken at the end of the frame; whatever is asked of the project before that first takes it at once.
/// </summary>
/// <param name="persistence">Makes the folder for a copy.</param>
public sealed partial class ProjectLifespan(PProject project, IPersistence persistence, ResourceScope? resourceScope) : ILifespan
{
    private static readonly ILog Logger = LogManager.GetLogger<ProjectLifespan>();
    private static readonly ClassWide<LifespanHolder<CanvasLifespan>> CanvasModus = new(() => new LifespanHolder<CanvasLifespan>());

    /// <summary>Another one once the project has been copied to a new folder.</summary>
    public PProject Project { get; private set; } = project;

    public IPersistence Persistence { get; } = persistence;

    /// <summary>Owns the pictures and sounds that were loaded for the project.</summary>
    public ResourceScope ResourceScope { get; } = resourceScope ?? new ResourceScope();

    public ProjectAudioBank? ProjectAudioBank { get; private set; }

    /// <summary>From the moment that it is asked to close.</summary>
    public bool IsEnding { get; private set; }

    public CompletionFlag ClosedFlag { get; } = new();

    public IProjectFolder SaveLocation => Project.ProjectLocation;

    public CanvasLifespan? CurrentCanvasModus => CanvasModus.Value.Current;

    public bool HasCanvasModus => CurrentCanvasModus is not null;

    public bool IsEditingMainCanvas => CurrentCanvasModus?.IsEditingCanvas(Project.program.mainCanvas) == true;

    /// <summary>Whether the composite block whose canvas is open can run as a part of the program.</summary>
    public bool IsEditedCompositeBlockInstantiated => CurrentCanvasModus?.EditedBlockID is { } typeName && Project.UsesOperationInstance(typeName);

    /// <param name="listener">Told of the old canvas and the new one, which is none when the project closes.</param>
    public static void RegisterCanvasOnLifespanChanged(LifespanHolder<CanvasLifespan>.OnLifespanChanged listener) =>
        CanvasModus.Value.RegisterOnLifespanChanged(listener);

    public static void UnregisterCanvasOnLifespanChanged(LifespanHolder<CanvasLifespan>.OnLifespanChanged listener) =>
        CanvasModus.Value.UnregisterOnLifespanChanged(listener);

    public void BeginLifespan()
    {
        // The last project may still be waiting for its thumbnail.
        if (HasCanvasModus)
            ThumbnailGenerator.Instance.RenderNow();

        RenderManager.Instance?.ToggleCanvases(true);
        PaletteManager.Instance.ResetPalette();
        ExecutionEngine.Instance.Environment.ProjectAudioBank = ProjectAudioBank = new ProjectAudioBank(SaveLocation);
        ExecutionEngine.Instance.ResetEnvironmentState();
        AudioPlaybackEngine.Instance?.ForgetProgramVolumes();
        ExecutionManager.Instance.SetupPreExecution(Project.program);
    }

    public void EndLifespan()
    {
        IsEnding = true;
        AudioRecorder.Instance?.CloseAudioRecorder(ignoreOnDialogClosedCallback: false, forceClose: true);
        CompositeBlockDropZone.Instance?.ForceClose();
        foreach (var typeName in WithdrawnBlocks)
            RemoveCompositeBlockDefinition(typeName);
        FinishThumbnail();
        InteractionLifespan.SetInteraction(null);
        if (CurrentCanvasModus is { ProjectLoadFailed: false })
            SaveProject(IsEditingMainCanvas, CloseProject, forceSave: false);
        else
            CloseProject();

        UndoRedoListener.Instance.ClearStacks();
        ExecutionEngine.Instance.Environment.ProjectAudioBank = null;
        ProjectAudioBank?.UnloadAudioFiles();
        CompositeBlockFakeDropZoneBorder.Instance?.SetVisibility(false);
        RenderManager.Instance?.ToggleCanvases(false);
        ExecutionManager.Instance.HandleProjectClosed();
    }

    public void GoToMainCanvas() => SetCanvasModus(new CanvasLifespan(Project.program.mainCanvas, Project.playCanvas));

    /// <summary>Saves, and then opens another canvas: from the main canvas that may be at the end of the frame.</summary>
    public void SetCanvasModus(CanvasLifespan newValue)
    {
        FinishThumbnail();
        if (!HasCanvasModus)
        {
            SwitchTo(newValue);
            return;
        }

        InteractionLifespan.SetInteraction(null);
        SaveProject(IsEditingMainCanvas, () => SwitchTo(newValue), forceSave: false);
    }

    /// <summary>Writes the open canvas into its record, and nothing to disk.</summary>
    public void SaveCanvas() => CurrentCanvasModus?.SaveCanvas();

    /// <summary>The open canvas as it is now: the text of the main <see cref="PCanvas"/>, or of a whole <see cref="PCompositeBlockDefinition"/>.</summary>
    public string SaveCanvasToJson()
    {
        SaveCanvas();
        return CurrentCanvasModus is { IsMainProgram: false } canvas
            ? canvas.GetCanvasJson()
            : PersistenceManager.Instance.SerializeToJson(Project.program.mainCanvas);
    }

    /// <summary>How the blocks of the open canvas lie, as of the last <see cref="SaveCanvas"/> and wherever the camera stands.</summary>
    public string? DescribeBlocks() => CurrentCanvasModus is { Canvas: var canvas }
        ? PersistenceManager.Instance.SerializeToJson(new PCanvas(canvas) { positionedCommentBlocks = canvas.positionedCommentBlocks, viewState = new PViewState() })
        : null;

    /// <summary>What in its records would keep the project from opening again, if anything.</summary>
    public string? FindFault()
    {
        try
        {
            new ProgramValidator().ValidateProject(Project);
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }

    /// <summary>The last step of <see cref="EndLifespan"/>, after the save.</summary>
    public void CloseProject()
    {
        try
        {
            SensorController.Instance.ClearActiveSensors();
            ResourceScope.Dispose();
            LeaveCanvasFor(null);
            Validate("close time");
            EnumLibrary.Instance.TearDown();
            ClearProjectRelatedBlocks();
            BlockDefinitionManager.Instance.ClearLibraryBlocks();
        }
        finally
        {
            ClosedFlag.SetFlag();
        }
    }

    private void SwitchTo(CanvasLifespan canvas)
    {
        if (IsEnding)
            return;

        SetAvailableCompositeBlocks(Project.compositeBlockDefinitions);
        LeaveCanvasFor(canvas);
        if (!IsEnding)
            Validate("canvas change time");
    }

    /// <summary>A canvas that ends may yet add its composite block to the project, or delete it.</summary>
    private void LeaveCanvasFor(CanvasLifespan? next)
    {
        var wasWhole = CurrentCanvasModus is { ProjectLoadFailed: false };
        CanvasModus.Value.Set(next);
        if (wasWhole && HasUnsavedWork && next is not { ProjectLoadFailed: true })
            Write(isChanged: true);
    }

    private void Validate(string moment)
    {
        if (FindFault() is { } fault)
            Logger.Error($"Project is bad at {moment}: {fault}");
        else
            Logger.Debug("Project validates well.");
    }
}
