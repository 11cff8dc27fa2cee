/*
 * Translates the lines of a tutorial into the JSON of its actions. ReadAction picks an action by
 * the shape of a line's words, and small helpers build the object: Plain writes just the action's
 * number, while the others go through Kind, which adds a type name and the members. Block reads
 * the notation for a block that most lines share. Words that match no shape end in a fault on
 * their line.
 */
using Halix;
using Newtonsoft.Json.Linq;
using static Halix.TutorialActionType;

namespace Tool.Course;

/// <summary>Reads a tutorial, an action a line. A block is its type, and behind a colon its strip unless that is 0.</summary>
internal static class TutorialText
{
    /// <summary>Its items in their order. The first two are the keys of its header.</summary>
    private const string NumberPad = "..789456123±0";

    /// <summary>
    /// The words that "wait" understands as a part of the interface. Anything else behind it, apart
    /// from the longer forms, has to be a number of seconds.
    /// </summary>
    private static readonly Dictionary<string, TutorialUIElement> Awaited = new()
    {
        ["play"] = TutorialUIElement.GlobalPlay,
        ["stop"] = TutorialUIElement.GlobalStop,
        ["hints"] = TutorialUIElement.Hints,
        ["video"] = TutorialUIElement.HintVideoInput,
        ["closing"] = TutorialUIElement.HintsCloseButton,
        ["exit"] = TutorialUIElement.ModelBlockExit,
    };

    /// <summary>
    /// The palette is emptied before the first written action, and also when the tutorial has no
    /// lines.
    /// </summary>
    public static JObject Read(Card.Entry tutorial) => new() { ["_actions"] = new JArray(tutorial.Below.Select(ReadAction).Prepend(Plain(EmptyPalette))) };

    /// <summary>
    /// The first matching case wins, so special forms stand before general ones. "drag own" would
    /// otherwise be a block of type "own", "start program" a block of type "program", and the words
    /// "and enter" behind "pack" would be read as strip numbers. The names in Awaited are likewise
    /// tried before "wait" takes its word for seconds.
    /// </summary>
    private static JObject ReadAction(Card.Line line) => line.Words switch
    {
        ["empty"] => Plain(EmptyPalette),
        ["offer", var block] => On(AddToPalette, Block(line, block)),
        ["drag", var block] when block.Split(':')[0] == "own" => On(ModelBlockDragToCanvas, new JObject { ["_stripId"] = Block(line, block)["_stripId"] }),
        ["drag", var block] => On(DragBlockToCanvas, Block(line, block)),
        ["snap", "own", "behind", var target] => Kind("MultiBlock", ModelBlockDragAndConnect, ("_targetBlock", Block(line, target))),
        ["snap", "recording", "behind", var target] => Kind("MultiBlock", AudioDragAndConnect, ("_targetBlock", Block(line, target))),
        ["snap", var block, "behind", var target] => Between(DragAndConnect, line, block, target),
        ["snap", var block, "into", var target] => Between(DragAndInsert, line, block, target),
        ["type", [>= '0' and <= '9'] digit, "into", var block] => Edit(Block(line, block), NumberPad.IndexOf(digit[0])),
        ["pick", var item, "in", var block] => Edit(Block(line, block), (int)line.Number(item)),
        ["start", "program"] => On(ToggleStart, new JObject { ["_blockType"] = "Start" }),
        ["start", var block] => On(ToggleStart, Block(line, block)),
        ["arm", var block] => On(ToggleTrigger, Block(line, block)),
        ["zoom"] => Plain(ZoomToFit),
        ["zoom", var block] => On(ZoomToBlock, Block(line, block)),
        ["pack", .. var strips, "and", "enter"] => Pack(line, strips, enters: true),
        ["pack", .. var strips] => Pack(line, strips, enters: false),
        ["enter", var block] => On(EnterModelBlock, Block(line, block)),
        ["record"] => Plain(AudioBlockCreation),
        ["show", "hints"] => Ui(ShowUI, TutorialUIElement.Hints),
        ["hide", "hints"] => Ui(HideUI, TutorialUIElement.Hints),
        ["toggle", "play"] => Ui(ToggleRegularUIBehaviour, TutorialUIElement.GlobalPlay),
        ["wait", "run"] => Plain(WaitForExecution),
        ["wait", "ran", var block] => On(WaitForBlockExecuted, Block(line, block)),
        ["wait", var what] when Awaited.TryGetValue(what, out var element) => Ui(WaitForUIInput, element),
        ["wait", var seconds] => Kind("Value", WaitForTime, ("_value", line.Number(seconds))),
        _ => throw line.Fault("That is no action of a tutorial: docs/tutorials.md lists them."),
    };

    private static JObject Plain(TutorialActionType type) => new() { ["_type"] = (int)type };

    private static JObject On(TutorialActionType type, JObject block) => Kind("SingleBlock", type, ("_block", block));

    private static JObject Ui(TutorialActionType type, TutorialUIElement element) => Kind("UI", type, ("_uiToNotify", (int)element));

    /// <summary>
    /// The item is a position in the adorner's list, not the value shown there. "type 7" finds 7 at
    /// index 2 of NumberPad, behind the two header keys, and "type 0" gives 12; "pick" states the
    /// index itself.
    /// </summary>
    private static JObject Edit(JObject block, int item) => Kind("Adorner", AdornerEdit, ("_block", block), ("_indexValue", item));

    /// <summary>
    /// "pack 1 2 and enter" adds the strips 1 and 2 and sets _enterOnFinish.
    /// </summary>
    private static JObject Pack(Card.Line line, string[] strips, bool enters) =>
        Kind("ModelBlockCreation", ModelBlockCreation, ("_stripsToAdd", new JArray(strips.Select(strip => (int)line.Number(strip)))), ("_enterOnFinish", enters));

    /// <summary>
    /// The target is read first because its strip is the default for the moved block. "snap
    /// PlaySound behind Start:2" puts both on strip 2, whereas "PlaySound:1" keeps strip 1.
    /// </summary>
    private static JObject Between(TutorialActionType type, Card.Line line, string block, string target)
    {
        var aim = Block(line, target);
        return Kind("MultiBlock", type, ("_block", Block(line, block, (int)aim["_stripId"]!)), ("_targetBlock", aim));
    }

    /// <summary>
    /// The kind becomes part of the type name: "UI" gives "Halix.TutorialUIAction, Pivra". "$type"
    /// goes first, since Json.NET by default expects it ahead of the other members.
    /// </summary>
    private static JObject Kind(string kind, TutorialActionType type, params (string Name, JToken Value)[] members) =>
        new([new JProperty("$type", $"Halix.Tutorial{kind}Action, Pivra"), new JProperty("_type", (int)type), .. members.Select(member => new JProperty(member.Name, member.Value))]);

    /// <summary>
    /// "Start:2" is the type Start on strip 2. Without a colon the strip is usualStrip, which is 0
    /// unless Between passes the target's.
    /// </summary>
    private static JObject Block(Card.Line line, string word, int usualStrip = 0) =>
        new() { ["_blockType"] = word.Split(':')[0], ["_stripId"] = word.Split(':') is [_, var strip] ? (int)line.Number(strip) : usualStrip };
}
