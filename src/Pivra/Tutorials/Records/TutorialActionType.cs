/*
 * Numbers the kinds of tutorial action. Give a new kind an unused number, since renumbering would
 * change what existing records mean.
 */
namespace Halix;

/// <summary>The numbers are those of the activities' records.</summary>
public enum TutorialActionType
{
    EmptyPalette = 0,
    AddToPalette = 1,
    /// <summary>
    /// The default of TutorialAction, although it isn't 0: a record without a type becomes this.
    /// </summary>
    DragBlockToCanvas = 2,
    DragAndConnect = 3,
    ZoomToFit = 4,
    WaitForExecution = 5,
    ToggleTrigger = 6,
    ToggleStart = 7,
    /// <summary>
    /// Preset by TutorialUIAction.
    /// </summary>
    WaitForUIInput = 8,
    ShowUI = 9,
    DragAndInsert = 10,
    ToggleRegularUIBehaviour = 11,
    WaitForTime = 12,
    WaitForBlockExecuted = 13,
    AdornerEdit = 14,
    ModelBlockCreation = 15,
    ModelBlockDragToCanvas = 16,
    ModelBlockDragAndConnect = 17,
    EnterModelBlock = 18,
    AudioBlockCreation = 19,
    AudioDragAndConnect = 20,
    ZoomToBlock = 21,
    HideUI = 22,
}
