/*
 * Goes through a tutorial's actions in order and reports those that can't work. For each action,
 * FaultOf looks at the action itself and at the ones before it, with Exists to look up block types
 * and Places to tell whether an earlier action has put a needed block into its strip. Nothing is
 * played, so a block counts as placed once an earlier action would place it.
 */
using Halix;
using Programming;
using static Halix.TutorialActionType;

namespace Tool.Catalogue;

/// <summary>Finds the actions of a tutorial that the app would skip, as far as that can be told without playing it.</summary>
internal static class TutorialReview
{
    public static IEnumerable<string> FaultsOf(ActivityData activity)
    {
        var actions = activity.Tutorial?.Actions ?? [];
        foreach (var (index, action) in actions.Index())
        {
            // Each action gets one fault at most, and its number counts from 0. A null entry is
            // passed on too, since it is reported as a record that doesn't fit.
            if (FaultOf(action, actions[..index], activity) is { } fault)
                yield return $"Action {index} ({action?.Type}) of its tutorial {fault}";
        }
    }

    private static string? FaultOf(TutorialAction? action, TutorialAction[] earlier, ActivityData activity)
    {
        var block = (action as TutorialSingleBlockAction)?.Block;
        // Actions that work on a block already on the canvas need that very block. Others need the
        // block they attach to, if they have one, and null means that nothing has to be there.
        var needed = action is { Type: ToggleStart or ToggleTrigger or AdornerEdit or ZoomToBlock or WaitForBlockExecuted } ? block : (action as TutorialMultiBlockAction)?.TargetBlock;
        // The first arm that fits decides. The test for null and misfitting records has to stay
        // ahead of those that read the block, since they rely on it being there. The back-button
        // arm looks only at the last earlier action, so it reports just the action straight after.
        return action switch
        {
            _ when earlier is [.., TutorialUIAction { Type: WaitForUIInput, UIToNotify: TutorialUIElement.BackButton }] => "is never reached: the child has left.",
            { Type: EmptyPalette } => null,
            _ when action is null || (TutorialSteps.For(action) is null && !(action.Type == AddToPalette && block?.BlockType is not null)) => "has a record that doesn't fit its type.",
            { Type: AddToPalette or DragBlockToCanvas or DragAndConnect or DragAndInsert or EnterModelBlock } when !Exists(block!.BlockType!) =>
                $"names the block \"{block.BlockType}\", which is missing.",
            { Type: ToggleStart } when block!.StripId == TutorialBlock.NoStrip => null,
            _ when needed is not null && !earlier.Any(other => Places(other, needed)) => $"needs \"{needed.BlockType}\" in strip {needed.StripId}, where no earlier action has put it.",
            TutorialUIAction { UIToNotify: TutorialUIElement.Hints or TutorialUIElement.HintsCloseButton or TutorialUIElement.HintVideoInput } when activity.Hints is not { Length: > 0 } =>
                "needs hints, and the activity has none.",
            _ => null,
        };
    }

    /// <summary>
    /// Library types are looked up with exactly one leading slash, so "My/Block" and "/My/Block"
    /// both become "/My/Block".
    /// </summary>
    private static bool Exists(string type) =>
        BlockDefinitionManager.Instance.GetBuiltinBlockDefinition(type) is not null || BlockDefinitionManager.Instance.GetLibraryBlockDefinition("/" + type.TrimStart('/')) is not null;

    /// <summary>A block that is snapped behind another joins that one's strip.</summary>
    private static bool Places(TutorialAction? action, TutorialBlock needed) =>
        action is TutorialSingleBlockAction { Type: DragBlockToCanvas or DragAndConnect or DragAndInsert, Block: { BlockType: { } type } block }
        && type.Contains(needed.BlockType!.TrimStart('/'), StringComparison.Ordinal)
        && needed.StripId == (action is TutorialMultiBlockAction { Type: DragAndConnect } snap ? snap.TargetBlock : block).StripId;
}
