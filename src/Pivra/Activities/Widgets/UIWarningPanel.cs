using Programming;

namespace Halix;

/// <summary>Warns against looking into the sensor, for as long as a block that sets its light lies on the canvas.</summary>
public sealed class UIWarningPanel : UIPanel
{
    public const string WarningBlocksFilePath = "Pivra/WarningBlocks";

    private string[] warningBlockTypeNames = [];
    private int warningCounter;
    private IZIBInterface? facade;

    /// <summary>Forwards slides the warning in.</summary>
    [Authored]
    public UITranslateModifier ShowHideModifier { get; set; } = null!;

    public void CheckBlockForEyeWarning(string blockName)
    {
        if (HasWarning(blockName))
            SetCount(warningCounter + 1);
    }

    protected override void DoSetup()
    {
        facade = ZIBHub.ZIBInterface;
        facade?.onBlocksDuplicated += OnBlocksDuplicated;
        facade?.OnUndoRedoCountChanged += OnUndoRedoCountChanged;
        ZIBHub.CanvasInteractionEventHandler.onBlockDraggedOntoCanvas += CheckBlockForEyeWarning;
        ZIBHub.CanvasInteractionEventHandler.onBlockDeleted += OnBlockDeleted;
        ShowHideModifier.Reset(isReverse: false);
        LoadWarningBlocks();
    }

    protected override void OnDestroyed()
    {
        facade?.onBlocksDuplicated -= OnBlocksDuplicated;
        facade?.OnUndoRedoCountChanged -= OnUndoRedoCountChanged;
        ZIBHub.CanvasInteractionEventHandler.onBlockDraggedOntoCanvas -= CheckBlockForEyeWarning;
        ZIBHub.CanvasInteractionEventHandler.onBlockDeleted -= OnBlockDeleted;
    }

    private static string RemoveInstanceIdFromBlockName(string blockName) => blockName.Split('#')[0];

    private void LoadWarningBlocks() =>
        warningBlockTypeNames = World.Resources.Load<TextResource>(WarningBlocksFilePath)?.Text.Split(',', StringSplitOptions.TrimEntries) ?? [];

    private bool HasWarning(string blockName) => warningBlockTypeNames.Contains(RemoveInstanceIdFromBlockName(blockName));

    private void OnBlocksDuplicated(string[] blocks) => Array.ForEach(blocks, CheckBlockForEyeWarning);

    private void OnBlockDeleted(string blockName)
    {
        if (HasWarning(blockName))
            SetCount(Math.Max(warningCounter - 1, 0));
    }

    /// <summary>An undo or a redo doesn't tell which blocks have come and gone.</summary>
    private void OnUndoRedoCountChanged(int undoCount, int redoCount) =>
        SetCount(facade!.GetSnapBlockWorld().GetAllSnapBlocks().Count(block => HasWarning(block.Name())));

    private void SetCount(int count)
    {
        warningCounter = count;
        ShowHideModifier.Go(reverse: count == 0, isImmediate: false);
    }
}
