/*
 * Gathers what the managers report into the events of the facade. Listen connects the private
 * Raise methods and some lambdas to the managers, and StopListening takes back those that have to
 * be removed by hand. The public Signal methods and their like are the other way in: code of the
 * component calls them directly. An event without a subscriber is simply skipped.
 */
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>What the host hears, and where it comes from.</summary>
public sealed partial class ZIBInterface
{
    /// <summary>
    /// Calibrations are told here too, so a host that cares only for programs has to check the
    /// type.
    /// </summary>
    public event Action<ExecutionType, bool>? OnExecutionStatusChanged;

    public event Action? OnProgramExecutionEndedFromWithin;

    public event Action<IProjectInfo>? OnThumbnailUpdated;

    public event Action<Vector3, float>? OnCameraChanged;

    public event Action<string?>? OnCanvasChanged;

    /// <summary>
    /// The undo count comes first, then the redo count: (3, 1) means three steps back and one
    /// forward.
    /// </summary>
    public event Action<int, int>? OnUndoRedoCountChanged;

    public event Action? OnAllPlayCanvasWidgetsLoaded;

    public event Action<string>? OnHelpAssistanceRequest;

    /// <summary>
    /// Carries the type name of the deleted definition.
    /// </summary>
    public event Action<string>? OnCompositeBlockDefinitionDeleted;

    public event Action<string[]>? onBlocksDuplicated;

    public event InstructionSnappingCallback? OnSnappedToTheRightOfAnInstructionBlock;

    public event ReporterSnappingCallback? OnReporterSnapping;

    public event Action<string>? OnBlockDraggedOntoCanvas;

    public event Action<string>? OnBlockDeleted;

    public event Action? OnBlocksChanged;

    /// <summary>
    /// The string is the block's type name, which blocks of one type share; the object tells them
    /// apart and may be null.
    /// </summary>
    public event Action<string, EngineObject?>? OnBlockMovedOrResized;

    public event Action<Vector2>? OnModelBlockDropZoneOpened;

    public event Action? OnModelBlockDropZoneClosed;

    public event Action<IReadOnlyList<string>>? OnBlocksDroppedInModelBlockDropZone;

    public event Action? OnAudioRecordingDialogClosed;

    public event Action<IReadOnlyDictionary<string, Rect>>? OnAudioRecordingDialogOpened;

    public event Action? OnAudioRecordingDialogStartsRecording;

    /// <summary>
    /// True when the user stopped the recording.
    /// </summary>
    public event Action<bool>? OnAudioRecordingDialogStopsRecording;

    public event Action<IAdornerInfo>? OnSmallLibOpened;

    public event Action<IAdornerInfo>? OnSmallLibClosed;

    /// <summary>Whether anybody answers when help is asked for.</summary>
    public bool HasHelpAssistent => OnHelpAssistanceRequest is not null;

    /// <summary>
    /// With no subscriber the request is lost, which a caller can find out beforehand from
    /// HasHelpAssistent.
    /// </summary>
    public void HelpAssistanceRequest(string helpId) => OnHelpAssistanceRequest?.Invoke(helpId);

    /// <inheritdoc cref="InstructionSnappingCallback"/>
    public void SignalSnappedToTheRightOfAnInstructionBlock(string leftOperation, string? rightOperation, bool connected, int innerIndex) =>
        OnSnappedToTheRightOfAnInstructionBlock?.Invoke(leftOperation, rightOperation, connected, innerIndex);

    /// <inheritdoc cref="ReporterSnappingCallback"/>
    public void SignalSnappedToAParameter(string parameterOwner, string? reporter, bool connected, int parameterIndex) =>
        OnReporterSnapping?.Invoke(parameterOwner, reporter, connected, parameterIndex);

    /// <summary>
    /// Takes the type name from the block's definition, unlike RaiseBlockDeleted, which passes the
    /// block's own name.
    /// </summary>
    public void SignalSnapBlockMovedOrResized(IBlock block) => OnBlockMovedOrResized?.Invoke(block.Definition.TypeName, block.ViewEngineObject);

    /// <summary>
    /// A null id is passed on as it is, so subscribers have to be ready for it.
    /// </summary>
    public void CanvasChangedState(string? compositeBlockId) => OnCanvasChanged?.Invoke(compositeBlockId);

    /// <param name="screenSpaceCenter">In shares of the screen's width and height.</param>
    public void SignalModelBlockDropZoneOpened(Vector2 screenSpaceCenter) => OnModelBlockDropZoneOpened?.Invoke(screenSpaceCenter);

    public void SignalModelBlockDropZoneClosed() => OnModelBlockDropZoneClosed?.Invoke();

    public void SignalBlocksDroppedInModelBlockDropZone(IReadOnlyList<string> blockIDs) => OnBlocksDroppedInModelBlockDropZone?.Invoke(blockIDs);

    /// <summary>
    /// Needs the managers' instances, so it can run only once they exist. Each call adds the
    /// handlers again, so a second call without StopListening would make the host hear things
    /// twice.
    /// </summary>
    private void Listen()
    {
        ExecutionEngine.Instance.RegisterExecutionStatusChangedAction(RaiseExecutionStatusChanged);
        ExecutionEngine.Instance.OnProgramExecutionEndedFromWithin += RaiseEndedFromWithin;
        ThumbnailManager.Instance.OnThumbnailUpdated += RaiseThumbnailUpdated;
        SnapSystemFacade.Instance.IsBlockExcludedFromSnappingCallback += IsBlockExcludedFromSnapping;
        // Assigned and not added, since a request to run needs a single answer. MayRun thereby
        // replaces any handle set before.
        ExecutionManager.Instance.ExecutionRequestOverwriteHandle = MayRun;
        PaletteManager.Instance.OnBlockDraggedOntoCanvas += RaiseBlockDraggedOntoCanvas;
        SnapSystemFacade.Instance.BlockRemovedCallback += RaiseBlockDeleted;
        // The lambda reads the facade's event when it is raised. Adding the event's delegate
        // itself would pass on only the subscribers present at this moment, and leave out a host
        // that subscribes later.
        CanvasHandler.Instance.OnCompositeBlockDefinitionDeleted += typeName => OnCompositeBlockDefinitionDeleted?.Invoke(typeName);
        CanvasHandler.Instance.BlocksChanged += () => OnBlocksChanged?.Invoke();
        CanvasHandler.Instance.OnAllPlayCanvasWidgetsLoaded += () => OnAllPlayCanvasWidgetsLoaded?.Invoke();
        CameraManager.Instance.OnCameraChanged += RaiseCameraChanged;
        UndoRedoListener.Instance.RegisterOnUndoRedoCountChanged((undoCount, redoCount) => OnUndoRedoCountChanged?.Invoke(undoCount, redoCount));
        // Both arguments are dropped: a service that connects is handled like one that
        // disconnects, and either can interrupt a running program.
        SensorController.Instance.OnServiceConnectionStateChanged += (_, _) => OnHardwareChanged();
        // The four recorder handlers are named methods, so that StopListening can remove them
        // again.
        AudioRecordingDialog.OnAudioDialogOpened += RaiseRecorderOpened;
        AudioRecordingDialog.OnAudioDialogClosed += RaiseRecorderClosed;
        AudioRecordingDialog.OnStartRecording += RaiseRecordingStarted;
        AudioRecordingDialog.OnStopRecording += RaiseRecordingStopped;
        StripDuplicator.BlocksDuplicatedCallback += names => onBlocksDuplicated?.Invoke(names);
    }

    /// <summary>The other connections end with the managers.</summary>
    private void StopListening()
    {
        // Uses the same instances as Listen, so it has to run while the managers still exist.
        ExecutionEngine.Instance.UnregisterExecutionStatusChangedAction(RaiseExecutionStatusChanged);
        ExecutionEngine.Instance.OnProgramExecutionEndedFromWithin -= RaiseEndedFromWithin;
        SnapSystemFacade.Instance.IsBlockExcludedFromSnappingCallback -= IsBlockExcludedFromSnapping;
        PaletteManager.Instance.OnBlockDraggedOntoCanvas -= RaiseBlockDraggedOntoCanvas;
        CameraManager.Instance.OnCameraChanged -= RaiseCameraChanged;
        AudioRecordingDialog.OnAudioDialogOpened -= RaiseRecorderOpened;
        AudioRecordingDialog.OnAudioDialogClosed -= RaiseRecorderClosed;
        AudioRecordingDialog.OnStartRecording -= RaiseRecordingStarted;
        AudioRecordingDialog.OnStopRecording -= RaiseRecordingStopped;
        // Ends the forwarding of block execution as well, including the handler on the
        // instruction's own event. After this the host gets no more values from blocks.
        blockExecution.Dispose();
    }

    /// <summary>
    /// The host gets only the type of the execution, not the execution itself.
    /// </summary>
    private void RaiseExecutionStatusChanged(Execution execution, bool isRunning) => OnExecutionStatusChanged?.Invoke(execution.ExecutionType, isRunning);

    private void RaiseEndedFromWithin() => OnProgramExecutionEndedFromWithin?.Invoke();

    private void RaiseThumbnailUpdated(IProjectInfo project) => OnThumbnailUpdated?.Invoke(project);

    private void RaiseBlockDraggedOntoCanvas(string blockId) => OnBlockDraggedOntoCanvas?.Invoke(blockId);

    private void RaiseBlockDeleted(ISnapBlock block)
    {
        // The snap system also reports snap blocks that are no IBlock; those are not told to the
        // host.
        if (block is IBlock)
            OnBlockDeleted?.Invoke(block.Name());
    }

    private void RaiseCameraChanged(Vector3 position, float zoom) => OnCameraChanged?.Invoke(position, zoom);

    /// <summary>
    /// The rectangles come from the dialog under their string keys and are handed on unchanged.
    /// </summary>
    private void RaiseRecorderOpened(IReadOnlyDictionary<string, Rect> buttons) => OnAudioRecordingDialogOpened?.Invoke(buttons);

    private void RaiseRecorderClosed() => OnAudioRecordingDialogClosed?.Invoke();

    private void RaiseRecordingStarted() => OnAudioRecordingDialogStartsRecording?.Invoke();

    private void RaiseRecordingStopped(bool byUser) => OnAudioRecordingDialogStopsRecording?.Invoke(byUser);
}
