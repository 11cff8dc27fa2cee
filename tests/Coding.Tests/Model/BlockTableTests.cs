using Engine.Resources;
using KivoDeviceSDK;
using Programming;

namespace Coding.Tests.Model;

public sealed class BlockTableTests
{
    [Fact]
    public void A_row_becomes_the_definition_that_it_describes()
    {
        var definitions = Read(
            """
            [
              { "name": "Ask", "output": "Boolean", "flavour": "@additiveOutput", "hardware": [34, 40] },
              { "name": "Repeat", "lanes": 1, "parameters": ["times", "yes"], "level": 2 },
              { "name": "Choose", "lanes": 2 },
              { "name": "OnTrue", "type": "Trigger" }
            ]
            """,
            """{ "times": { "default": 3, "flavour": "Time" }, "yes": { "default": true } }""");

        var ask = Assert.IsType<DataBlockDefinition>(definitions[0]);
        Assert.Equal((ParameterValueType.Boolean, BlockShape.RegularData, "additiveOutput"), (ask.ValueType, ask.Shape, ask.OutputValueFlavourRule.RuleName));
        Assert.Equal([IOType.JovIOTypeTiltSensor, IOType.JovIOTypeInternalTiltSensorThreeAxis], ask.HardwareTypeIds);

        var repeat = Assert.IsType<InstructionBlockDefinition>(definitions[1]);
        Assert.Equal((BlockShape.Loop, 1, Category.Hardware, 2L), (repeat.Shape, repeat.NumberOfInnerSequences, repeat.Category, repeat.Order));
        Assert.Equal(["Level_2", "Level_3"], repeat.Tags);
        Assert.Equal([new ProgramValue(3f), new ProgramValue(true)], repeat.ParameterDefinitions.Select(parameter => parameter.DefaultValue));
        Assert.Equal("Time", ModelUtil.ParameterValueFlavourRuleToFlavourName(repeat.ParameterDefinitions[0].ValueFlavourRule));

        Assert.Equal([BlockShape.Switch, BlockShape.Start], definitions[2..].Select(definition => definition.Shape));
        Assert.IsType<TriggerBlockDefinition>(definitions[3]);
    }

    [Theory]
    [InlineData("""[{ "name": "A", "paramters": [] }]""")]
    [InlineData("""[{ "lanes": 1 }]""")]
    [InlineData("""[{ "name": "A", "parameters": ["speed"] }]""")]
    [InlineData("[]", """{ "speed": { "min": 3 } }""")]
    public void A_slip_in_a_row_is_noticed(string rows, string parameters = "{}") => Assert.ThrowsAny<Exception>(() => Read(rows, parameters));

    private static List<SerializableBlockDefinition> Read(string rows, string parameters)
    {
        var resources = new ResourceLibrary();
        resources.Add(BlockTable.Folder + "/Hardware", new TextResource("Hardware", rows));
        resources.Add(BlockTable.ParametersFile, new TextResource("BlockParameters", parameters));
        return BlockTable.Load(resources);
    }
}
