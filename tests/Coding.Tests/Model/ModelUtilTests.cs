using Programming;

namespace Coding.Tests.Model;

public sealed class ModelUtilTests : ProgramTest
{
    [Theory]
    [InlineData(ParameterValueType.Number, "Number String")]
    [InlineData(ParameterValueType.Boolean, "Number Boolean String")]
    [InlineData(ParameterValueType.String, "String")]
    [InlineData(ParameterValueType.Undefined, "Undefined")]
    public void Values_fit_where_they_can_be_converted(ParameterValueType from, string to) =>
        Assert.Equal(to, string.Join(' ', Enum.GetValues<ParameterValueType>().Where(type => ModelUtil.TypeConversionIsLegal(from, type))));

    [Theory]
    [InlineData(null, null)]
    [InlineData("Plain", null)]
    [InlineData("speed", "Speed")]
    [InlineData("@additiveInput", "@additiveInput")]
    public void Rules_are_stored_by_name(string? name, string? rewritten) =>
        Assert.Equal(rewritten, ModelUtil.ParameterValueFlavourRuleToFlavourName(ModelUtil.ParameterValueFlavourRuleFromFlavourName(name)));

    [Fact]
    public void A_set_hangs_from_the_block_at_its_top()
    {
        var (start, wait, sum) = (Instruction("Start"), Instruction("WaitForTime"), Value("PlusOperator"));
        Join(start, wait);
        Plug(sum, wait, 0);

        Assert.Same(wait, ModelUtil.InitialSnapBlockInBlockSet([sum]));
        Assert.Same(start, ModelUtil.InitialSnapBlockInBlockSet([sum, wait]));
    }
}
