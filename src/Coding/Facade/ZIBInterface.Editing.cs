/*
 * Forwards the host's wishes to the managers of the canvas, the palette, the snapping and the
 * user's interactions. Most methods are a single call. Those that would disturb the user first ask
 * whether the current interaction may be interrupted, and otherwise do nothing. The one piece of
 * state kept here is the set of block names excluded from snapping, which the snap system queries
 * through IsBlockExcludedFromSnapping once Listen has connected it.
 */
using Modules.SnapSystem;
using Programming.Persistence;

namespace Programming;

/// <summary>What the host does to the canvas and the palette, and what it lets the user do there.</summary>
public sealed partial class ZIBInterface
{
    /// <summary>
    /// Holds the exceptions only: a name that is absent may snap.
    /// </summary>
    private readonly HashSet<string> nonSnappableBlocks = [];

    public bool AllowDeletionOfCompositeBlockDefinitions
    {
        get => PaletteManager.Instance.AllowDeletionOfCompositeBlockDefinitions;
        set => PaletteManager.Instance.AllowDeletionOfCompositeBlockDefinitions = value;
    }

    public void Undo()
    {
        CheckInitialized();
        // An interaction that can't be interrupted makes the call do nothing, without a word to
        // the host.
        if (TryClearTheWay())
            UndoRedoListener.Instance.Undo();
    }

    public void Redo()
    {
        CheckInitialized();
        if (TryClearTheWay())
            UndoRedoListener.Instance.Redo();
    }

    public void EnterDuplicationMode(Action? callbackOnDuplicationModeEntered, Action? callbackOnDuplicationModeExited)
    {
        CheckInitialized();
        // If the mode can't be entered, neither callback is handed on, so the host hears nothing.
        if (InteractionLifespan.CurrentInteractionIsInterruptable)
            InteractionLifespan.SetInteraction(new DuplicationInteraction(callbackOnDuplicationModeEntered, callbackOnDuplicationModeExited));
    }

    public void ExitDuplicationMode()
    {
        CheckInitialized();
        InteractionLifespan.End<DuplicationInteraction>();
    }

    public void CloseActiveAdorner() => InteractionLifespan.End<InputAdornerInteractionLifespan>();

    /// <inheritdoc cref="IAdornerHandler.AdornerLockRequest"/>
    public bool SmallLibLockRequest(IAdornerInfo adornerInfo, IReadOnlyDictionary<int, Action?> itemsAllowedToBeClicked) =>
        AdornerHandler.AdornerLockRequest(adornerInfo, itemsAllowedToBeClicked);

    public void CloseAudioRecordingDialog() => AudioRecorder.Instance?.CloseAudioRecorder(false, false);

    /// <summary>
    /// The value is the opposite of membership: true takes the name out of the set and false puts
    /// it in. Repeating a call changes nothing, and the discard only lets the two calls stand in
    /// one expression.
    /// </summary>
    public void SetBlockSnappability(string name, bool value) => _ = value ? nonSnappableBlocks.Remove(name) : nonSnappableBlocks.Add(name);

    public void ResetBlockSnappability() => nonSnappableBlocks.Clear();

    /// <summary>
    /// Goes by the block's name, so all blocks that share it are excluded together.
    /// </summary>
    public bool IsBlockExcludedFromSnapping(ISnapBlock block) => nonSnappableBlocks.Contains(block.Name());

    public void SetDisallowMiddleSnap(bool value) => SnapSystemConfiguration.DisallowMiddleSnap = value;

    public void SetDisallowAroundSnap(bool value) => SnapSystemConfiguration.DisallowAroundSnap = value;

    public void SetDisallowFrontSnap(bool value) => SnapSystemConfiguration.DisallowFrontSnap = value;

    public void SetDisallowDeletion(bool value) => SnapSystemConfiguration.DisallowDeletion = value;

    /// <summary>
    /// Null for a type the catalogue doesn't know, and for a known one that isn't an instruction
    /// block.
    /// </summary>
    public Rect? MeasureBlock(string blockTypeName) =>
        BlockDefinitionManager.Instance.GetBlockDefinition(blockTypeName) is IInstructionBlockDefinition definition ? BlockViewFactory.Instance.Measure(definition) : null;

    /// <summary>
    /// Reaches only the first block found with this name; with none, nothing happens.
    /// </summary>
    public void SetDragAndDropEnabled(string snapBlockName, bool enable) =>
        SnapSystemFacade.RealSnapBlockWorld.GetBlocksSatisfying(block => block.Name() == snapBlockName).FirstOrDefault()?.DragEnabled = enable;

    /// <summary>
    /// The world of the canvas shown now, so a caller that keeps it should ask again after
    /// OnCanvasChanged.
    /// </summary>
    public ISnapBlockWorld GetSnapBlockWorld() => CanvasHandler.Instance.CurrentProgrammingCanvasView.SnapBlockWorld;

    public void SetBlockStartExecutionOnSingleTapAllowed(bool enable) => ExecutionEngine.AllowExecuteOnSingleTap = enable;

    public void ToggleModelBlockTypeConfigurator(bool isActive) => ViewCustomization.SetCompositeBlockTypeEditingActive(isActive);

    public void UpdateLibraryBlocks()
    {
        // The new resource scope is set before the list is loaded, and the catalogue gets the
        // finished list last.
        BlockLibrary.SetNewLibraryResourceScope();
        BlockDefinitionManager.Instance.SetLibraryBlockSet(BlockLibrary.LoadBlockList());
    }

    public void AddBlockToTab(string tabName, string blockTypeName, bool atomicLevel) =>
        PaletteManager.Instance.AddBlockToTabDefinition(tabName, blockTypeName, atomicLevel);

    public void AddBlockToActiveTab(string blockTypeName, bool atomicLevel) => PaletteManager.Instance.AddBlockToActiveTabDefinition(blockTypeName, atomicLevel);

    public void RemoveBlockFromTab(string tabName, string blockTypeName, bool atomicLevel) =>
        PaletteManager.Instance.RemoveBlockFromTabDefinition(tabName, blockTypeName, atomicLevel);

    public void RemoveBlockFromActiveTab(string blockTypeName, bool atomicLevel) => PaletteManager.Instance.RemoveBlockFromActiveTabDefinition(blockTypeName, atomicLevel);

    public void AdjustBlockCount(string typeName, int delta) => PaletteManager.Instance.AdjustBlockCount(typeName, delta);

    public void CreateHelpBlockPaletteView(string blockTypeName, Action<EngineObject> callback)
    {
        // For an unknown type the callback is not called, so a caller must not wait for it.
        if (BlockDefinitionManager.Instance.GetBlockDefinition(blockTypeName) is { } definition)
            PaletteManager.Instance.CreateHelpBlockPaletteView(definition, callback);
    }

    public void LoadNewPaletteFromJson(string paletteJsonFileName)
    {
        // Even a full path needs an open project.
        if (CanvasHandler.Instance.CurrentProject is not { } project)
        {
            Logger.Warn($"The palette '{paletteJsonFileName}' isn't loaded: no project is open.");
            return;
        }

        // Project folders refuse full paths, which only the host may name.
        var (folder, name) = Path.IsPathRooted(paletteJsonFileName)
            ? (new ProjectFolder(Path.GetDirectoryName(paletteJsonFileName)!, SaveStrategy.NeverSave), Path.GetFileName(paletteJsonFileName))
            : (project.SaveLocation, paletteJsonFileName);
        // Whatever goes wrong while reading the file or filling the palette reaches the host as a
        // message and not as an exception. For "/sets/a.json" the folder is "/sets" and the name
        // "a.json"; a plain "a.json" is looked for in the project's own folder.
        try
        {
            PaletteManager.Instance.LoadNewPaletteContent(PersistenceManager.Instance.LoadPaletteFromFileName(folder, name));
        }
        catch (Exception error)
        {
            SendMessageToClient(MessageType.GenericError, $"The palette '{paletteJsonFileName}' can't be loaded: {error.Message}");
        }
    }

    /// <returns>False when the user is in the middle of something.</returns>
    private static bool TryClearTheWay()
    {
        // Asked first, so that a refusal leaves both the preview and the interaction untouched.
        if (!InteractionLifespan.CurrentInteractionIsInterruptable)
            return false;

        CompositeBlockDropZone.Instance?.ClosePreview(animate: true, forceClose: false);
        // Ends the interruptible interaction, so that undo or redo doesn't run underneath it.
        InteractionLifespan.SetInteraction(null);
        return true;
    }
}
