/*
 * Turns a text into the record of a composite block that is named after its file. Record takes the
 * maker of the canvas as a function, because ModelCourse needs the record twice: roughly heaped
 * while nothing can be measured, and properly laid out in a running app.
 */
using Newtonsoft.Json.Linq;
using Programming;

namespace Tool.Course;

/// <summary>A ready-made block of a model, which a curious child may open.</summary>
internal sealed class LibraryBlockText(string file)
{
    /// <summary>A palette sorts all its blocks by one number, and what begins a strip should lead.</summary>
    private const int BehindBuiltInBlocks = 1000;

    private readonly Card card = new(file, "icon", "colour", "order", "trigger", "input", "program");

    /// <summary>
    /// ModelCourse also builds the block's path and type from it, so renaming the file breaks
    /// programs that use the old name.
    /// </summary>
    public string Name => Path.GetFileNameWithoutExtension(file);

    public List<Card.Line> Program => card["program"].Below;

    /// <summary>
    /// Only the presence of the line counts. Without an "order" line, a trigger gets the order 1 +
    /// 1 = 2 and an instruction 1000 + 1 = 1001.
    /// </summary>
    private bool IsTrigger => card.Find("trigger") is not null;

    /// <param name="set">Makes the canvas of its program.</param>
    public JObject Record(Func<List<Card.Line>, JObject> set) => new()
    {
        ["blockType"] = (int)(IsTrigger ? BlockType.Trigger : BlockType.Instruction),
        ["displayName"] = Name,
        ["iconFilePath"] = card["icon"].Text,
        ["colorName"] = card["colour"].Text,
        ["order"] = (IsTrigger ? 1 : BehindBuiltInBlocks) + (card.Find("order")?.Number ?? 1),
        ["editable"] = true,
        ["category"] = nameof(Category.Composite),
        ["parameters"] = new JArray(card.All("input").Select(input => Parameter(input.Head))),
        ["numberOfInnerSequences"] = 0,
        ["canvas"] = set(Program),
    };

    private static JObject Parameter(Card.Line line)
    {
        // At most one word may follow the default, and it must split into two at "..": "0..100"
        // passes, "100" doesn't.
        if (line.Words is not [_, var name, var flavour, var usual, .. { Length: < 2 } range] || range.Any(both => both.Split("..").Length != 2))
            throw line.Fault("Write: input NAME FLAVOUR DEFAULT [LEAST..MOST]");

        var parameter = new JObject { ["type"] = "Num", ["name"] = name, ["valueFlavour"] = line.Named<ValueFlavourType>(flavour).ToString(), ["defaultValue"] = line.Number(usual) };
        if (range is [var both] && both.Split("..") is [var least, var most])
            (parameter["minValue"], parameter["maxValue"]) = (line.Number(least), line.Number(most));
        return parameter;
    }
}
