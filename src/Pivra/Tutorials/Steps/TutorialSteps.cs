/*
 * Pairs the type of an action with the shape of its record and hands back a fresh step that has
 * not been set up. The record patterns and the two Names tests run first because steps cast
 * without checking: WaitForTimeStep casts its action to TutorialValueAction, and
 * TutorialSingleBlockStep casts to TutorialSingleBlockAction. A pair that fits no arm falls
 * through to null, so a caller must be ready for that. A new step needs its arm here, with a
 * pattern at least as strict as its casts.
 */
using static Halix.TutorialActionType;
using static Halix.TutorialUIElement;

namespace Halix;

/// <summary>Which step plays which action.</summary>
public static class TutorialSteps
{
    /// <summary>A new one; none for the actions that need no step, and for a record that doesn't fit its type.</summary>
    public static TutorialStep? For(TutorialAction action) => (action.Type, action) switch
    {
        (DragBlockToCanvas, _) when NamesBlock(action) => new DragToCanvasStep(),
        (DragAndConnect, _) when NamesBlock(action) && NamesTarget(action) => new DragAndConnectStep(),
        (DragAndInsert, _) when NamesBlock(action) && NamesTarget(action) => new DragAndInsertStep(),
        (AdornerEdit, TutorialAdornerAction) when NamesBlock(action) => new AdornerEditStep(),

        (ModelBlockCreation, TutorialModelBlockCreationAction) => new ModelBlockCreationStep(),
        (ModelBlockDragToCanvas, TutorialSingleBlockAction) => new ModelBlockDragToCanvasStep(),
        (ModelBlockDragAndConnect, _) when NamesTarget(action) => new ModelBlockDragAndConnectStep(),
        (EnterModelBlock, _) when NamesBlock(action) => new EnterExistingModelBlockStep(),
        (AudioBlockCreation, _) => new AudioCreationStep(),
        (AudioDragAndConnect, _) when NamesTarget(action) => new AudioBlockDragAndConnectStep(),

        (ToggleStart, _) when NamesBlock(action) => new ToggleStartStep(),
        (ToggleTrigger, _) when NamesBlock(action) => new ToggleTriggerStep(),
        (ZoomToBlock, _) when NamesBlock(action) => new ZoomToBlockStep(),
        (ZoomToFit, _) => new ZoomToFitStep(),
        (ShowUI, TutorialUIAction { UIToNotify: Hints }) => new ShowHintsUI(),
        (HideUI, TutorialUIAction { UIToNotify: Hints }) => new HideHintsUI(),
        (ToggleRegularUIBehaviour, TutorialUIAction { UIToNotify: GlobalPlay }) => new ToggleGlobalPlayBehaviour(),

        (WaitForExecution, _) => new WaitForExecutionStep(),
        (WaitForBlockExecuted, _) when NamesBlock(action) => new WaitForBlockExecutedStep(),
        (WaitForTime, TutorialValueAction) => new WaitForTimeStep(),
        (WaitForUIInput, TutorialUIAction wait) => WaitFor(wait.UIToNotify),
        _ => null,
    };

    /// <summary>
    /// An element without an arm gives null, just as an unmatched action does in For, so no step is
    /// made to wait for it.
    /// </summary>
    private static TutorialStep? WaitFor(TutorialUIElement element) => element switch
    {
        BackButton => new WaitForBackButtonInput(),
        Hints => new WaitForHintsInput(),
        GlobalStop => new WaitForGlobalStopInput(),
        GlobalPlay => new WaitForGlobalPlayInput(),
        ModelBlockExit => new WaitForModelBlockBackButtonInput(),
        HintVideoInput => new WaitForHintVideoInput(),
        HintsCloseButton => new WaitForHintCloseInput(),
        _ => null,
    };

    /// <summary>
    /// The nested pattern also fails on a null Block or a null BlockType. A WaitForBlockExecuted
    /// action whose block type is "" thus gets no step.
    /// </summary>
    private static bool NamesBlock(TutorialAction action) => action is TutorialSingleBlockAction { Block.BlockType.Length: > 0 };

    /// <summary>
    /// Looks at the target alone; arms that need the dragged block named as well have to ask
    /// NamesBlock too.
    /// </summary>
    private static bool NamesTarget(TutorialAction action) => action is TutorialMultiBlockAction { TargetBlock.BlockType.Length: > 0 };
}
