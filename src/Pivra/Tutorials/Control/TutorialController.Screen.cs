using System.Collections;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>What a tutorial takes from the child for its time: the palette, the blocks, the canvas and the panels.</summary>
public sealed partial class TutorialController
{
    private const string ActivityPalette = "palette.json";

    public void EmptyPalette()
    {
        Tracked.ClearPaletteBlocks();
        if (AreTutorialsConfigured)
            ZIBHub.PaletteLoadingController.LoadEmptyPalette();
    }

    public void AddToPalette(string blockType)
    {
        var name = GetUsableBlockTypeName(blockType, out var atomic);
        if (TutorialUtility.FindBlockRectTransformInPalette(name) is null)
            ZIBHub.Instance.AddBlockToPalette(name, tabName: null, atomic);
        Tracked.AddToPaletteBlocks(name);
    }

    /// <inheritdoc cref="GetUsableBlockTypeName(string, out bool)"/>
    public string GetUsableBlockTypeName(string blockType) => GetUsableBlockTypeName(blockType, out _);

    /// <summary>The palette's name for it. Records name a library block by its path, which holds the model's name or "Generic".</summary>
    public string GetUsableBlockTypeName(string blockType, out bool atomic)
    {
        var looksComposite = blockType.Contains(_data!.Model.ToString(), StringComparison.Ordinal) || blockType.Contains(nameof(ModelType.Generic), StringComparison.Ordinal);
        atomic = !looksComposite || BlockDefinitionManager.Instance.GetBuiltinBlockDefinition(blockType) is not null;
        return atomic || blockType.StartsWith('/') ? blockType : "/" + blockType;
    }

    /// <summary>
    /// Ends when the block can be seen in the palette, if there is such a block. Where it is missing, in another tab or
    /// scrolled away, the palette is given this block alone.
    /// </summary>
    internal IEnumerator OfferInPalette(string name)
    {
        if (!IsOffered(name))
        {
            EmptyPalette();
            AddToPalette(name);
        }

        yield return Pause.EndOfFrame;
    }

    /// <summary>For those who open an activity without its flow: the tutorial for which the canvas has just been locked never comes.</summary>
    internal static void LeaveCanvasFree()
    {
        SetBlocksFree(true);
        ResetCanvasInteractionSettings();
    }

    internal bool IsOffered(string name) => TutorialUtility.FindBlockRectTransformInPalette(name) is { } entry
        && TutorialHandUtility.GetScreenRect(entry).Center.X is > 0 and var x && x < World.Screen.Width;

    private static void SetBlocksFree(bool areFree)
    {
        TutorialUtility.SetDragAndDropEnabledOnAllBlocksOnCanvas(areFree);
        TutorialUtility.SetSnapAbilityOnAllBlocks(areFree);
    }

    private static void SetBlockInteractionState(bool enable)
    {
        var canvas = ZIBHub.CanvasInteractionController;
        canvas.SetDisallowMiddleSnap(!enable);
        canvas.SetDisallowSnapAround(!enable);
        canvas.SetDisallowFrontSnap(!enable);
        canvas.SetBlockExecutionSingleTapAllowed(enable);
    }

    private static void ResetCanvasInteractionSettings()
    {
        ZIBHub.CanvasInteractionController.LockCanvas(lockZoom: false, lockPan: false);
        SetBlockInteractionState(true);
    }

    private static void PushLockedHintsUp()
    {
        if (HintsPanel is { CanvasGroup.IsInteractable: false } hints)
            hints.PushUp();
    }

    private static void TakeScreen()
    {
        Panel?.SetPaletteBlockEnabled(false);
        SetBlocksFree(false);
        SetBlockInteractionState(false);
        ZIBHub.CanvasInteractionController.LockCanvas(lockZoom: true, lockPan: true);

        // Undoing and copying make blocks that the tutorial knows nothing of.
        ZIBHub.CanvasLayoutController.ShowToolsOf(null);
        HintsPanel?.SetInputEnabled(false);
        InstructionsPanel?.SetInputEnabled(true);
        ConnectionPanel?.SetAdvConnectionDialogEnabled(false);
    }

    private void GiveScreenBack()
    {
        StopRoutine(advanceRoutine);
        (_currentStep, _inProgress, _isRunning) = (null, false, false);

        SetBlocksFree(true);
        Panel?.Abort();
        Panel?.Hide(immediate: true);
        ResetCanvasInteractionSettings();
        ZIBHub.CanvasLayoutController.ShowToolsOf(_data);
        ConnectionPanel?.SetAdvConnectionDialogEnabled(true);
        HintsPanel?.SetInputEnabled(true);
        InstructionsPanel?.SetInputEnabled(true);
        InstructionsPanel?.DragPanel.onStateChanged -= OnDragStateChanged;
        ZIBHub.PaletteLoadingController.LoadPalette(ActivityPalette);
    }
}
