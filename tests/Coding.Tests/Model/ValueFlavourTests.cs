using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Newtonsoft.Json;
using Programming;

namespace Coding.Tests.Model;

public sealed class ValueFlavourTests : ProgramTest
{
    private static readonly JsonConverter Converter = new ValueFlavourConverter();

    [Theory]
    [InlineData("\"speed\"", "\"Speed\"")]
    [InlineData("\"1\"", "\"Speed\"")]
    [InlineData("19", "\"HubTiltOrientationConfig\"")]
    [InlineData("\"/animals\"", "\"/animals\"")]
    [InlineData("\"99\"", "\"Plain\"")]
    [InlineData("34", "\"Plain\"")]
    [InlineData("1e20", "\"Plain\"")]
    [InlineData("\"Speed,Power\"", "\"Plain\"")]
    [InlineData("null", "\"Plain\"")]
    public void Files_name_flavours(string stored, string rewritten) =>
        Assert.Equal(rewritten, JsonConvert.SerializeObject(JsonConvert.DeserializeObject<ValueFlavour>(stored, Converter), Converter));

    [Theory]
    [InlineData(ValueFlavourType.Time, 0f, float.PositiveInfinity)]
    [InlineData(ValueFlavourType.Volume, 0f, 10f)]
    [InlineData(ValueFlavourType.Plain, float.NegativeInfinity, float.PositiveInfinity)]
    [InlineData(ValueFlavourType.ButtonSensor, -1, 127)]
    [InlineData(ValueFlavourType.HubPort, int.MinValue, int.MaxValue)]
    public void Each_kind_has_its_range(ValueFlavourType type, object min, object max)
    {
        var flavour = new BuiltinValueFlavour(type);
        Assert.Equal((min, max), (flavour.MinValue, flavour.MaxValue));
    }

    [Theory]
    [InlineData(2f, true, (sbyte)2)]
    [InlineData(1f, false, (sbyte)0)]
    [InlineData(300, false, (sbyte)10)]
    public void Colours_are_items_of_an_enumeration(object value, bool isItem, object closest)
    {
        var colours = new BuiltinValueFlavour(ValueFlavourType.HubColorOut);
        Assert.Equal((isItem, closest), (colours.HasItemValue(value), colours.ClosestValue(value)));
    }

    [Fact]
    [MayLog("CustomEnum")]
    public void An_enumeration_that_cannot_be_loaded_is_empty_and_keeps_its_name()
    {
        var flavour = new CustomEnumValueFlavour("/missing");

        Assert.Empty(flavour.CreateSmallLibModel().SmallLibItems);
        Assert.False(flavour.HasItemValue(0));
        Assert.Equal((0, 0, "/missing"), (flavour.MinValue, flavour.MaxValue, flavour.CustomEnum.Name));
    }

    [Fact]
    public void What_a_motor_needs_reaches_every_input_of_a_sum()
    {
        var (motor, outer, inner) = (Instruction("TachoMotorSpeed"), Value("PlusOperator"), Value("PlusOperator"));
        Plug(inner, outer, 0);
        Plug(outer, motor, 1);

        Update(motor, outer, inner);
        Assert.Equal(["Speed", "Speed", "Speed", "Speed"], Flavours(outer, inner));
        Assert.Equal(ValueFlavour.Plain, inner.CurrentValueFlavour);

        SnapModelLogic.PickUp(outer);
        Update(outer);
        Assert.Equal(["Plain", "Plain", "Plain", "Plain"], Flavours(outer, inner));
    }

    [Fact]
    public void What_is_plugged_in_reaches_the_whole_sum()
    {
        var (outer, inner, speed) = (Value("PlusOperator"), Value("PlusOperator"), Value("TachoMotorGetSpeed"));
        Plug(inner, outer, 0);
        Update(outer, inner);
        Plug(speed, inner, 1);

        Update(inner, speed);

        Assert.Equal(["Speed", "Speed", "Speed", "Speed"], Flavours(outer, inner));
        Assert.Equal("Speed", ValueFlavour.ToString(outer.CurrentValueFlavour));
    }

    [Theory]
    [InlineData("@additiveOutput", "Speed Power", "Plain")]
    [InlineData("@additiveOutput", "- Speed", "Speed")]
    [InlineData("@multiplicationOutput", "Speed Plain", "Speed")]
    [InlineData("@multiplicationOutput", "Speed Speed", "Plain")]
    [InlineData("@quotientOutput", "Speed Speed", "Plain")]
    [InlineData("@quotientOutput", "Speed -", "Speed")]
    [InlineData("@quotientOutput", "Plain Speed", "-")]
    public void Results_have_a_flavour(string rule, string operands, string result) =>
        Assert.Equal(Parse(result), ModelUtil.OutputValueFlavourRuleFromFlavourName(rule).Phase2OutputFlavour(ParseAll(operands)));

    [Theory]
    [InlineData("@comparisonInput", "- Speed", "-", "Speed")]
    [InlineData("@additiveInput", "- Speed", "Power", "Power")]
    [InlineData("@multiplicationInputLeft", "- -", "Speed", "Speed")]
    [InlineData("@multiplicationInputRight", "- -", "Speed", "Plain")]
    [InlineData("@multiplicationInputRight", "Speed -", "Speed", "-")]
    [InlineData("@multiplicationInputRight", "Plain -", "Speed", "Speed")]
    [InlineData("@dividendInput", "- Speed", "Plain", "Speed")]
    [InlineData("@dividendInput", "- Plain", "Speed", "Speed")]
    [InlineData("@divisorInput", "Speed -", "Speed", "Plain")]
    [InlineData("@divisorInput", "Speed -", "Plain", "Speed")]
    public void Operands_take_their_flavour_from_the_others_and_the_result(string rule, string operands, string needed, string flavour) =>
        Assert.Equal(Parse(flavour), ModelUtil.ParameterValueFlavourRuleFromFlavourName(rule).Phase3ParameterFlavour(ParseAll(operands), Parse(needed)));

    [Fact]
    public void Only_the_edited_canvas_marks_its_own_blocks()
    {
        var sum = Value("PlusOperator");
        ValueFlavourManager.MarkInputAsDirty(sum.FirstParameter, SnapSystemFacade.CreateSimpleSnapBlockWorld());
        ValueFlavourManager.Instance.UpdateFlavours();
        Assert.Null(sum.FirstParameter.ValueFlavour);

        ValueFlavourManager.MarkInputAsDirty(sum.FirstParameter, SnapSystemFacade.RealSnapBlockWorld);
        ValueFlavourManager.Instance.UpdateFlavours();
        Assert.Equal(["Plain", "Plain"], Flavours(sum));
    }

    private static void Update(params IBlock[] dirty)
    {
        Array.ForEach(dirty, ValueFlavourManager.Instance.Updater.MarkEntireBlockAsDirty);
        ValueFlavourManager.Instance.UpdateFlavours();
    }

    private static IEnumerable<string?> Flavours(params IBlock[] blocks) =>
        blocks.SelectMany(block => block.Parameters).Select(parameter => ValueFlavour.ToString(parameter.ValueFlavour));

    private static ValueFlavour?[] ParseAll(string flavours) => flavours.Split(' ').Select(Parse).ToArray();

    private static ValueFlavour? Parse(string flavour) => flavour == "-" ? null : ValueFlavour.FromString(flavour);
}
