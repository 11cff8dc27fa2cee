/*
 * Turns the text of one activity into the JSON files that make it up: its record, and a bundle
 * with metadata, palette, program and hint programs. Files leads the way: it has Record check the
 * words and build the record, derives the palette from that, and lets CanvasSetter lay out the
 * strips, which takes a running app. Record and Files number the hints alike and name their
 * programs through HintFile, so that a path in the record leads to a file that is written. Words
 * that can't be read end in a FormatException, mostly with the line at fault.
 */
using Halix;
using Modules.Common.Json;
using Newtonsoft.Json.Linq;
using Programming;

namespace Tool.Course;

/// <summary>An activity as its author writes it, and the files that the app reads of it.</summary>
internal sealed class ActivityText(string folder)
{
    public const string FileName = "activity.txt";

    /// <summary>Any date will do that is older than a child's work.</summary>
    private const string Date = "2026-03-02T09:15:00";

    /// <summary>
    /// Card refuses an unindented line that begins with a word missing from this list, so a new
    /// kind of entry has to be added here before it can be read below.
    /// </summary>
    public Card Card { get; } = new(
        Path.Combine(folder, FileName), "id", "name", "story", "after", "build", "needs", "sensor", "tools", "palette", "program", "calibration", "hint", "briefing", "tutorial");

    /// <summary>
    /// Throws if the line is missing or holds no number. The next activity of the theme takes it
    /// over through the parameter "before" of Files.
    /// </summary>
    public int Id => Card["id"].Number;

    /// <summary>The blocks of its palette, and those that lie on its canvas at first.</summary>
    public IEnumerable<string> Offered => Card["palette"].Words.Select(PaletteText.TypeOf).Concat(StripText.TypesIn(Card.Find("program")?.Below ?? []));

    /// <summary>The one that it starts with, and those of its hints.</summary>
    public IEnumerable<List<Card.Line>> Programs => Card.All("program").Concat(Card.All("hint")).Select(entry => entry.Below);

    /// <param name="before">The one before it in its theme.</param>
    /// <returns>By their paths below the activity's folder in the bundles.</returns>
    public Dictionary<string, JToken> Files(ModelType model, ActivityText? before)
    {
        var record = Record(model, before);
        // Read back from the finished record instead of from the card, so that palette.json
        // follows from the same blocks as activity.json.
        var palette = PaletteJsonParser.ConvertActivityDataToPaletteModel(PivraJsonParser.Parser.DeserializeJson<ActivityData>(record.ToString())!);
        var files = new Dictionary<string, JToken>
        {
            ["activity.json"] = record,
            ["program.bundle/metadata.json"] = new JObject { ["creationDate"] = Date, ["modificationDate"] = Date, ["name"] = Card["name"].Text, ["thumbnail"] = "thumbnail.png" },
            ["program.bundle/palette.json"] = JToken.Parse(JsonParser.Parser.SerializeToJson(palette)),
            ["program.bundle/program.json"] = Program(CanvasSetter.ToWorkOn(
                Card.Find("program")?.Below ?? [], leavesRoom: Card.Find("tutorial") is not null, hasBubbleAtLeft: Card.All("briefing").Any(briefing => briefing.Words.Contains("left")))),
        };
        // Numbered before the empty ones are dropped, to match the index that Record passes to
        // Hint: if the first hint has only a video and the second has blocks, hint2.json is
        // written and no hint1.json.
        foreach (var (index, hint) in Card.All("hint").Index().Where(hint => hint.Item.Below.Count > 0))
            files["program.bundle/" + HintFile(index)] = Program(CanvasSetter.ForHint(hint.Below));
        return files;
    }

    private static string HintFile(int index) => $"hint{index + 1}.json";

    /// <summary>
    /// Takes the words of the head line in pairs, so "hint picture arm video 12" sets two
    /// properties, and their order doesn't matter. A word without a partner makes a chunk of one,
    /// which fits no pattern and is refused. The lines below aren't read here, since they are the
    /// hint's program.
    /// </summary>
    private static JObject Hint(Card.Entry hint, int index)
    {
        if (index >= HintsBuilder.MostHints)
            throw hint.Head.Fault($"The panel has tabs for {HintsBuilder.MostHints} hints.");

        var record = new JObject { ["_id"] = index + 1 };
        foreach (var pair in hint.Head.Words[1..].Chunk(2))
        {
            var name = pair switch
            {
                ["picture", _] => "_illustrationIdentifier",
                ["video", _] => "_videoId",
                _ => throw hint.Head.Fault("Write: hint [picture NAME] [video ID]"),
            };
            record[name] = pair[1];
        }

        // The same condition as in Files, which writes the program only for a hint with lines
        // below it.
        if (hint.Below.Count > 0)
            record["_programPath"] = HintFile(index);
        return record;
    }

    /// <summary>
    /// Wraps a canvas for the activity and its hints alike, so a calibration goes into each of
    /// them. Its words are copied as text, without a check.
    /// </summary>
    private JObject Program(JObject canvas)
    {
        var program = new JObject { ["mainCanvas"] = canvas, ["activeStartupCanvases"] = new JArray("Programming", "Palette") };
        if (Card.Find("calibration") is { } calibration)
            program["calibration"] = new JArray(calibration.Words);
        return program;
    }

    private JObject Record(ModelType model, ActivityText? before)
    {
        // Called only for the check, and the result is dropped. Card.Lists merely answers false
        // for a word it doesn't find, so without these two lines a misspelt "sensr" would quietly
        // leave _requireSensor off.
        Card.Find("needs")?.Among("sensor", "motor");
        Card.Find("tools")?.Among("tabs", "undo", "duplicate", "record", "pack", "wave");
        var palette = new PaletteText(Card["palette"]);
        var record = ThemeText.Heading(Card, model, before?.Id, picture: "tile");
        // Adds to the heading that ThemeText makes. For _specialSetup, a card without a "sensor"
        // line gives None, since Find returns null and Among isn't called; the single word "up"
        // gives VoskerSensorUp.
        record.Merge(new JObject
        {
            ["_programAssetBundleTag"] = "./program",
            ["_requireSensor"] = Card.Lists("needs", "sensor"),
            ["_requireMotor"] = Card.Lists("needs", "motor"),
            ["_specialSetup"] = (int)(Card.Find("sensor")?.Among("up", "down") switch
            {
                null => ESetupIllustration.None,
                ["up"] => ESetupIllustration.VoskerSensorUp,
                _ => ESetupIllustration.VoskerSensorDown,
            }),
            ["_showTabs"] = Card.Lists("tools", "tabs"),
            ["_showUndoRedoTool"] = Card.Lists("tools", "undo"),
            ["_showDuplicateTool"] = Card.Lists("tools", "duplicate"),
            ["_showNewSoundBlockButton"] = Card.Lists("tools", "record"),
            ["_showNewCompositeBlockButton"] = Card.Lists("tools", "pack"),
            ["_backbuttonIndicator"] = Card.Lists("tools", "wave"),
            ["_unlockBlockColors"] = palette.UnlockColors,
            ["_blocks"] = palette.Blocks,
            ["_dynamicBriefings"] = new JArray(Card.All("briefing").Select(briefing => BriefingText.Read(briefing.Head))),
            ["_hints"] = new JArray(Card.All("hint").Select(Hint)),
        });
        // The whole tag is put in lower case, model and stage alike, so a stage "Arm" ends in
        // "/arm".
        if (Card.Find("build") is { } stage)
            record["_buildingInstructionSteps"] = new JArray(new JObject { ["_assetBundleTag"] = $"buildinginstructions/{model}/{stage.Text}".ToLowerInvariant(), ["_identifier"] = "pages" });
        if (Card.Find("tutorial") is { } tutorial)
            record["_tutorial"] = TutorialText.Read(tutorial);
        return record;
    }
}
