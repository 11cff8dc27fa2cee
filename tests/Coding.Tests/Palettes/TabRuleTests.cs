/*
 * Checks the rules that deal blocks out to tabs, without any palette on screen. JSON is read into
 * a rule, the rule is run over a small pool of blocks, and the result is written as "block:tab"
 * pairs in the order dealt. In a list of filters the first match claims a block; a filter without
 * a tab deals it to none, and a block that no filter matches is left out.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Programming;
using Programming.Palette;

namespace Coding.Tests.Palettes;

public sealed class TabRuleTests : AppTest
{
    /// <summary>
    /// The pool is deliberately out of order. Sorted, it gives Go, GoOn, Stop by their numbers 1,
    /// 2, 3, and then the composites, although theirs are lower. Tests may add to it, since each
    /// case gets a new instance.
    /// </summary>
    private readonly List<IBlockDefinitionMetadataView> pool =
    [
        Block("Stop", 3, Category.FlowControl, BlockShape.End),
        Block("Go", 1, Category.FlowControl, BlockShape.Start, "First"),
        Block("zebra", 0, Category.Composite),
        Block("Ape", -2, Category.Composite),
        Block("GoOn", 2, Category.Hardware),
    ];

    /// <summary>
    /// A nested rule that finds no place for a block passes it on: Stop fails the inner Tag filter
    /// and is caught by '^S' behind it. Reversing works within each tab, so in the last case B
    /// gives GoOn, Go, Stop and then A gives zebra, Ape. Type names are matched with regard to
    /// case, so 'go' finds nothing.
    /// </summary>
    [Theory]
    [InlineData("'A'", "Go:A GoOn:A Stop:A Ape:A zebra:A")]
    [InlineData("null", "Stop: Go: zebra: Ape: GoOn:")]
    [InlineData("[{'Field':'Category','Value':'Composite','Tab':'A'}, {'Field':'TypeName','Value':'','Tab':'B'}]", "Ape:A zebra:A Go:B GoOn:B Stop:B")]
    [InlineData("[{'Field':'TypeName','Value':'^Go$'}, {'Field':'TypeName','Value':'o','Tab':'A'}]", "Go: GoOn:A Stop:A")]
    [InlineData("[{'Field':'TypeName','Value':'go','Tab':'A'}, {'Field':'Category','Value':'2','Tab':'A'}, {'Field':'Tag','Tab':'A'}]", "")]
    [InlineData("[{'Field':'BlockShape','Value':'End','Tab':'A'}, {'Field':'3','Value':'First','Tab':'B'}]", "Stop:A Go:B")]
    [InlineData("[{'Field':'1','Value':'FlowControl','Tab':[{'Field':'Tag','Value':'First','Tab':'A'}]}, {'Field':'TypeName','Value':'^S','Tab':'B'}]", "Go:A Stop:B")]
    [InlineData("{'Special':'reverse','Tab':'A'}", "zebra:A Ape:A Stop:A GoOn:A Go:A")]
    [InlineData("{'special':'reverse','Tab':[{'Field':'0','Value':'^S','Tab':'B'}, {'Field':'0','Value':'e','Tab':'A'}, {'Field':'0','Value':'G','Tab':'B'}]}", "GoOn:B Go:B Stop:B zebra:A Ape:A")]
    public void Rules_deal_the_blocks_out_and_do_so_again_once_written(string json, string dealt)
    {
        var rule = Read(json);
        Assert.Equal(dealt, Run(rule));
        // Writing the rule and reading it back must not change what it deals.
        Assert.Equal(dealt, Run(Read(JsonParser.Parser.SerializeToJson(rule))));
    }

    /// <summary>
    /// Some rules fail when read and others when run, so both happen inside the checked call. The
    /// exact exception type is required, not a derived one.
    /// </summary>
    [Theory]
    [InlineData("{'special':'shuffle'}", typeof(JsonSerializationException))]
    [InlineData("[null]", typeof(JsonSerializationException))]
    [InlineData("3", typeof(ArgumentException))]
    [InlineData("[{'Value':'x'}]", typeof(ArgumentNullException))]
    [InlineData("[{'Field':'typename','Value':'x'}]", typeof(ArgumentException))]
    [InlineData("[{'Field':'4','Value':'x'}]", typeof(ArgumentOutOfRangeException))]
    [InlineData("[{'Field':'TypeName'}]", typeof(ArgumentException))]
    [InlineData("[{'Field':'TypeName','Value':'('}]", typeof(RegexParseException))]
    public void A_broken_rule_fails(string json, Type error) => Assert.Throws(error, () => Run(Read(json)));

    /// <summary>
    /// Nested repetitions make a backtracking search explode on a long name without an exclamation
    /// mark. The second expression also has a back reference, which .NET's non-backtracking mode
    /// does not support. The doubled backslashes are for JSON, which turns them into single ones.
    /// </summary>
    [Theory]
    [InlineData(@"^((\\w+)+!|Drive)", "DrivebaseTiltConfigureOrientationAddressablePort:A")]
    [InlineData(@"^((.*)*\\2?)*!", "")]
    public void An_expression_written_to_never_end_gets_its_answer_all_the_same(string expression, string dealt)
    {
        pool.Add(Block("DrivebaseTiltConfigureOrientationAddressablePort", 4, Category.Hardware));
        Assert.Equal(dealt, Run(Read($"[{{'Field':'TypeName','Value':'{expression}','Tab':'A'}}]")));
    }

    [Fact]
    public void A_block_that_failed_to_load_matches_nothing()
    {
        pool.Add(new ErroneousCompositeBlockDefinition("Broken", new IOException()));
        // The filter names the block exactly, and still it is not dealt.
        Assert.Equal("", Run(Read("[{'Field':'TypeName','Value':'Broken','Tab':'A'}]")));
    }

    [Fact]
    public void The_written_form_has_no_nulls_and_no_class_names()
    {
        var rule = new SpecialOpsTabRule("reverse", new FilterListTabRule([new Filter("Tag", "x", null), new Filter("Tag", "y", new ConstantTabRule("A"))]));
        var palette = new PalettePersistenceModel { Atomic = new PaletteContent { TabDefinitions = [new TabDefinition("A", null, true, false)], Contents = rule } };

        // A constant rule is written as a bare string, a filter list as an array, and a null
        // colour or tab is left out. AllowCompositeBlockEditing is not set above, so true is its
        // default.
        Assert.Equal(
            "{'Atomic':{'TabDefinitions':[{'Name':'A','ShowNewCompositeBlockButton':true,'ShowNewSoundBlockButton':false}],"
            + "'Contents':{'special':'reverse','Tab':[{'Field':'Tag','Value':'x'},{'Field':'Tag','Value':'y','Tab':'A'}]}},'AllowCompositeBlockEditing':true}",
            Regex.Replace(JsonParser.Parser.SerializeToJson(palette), @"\s", "").Replace('"', '\''));
    }

    private static TabRule? Read(string json) => JsonParser.Parser.DeserializeJson<TabRule>(json.Replace('\'', '"'));

    private static InstructionBlockDefinition Block(string typeName, long order, Category category, BlockShape shape = BlockShape.Regular, params List<string> tags) =>
        new(typeName, category, shape, [], false, order, PaletteVisibilityMode.Always, 0, tags);

    private string Run(TabRule? rule)
    {
        var dealt = new List<string>();
        // A block dealt to no tab ends with a bare colon, as in "Go:"; a null rule does that to
        // the whole pool and keeps its order.
        PaletteUtil.RunRules(rule, [.. pool], (block, tab) => dealt.Add($"{block.TypeName}:{tab}"));
        return string.Join(' ', dealt);
    }
}
