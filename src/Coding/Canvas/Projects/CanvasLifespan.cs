using System.Numerics;
using Modules.Common.Extensions;
using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

/// <summary>The time in which one canvas is edited: the program's own, or that inside a composite block.</summary>
public sealed class CanvasLifespan : ILifespan, ICanvasContext
{
    private const float SamePlaceSquared = 1e-10f;

    private readonly PPlayCanvas? pPlayCanvas;
    private readonly CompositeSignature? signature;

    /// <summary>The record has a view that the disk has not.</summary>
    private bool isViewUnsaved;

    public CanvasLifespan(PCanvas pCanvas, PPlayCanvas? pPlayCanvas) => (Canvas, this.pPlayCanvas) = (pCanvas, pPlayCanvas);

    /// <summary>In place of a library block that may be changed, a copy of it is edited.</summary>
    public CanvasLifespan(ICompositeBlockDefinition compositeBlockDefinition, bool isInUse)
    {
        BlockDefinition = ModelUtil.IsEditableLibraryBlock(compositeBlockDefinition.SerializableBlockDefinition)
            ? LibraryBlockDefinition.Named(compositeBlockDefinition.TypeName).GetAsLocalProgramBlock()
            : compositeBlockDefinition;
        Canvas = BlockDefinition.SerializableBlockDefinition.canvas;
        EditedBlockIsInUse = isInUse;
        signature = new CompositeSignature(BlockDefinition);
    }

    /// <summary>The record, as of the last <see cref="SaveCanvas"/>.</summary>
    public PCanvas Canvas { get; }

    public ICompositeBlockDefinition? BlockDefinition { get; }

    /// <summary>Whether the project used the block when its canvas was opened.</summary>
    public bool EditedBlockIsInUse { get; }

    /// <summary>The canvas couldn't be built, so nothing of it is ever saved.</summary>
    public bool ProjectLoadFailed { get; private set; }

    public bool IsMainProgram => BlockDefinition is null;

    public bool IsLibraryBlock => EditedBlockID is { } typeName && ModelUtil.TypeNameIsLibraryBlock(typeName);

    public string? EditedBlockID => Record?.typeName;

    /// <summary>Empty on the main program.</summary>
    public string CurrentCompositeIconName
    {
        get => Record?.iconFilePath ?? "";
        set => Record?.iconFilePath = value;
    }

    private static ICanvasHandler Handler => CanvasHandler.Instance;

    private static PaletteManager Palette => PaletteManager.Instance;

    private static CameraManager Camera => CameraManager.Instance;

    private static Vector2 CameraPosition => new(Camera.CameraWorldPosition.X, Camera.CameraWorldPosition.Y);

    private static List<PCompositeBlockDefinition> ProjectBlocks => Handler.CurrentProject?.Project.compositeBlockDefinitions ?? [];

    private PCompositeBlockDefinition? Record => BlockDefinition?.SerializableBlockDefinition;

    /// <inheritdoc cref="CompositeSignature.RecordOf"/>
    public static PFormalParameter PFormalParameterFor(IParameterDefinition? parameterDefinition) => CompositeSignature.RecordOf(parameterDefinition);

    public void BeginLifespan()
    {
        Handler.ChangeState(IsMainProgram ? EditorState.Project : EditorState.CompositeBlock);
        var paletteError = BuildPalette();
        Palette.ClearBlockCounts();
        Listen();
        if ((paletteError ?? Build()) is { } error)
        {
            ProjectLoadFailed = true;
            ZIBInterface.Instance?.CriticalErrorOccurred(MessageType.ProgramError, error);
            Handler.ExitProject(null);
            return;
        }

        ValueFlavourManager.Instance.UpdateFlavours();
        ExecutionHighlightManager.Instance.UpdateExecutionVisuals();
        Camera.CameraWorldPosition = new Vector3(Canvas.viewState.position, 0);
        Camera.ZoomTo(Canvas.viewState.scale);
        Camera.FindLostBlocks();
        ExecutionEngine.Instance.RootScope.SetOpenCompositeBlock(Record);
        Palette.ShowPaletteFor(this, hideWidgets: true);
        UndoRedoListener.Instance.ChangeStacks(EditedBlockID);
        ZIBInterface.Instance?.CanvasChangedState(EditedBlockID);
    }

    public void EndLifespan()
    {
        ZIBInterface.Instance?.ResetBlockSnappability();
        ExecutionEngine.Instance.RootScope.SetOpenCompositeBlock(null);
        StopListening();
        try
        {
            InteractionLifespan.SetInteraction(null);
            ExecutionManager.Instance.FullStop();
            if (!ProjectLoadFailed)
                KeepOrDelete();
        }
        finally
        {
            // Blocks that stayed would become a part of the next canvas.
            SpinnerFactory.Instance.CleanUpSpinners();
            Handler.ClearCanvas();
            Palette.ClearBlockCounts();
        }
    }

    public bool IsEditingCanvas(PCanvas canvas) => canvas == Canvas;

    /// <summary>Writes the blocks and the camera's place into the record.</summary>
    public void SaveCanvas()
    {
        if (ProjectLoadFailed)
            return;

        ProjectSerializer.Instance.Save(Handler.CurrentProgrammingCanvasView, Canvas, out var parameterFlavours, out var outputType, out var outputFlavour);
        signature?.Save(parameterFlavours, outputType, outputFlavour);
        isViewUnsaved = HasCameraChangedSinceLoad();
        Canvas.viewState = Canvas.viewState with { position = CameraPosition, scale = Camera.CurrentZoom };
    }

    /// <summary>The record of the composite block that is edited.</summary>
    public string GetCanvasJson() => PersistenceManager.Instance.SerializeToJson(Record!);

    /// <summary>Whether the camera stands elsewhere than the disk has it.</summary>
    public bool HasCameraChangedSinceLoad() => isViewUnsaved
        || Vector2.DistanceSquared(Canvas.viewState.position, CameraPosition) >= SamePlaceSquared
        || !Canvas.viewState.scale.Approximately(Camera.CurrentZoom);

    /// <summary>The record has been written to disk.</summary>
    public void MarkCameraSaved() => isViewUnsaved = false;

    public bool UsesOperationInstance(string typeName) => Canvas.UsesOperationInstance(typeName, ProjectBlocks);

    public void AcceptBlockVisitor(PBlockVisitor visitor) => AcceptBlockVisitors([visitor]);

    public void AcceptBlockVisitors(IReadOnlyList<PBlockVisitor> visitors) => Canvas.AcceptBlockVisitors(visitors, ProjectBlocks);

    private static void OnSnapBlockMovedOrResized(ISnapBlock block)
    {
        if (block is IBlock programBlock)
            ZIBInterface.Instance?.SignalSnapBlockMovedOrResized(programBlock);
    }

    private static void OnBlockDraggingEnded(IDropZone? dropZone, IReadOnlyList<ISnapBlock> blocks) => ExecutionHighlightManager.Instance.UpdateExecutionVisuals();

    /// <returns>What is wrong with the project's palette, if anything.</returns>
    private static string? BuildPalette()
    {
        try
        {
            PaletteStateController.Instance.LoadPaletteDefinition();
            return null;
        }
        catch (Exception error)
        {
            return "The project's palette can't be built: " + error.Message;
        }
    }

    /// <returns>What went wrong, if anything.</returns>
    private string? Build()
    {
        var error = ProjectDeserializer.InstanceForVisibleCanvas.LoadBlockViews(Canvas, Handler.CurrentProgrammingCanvasView);
        if (error is not null || pPlayCanvas is null)
            return error;

        Handler.CurrentPlayCanvasView.ApplySafeArea();
        return Handler.CurrentPlayCanvasView.Populate(pPlayCanvas);
    }

    /// <summary>A composite block that is left empty goes, unless it is in use.</summary>
    private void KeepOrDelete()
    {
        if (BlockDefinition is { } block && Handler.CurrentProgrammingCanvasView.IsEmpty() && !Handler.IsBlockInUse(block.TypeName))
        {
            // What never held anything is nothing to bring back.
            if (UndoRedoListener.Instance.HasCanvasSteps)
                PaletteUtil.AddBlockDefinitionDeletedToUndo(block);
            Handler.DeleteCompositeBlockDefinition(block.TypeName);
        }
        else if (UndoRedoListener.Instance.HasCanvasChanged)
        {
            SaveCanvas();
            Handler.UpdateCompositeBlockDefinition(Record);
        }
    }

    private void Listen()
    {
        var snapSystem = SnapSystemFacade.Instance;
        snapSystem.BlockAddedCallback += OnSnapBlockAdded;
        snapSystem.BlockRemovedCallback += OnSnapBlockRemoved;
        snapSystem.BlockMovedCallback += OnSnapBlockMovedOrResized;
        snapSystem.BlockResizedCallback += OnSnapBlockMovedOrResized;
        snapSystem.BlockDraggingEndedCallback += OnBlockDraggingEnded;
    }

    private void StopListening()
    {
        var snapSystem = SnapSystemFacade.Instance;
        snapSystem.BlockAddedCallback -= OnSnapBlockAdded;
        snapSystem.BlockRemovedCallback -= OnSnapBlockRemoved;
        snapSystem.BlockMovedCallback -= OnSnapBlockMovedOrResized;
        snapSystem.BlockResizedCallback -= OnSnapBlockMovedOrResized;
        snapSystem.BlockDraggingEndedCallback -= OnBlockDraggingEnded;
    }

    private void OnSnapBlockAdded(ISnapBlock snapBlock)
    {
        if (snapBlock is not IBlock block)
            return;

        var concernsPalette = signature?.Add(block.Definition) == true;
        Palette.OnBlockAddedToCanvas(block);
        ValueFlavourManager.Instance.Updater.MarkEntireBlockAsDirty(block);
        if (concernsPalette)
            Palette.UpdateConditionalBlocks(this);
    }

    private void OnSnapBlockRemoved(ISnapBlock removedBlock)
    {
        if (removedBlock is not IBlock block)
            return;

        var concernsPalette = signature?.Remove(block.Definition) == true;
        Palette.OnBlockRemovedFromCanvas(block);
        if (concernsPalette)
            Palette.UpdateConditionalBlocks(this);
    }
}
