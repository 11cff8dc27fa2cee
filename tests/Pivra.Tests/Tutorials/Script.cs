/*
 * Builds the action records of a tutorial in one line each, so that a test can list its steps like
 * a script. The arguments of Do pick the record class: a type alone gives the plain record, one
 * block name the single-block one, two names the multi-block one and a UI element the UI one.
 */
using Halix;
using static Halix.TutorialActionType;

namespace Pivra.Tests.Tutorials;

/// <summary>Short words for the records of actions.</summary>
internal static class Script
{
    public static TutorialAction Do(TutorialActionType type) => new() { Type = type };

    public static TutorialAction Do(TutorialActionType type, string block, int strip = 0) => new TutorialSingleBlockAction { Type = type, Block = new(block, strip) };

    /// <summary>
    /// One strip number serves both the block and its target.
    /// </summary>
    public static TutorialAction Do(TutorialActionType type, string block, string target, int strip = 0) =>
        new TutorialMultiBlockAction { Type = type, Block = new(block, strip), TargetBlock = new(target, strip) };

    public static TutorialAction Do(TutorialActionType type, TutorialUIElement element) => new TutorialUIAction { Type = type, UIToNotify = element };

    public static TutorialAction Await(TutorialUIElement element) => Do(WaitForUIInput, element);

    public static TutorialAction Wait(float seconds) => new TutorialValueAction { Type = WaitForTime, Value = seconds };

    public static TutorialAction Edit(string block, int item) => new TutorialAdornerAction { Type = AdornerEdit, Block = new(block, 0), IndexValue = item };

    public static TutorialAction MakeBlock(bool enter, params int[] strips) =>
        new TutorialModelBlockCreationAction { Type = ModelBlockCreation, StripsToAdd = strips, EnterOnFinish = enter };
}
