/*
 * Checks how TrackedWork keeps strips of connected blocks by their ids, such as Wait#3, and how
 * the tutorial records are read from JSON. The constructor builds the strips written in Start
 * before each case, the test changes or queries them, and Strips writes the outcome in the same
 * notation for comparison.
 */
using Halix;
using Modules.Common.Json;
using Tutorial;

namespace Pivra.Tests.Tutorials;

public sealed class TrackedWorkTests
{
    private const string Start = "0: Start#1 WaitForTrue#12 Wait#3 | 2: /Cat/Purr#4 | 3: Wait#5 Wait#6";

    private readonly TrackedWork work = new(isOnCanvas: id => id != "Wait#5");

    public TrackedWorkTests()
    {
        foreach (var strip in Start.Split(" | ").Select(text => text.Split(' ')))
        {
            work.AddNewCodeStrip(strip[0][0] - '0', strip[1]);
            // Word 0 is the strip's number and word 1 opened the strip, so linking begins at word
            // 2, each block to the one before.
            for (var i = 2; i < strip.Length; i++)
                work.ConnectBlocks(strip[i - 1], strip[i]);
        }
    }

    private string Strips => string.Join(" | ", work.Strips.Select(strip => $"{strip.StripId}: {string.Join(' ', strip.ConnectedBlocks)}"));

    /// <summary>
    /// A strip emptied by a snap to a partner disappears, as strip 2 does in the first row, but it
    /// stays when the partner is null. An unknown partner opens strip 1, the gap in 0, 2, 3, while
    /// null opens strip 4.
    /// </summary>
    [Theory]
    [InlineData("Start#1", "/Cat/Purr#4", "0: Start#1 /Cat/Purr#4 WaitForTrue#12 Wait#3 | 3: Wait#5 Wait#6")]
    [InlineData("Wait#6", "Start#1", "0: WaitForTrue#12 Wait#3 | 2: /Cat/Purr#4 | 3: Wait#5 Wait#6 Start#1")]
    [InlineData("Other#9", "Wait#6", "0: Start#1 WaitForTrue#12 Wait#3 | 2: /Cat/Purr#4 | 3: Wait#5 | 1: Other#9 Wait#6")]
    [InlineData(null, "/Cat/Purr#4", "0: Start#1 WaitForTrue#12 Wait#3 | 2:  | 3: Wait#5 Wait#6 | 4: /Cat/Purr#4")]
    public void A_snapped_block_moves_behind_its_partner(string? partner, string block, string expected)
    {
        work.ConnectBlocks(partner, block);

        Assert.Equal(expected, Strips);
    }

    /// <summary>
    /// WaitForTrue#1 must not hit WaitForTrue#12. The bare type Wait clears strip 3, where Wait#5
    /// is off the canvas, and spares Wait#3.
    /// </summary>
    [Theory]
    [InlineData("WaitForTrue#1", Start)]
    [InlineData("/Cat/Purr#4", "0: Start#1 WaitForTrue#12 Wait#3 | 3: Wait#5 Wait#6")]
    [InlineData("Wait", "0: Start#1 WaitForTrue#12 Wait#3 | 2: /Cat/Purr#4")]
    public void An_id_leaves_alone_and_a_type_only_where_it_is_gone(string text, string expected)
    {
        work.DeleteFromStrips(text);

        Assert.Equal(expected, Strips);
    }

    /// <summary>
    /// Wait passes over WaitForTrue#12 although that stands earlier, and ForTrue finds it as part
    /// of the name. Empty text finds nothing.
    /// </summary>
    [Theory]
    [InlineData("Wait", 0, "Wait#3")]
    [InlineData("Wait", 3, "Wait#5")]
    [InlineData("ForTrue", 0, "WaitForTrue#12")]
    [InlineData("Cat/Purr", 2, "/Cat/Purr#4")]
    [InlineData("Start", 2, null)]
    [InlineData("", 0, null)]
    public void Types_match_exactly_before_they_match_loosely(string type, int strip, string? id) => Assert.Equal(id, work.GetBlockIdFromTypeAndStripId(type, strip));

    /// <summary>
    /// Order and closeness count: Wait comes after Start in strip 0, but not directly.
    /// </summary>
    [Theory]
    [InlineData("Start", "WaitForTrue", true)]
    [InlineData("Start", "Wait", false)]
    [InlineData("Wait", "Wait", true)]
    [InlineData("WaitForTrue", "Start", false)]
    public void Types_are_connected_when_one_follows_the_other(string first, string second, bool areConnected) => Assert.Equal(areConnected, work.IsTypesConnected(first, second));

    [Theory]
    [InlineData("A#B#7", "A#B")]
    [InlineData("Start", "Start")]
    [InlineData(null, "")]
    public void A_type_is_its_id_up_to_the_last_number(string? id, string type) => Assert.Equal(type, TutorialUtility.GetBlockTypeFromId(id));

    [Fact]
    public void Records_have_their_defaults()
    {
        var actions = PivraJsonParser.Parser.DeserializeJson<Halix.Tutorial>("""
            { "_actions": [
              {},
              { "$type": "Halix.TutorialUIAction, Pivra", "_uiToNotify": 4 },
              { "$type": "Halix.TutorialSingleBlockAction, Pivra" },
              { "$type": "Halix.TutorialMultiBlockAction, Pivra", "_block": { "_blockType": "Start" } },
              { "$type": "Halix.TutorialModelBlockCreationAction, Pivra", "_type": 15 }
            ] }
            """)!.Actions;

        // The type assumed when the JSON has none depends on the record's class, and a strip left
        // out is -1.
        Assert.Equal(TutorialActionType.DragBlockToCanvas, actions[0].Type);
        Assert.True(actions[1] is TutorialUIAction { Type: TutorialActionType.WaitForUIInput, UIToNotify: TutorialUIElement.GlobalPlay });
        Assert.True(actions[2] is TutorialSingleBlockAction { Block: null });
        Assert.True(actions[3] is TutorialMultiBlockAction { Block: { BlockType: "Start", StripId: -1 }, TargetBlock: { BlockType: null, StripId: -1 } });
        Assert.True(actions[4] is TutorialModelBlockCreationAction { StripsToAdd: [], EnterOnFinish: false });
    }
}
