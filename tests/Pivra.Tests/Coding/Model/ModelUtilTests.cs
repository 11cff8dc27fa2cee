/*
 * Checks three helpers of ModelUtil: which value types convert into which, what is left of a
 * flavour's name after a trip into a rule and back, and which block a set hangs from.
 */
using Programming;

namespace Pivra.Tests.Coding.Model;

public sealed class ModelUtilTests : ProgramTest
{
    /// <summary>
    /// The expected names stand in the order of the enum's values, so renumbering the enum breaks
    /// these rows.
    /// </summary>
    [Theory]
    [InlineData(ParameterValueType.Number, "Number String")]
    [InlineData(ParameterValueType.Boolean, "Number Boolean String")]
    [InlineData(ParameterValueType.String, "String")]
    [InlineData(ParameterValueType.Undefined, "Undefined")]
    public void ValuesFitWhereTheyCanBeConverted(ParameterValueType from, string to) =>
        Assert.Equal(to, string.Join(' ', Enum.GetValues<ParameterValueType>().Where(type => ModelUtil.TypeConversionIsLegal(from, type))));

    [Theory]
    [InlineData(null, null)]
    [InlineData("Plain", null)]
    [InlineData("speed", "Speed")]
    [InlineData("@additiveInput", "@additiveInput")]
    public void RulesAreStoredByName(string? name, string? rewritten) =>
        Assert.Equal(rewritten, ModelUtil.ParameterValueFlavourRuleToFlavourName(ModelUtil.ParameterValueFlavourRuleFromFlavourName(name)));

    [Fact]
    public void ASetHangsFromTheBlockAtItsTop()
    {
        var (start, wait, sum) = (Instruction("Start"), Instruction("WaitForTime"), Value("PlusOperator"));
        Join(start, wait);
        Plug(sum, wait, 0);

        Assert.Same(wait, ModelUtil.InitialSnapBlockInBlockSet([sum]));
        // Now the wait is the top of the set, so the answer moves up to the start, which is
        // outside it.
        Assert.Same(start, ModelUtil.InitialSnapBlockInBlockSet([sum, wait]));
    }
}
