/*
 * Checks how rows of JSON become block definitions. Read stores the rows as a text resource under
 * BlockTable.Folder and has BlockTable.Load turn them into a list, which the first test indexes in
 * row order. The second test expects faulty rows to throw while they are loaded.
 */
using Engine.Resources;
using KivoDeviceSDK;
using Newtonsoft.Json;
using Programming;

namespace Pivra.Tests.Coding.Model;

public sealed class BlockTableTests
{
    [Fact]
    public void ARowBecomesTheDefinitionThatItDescribes()
    {
        var definitions = Read("Hardware", """
            [
              { "name": "Ask", "output": "Boolean", "flavour": "@additiveOutput", "hardware": [34, 40] },
              { "name": "Repeat", "lanes": 1, "parameters": [{ "name": "times", "default": 3, "flavour": "Time" }, { "name": "yes", "default": true }] },
              { "name": "Choose", "lanes": 2 },
              { "name": "OnTrue", "type": "Trigger" }
            ]
            """);

        var ask = Assert.IsType<DataBlockDefinition>(definitions[0]);
        // The @ in the row marks the flavour as a rule's name and is not part of RuleName.
        Assert.Equal((ParameterValueType.Boolean, BlockShape.RegularData, "additiveOutput"), (ask.ValueType, ask.Shape, ask.OutputValueFlavourRule.RuleName));
        Assert.Equal([IOType.JovIOTypeTiltSensor, IOType.JovIOTypeInternalTiltSensorThreeAxis], ask.HardwareTypeIds);

        var repeat = Assert.IsType<InstructionBlockDefinition>(definitions[1]);
        // One lane makes a Loop. The category comes from the resource's name, and Order is 2 for
        // the second row.
        Assert.Equal((BlockShape.Loop, 1, Category.Hardware, 2L), (repeat.Shape, repeat.NumberOfInnerSequences, repeat.Category, repeat.Order));
        Assert.Equal([new ProgramValue(3f), new ProgramValue(true)], repeat.ParameterDefinitions.Select(parameter => parameter.DefaultValue));
        Assert.Equal("Time", ModelUtil.ParameterValueFlavourRuleToFlavourName(repeat.ParameterDefinitions[0].ValueFlavourRule));

        // Two lanes make a Switch, while the type Trigger makes a Start without any lanes.
        Assert.Equal([BlockShape.Switch, BlockShape.Start], definitions[2..].Select(definition => definition.Shape));
        Assert.IsType<TriggerBlockDefinition>(definitions[3]);
    }

    /// <summary>
    /// In turn: a misspelt key, a row without a name, and a parameter without a default. ThrowsAny
    /// also accepts exceptions derived from JsonException.
    /// </summary>
    [Theory]
    [InlineData("""[{ "name": "A", "paramters": [] }]""")]
    [InlineData("""[{ "lanes": 1 }]""")]
    [InlineData("""[{ "name": "A", "parameters": [{ "name": "speed" }] }]""")]
    public void ASlipInARowIsNoticed(string rows) => Assert.ThrowsAny<JsonException>(() => Read("Math", rows));

    private static List<SerializableBlockDefinition> Read(string category, string rows)
    {
        var resources = new ResourceLibrary();
        resources.Add(BlockTable.Folder + "/" + category, new TextResource(category, rows));
        return BlockTable.Load(resources);
    }
}
