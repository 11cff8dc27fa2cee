using Programming;

namespace Coding.Tests.Model;

/// <summary>The block types that ship with the app.</summary>
public sealed class BuiltinBlockTests : ProgramTest
{
    /// <summary>They can be placed, but nothing runs them.</summary>
    private static readonly string[] WithoutClass = ["Comment", "AccelerometerZ", "MicrophonePitch"];

    private readonly List<SerializableBlockDefinition> definitions;

    public BuiltinBlockTests()
    {
        definitions = BlockTable.Load(World.Resources);
    }

    [Fact]
    public void Each_type_has_the_class_that_runs_it_and_each_class_its_type()
    {
        var expected = definitions.ExceptBy(WithoutClass, definition => definition.TypeName).Select(ClassOf).ToList();
        var registered = typeof(InterpreterRegistry).Assembly.GetTypes().Where(RunsBlocks).Select(type => type.FullName!).ToList();

        Assert.Empty(expected.Except(registered));
        Assert.Empty(registered.Except(expected));
    }

    [Fact]
    [MayLog("DataBlockDefinition")]
    public void Each_type_makes_a_block_that_starts_with_values_a_child_could_choose()
    {
        foreach (var definition in definitions)
        {
            var block = BlockModelFactory.CreateBlock(definition);
            foreach (var parameter in block.Parameters)
                Assert.True(CanBeChosen(parameter), $"{definition}: {parameter.ParameterDefinition}");
        }
    }

    [Fact]
    public void Each_type_has_its_icons() => Assert.DoesNotContain(
        definitions, definition => definition.CanvasIcon is null || definition.AuxiliaryIcons.Count < definition.AuxiliaryIconNames.Count);

    private static string ClassOf(IBlockDefinition definition) => InterpreterRegistry.ClassName(definition.TypeName, definition switch
    {
        ITriggerBlockDefinition => "TriggerInterpreter",
        IDataBlockDefinition => "Value",
        _ => "Instruction",
    });

    private static bool RunsBlocks(Type type) => type is { Namespace: "Programming.AtomicBlocks", IsAbstract: false }
        && (type.IsAssignableTo(typeof(IInstructionInterpreter)) || type.IsAssignableTo(typeof(IValueProvider)));

    private static bool CanBeChosen(IParameter parameter)
    {
        var (definition, flavour) = (parameter.ParameterDefinition, ValueFlavourManager.Instance.CalculateValueFlavour(parameter));
        var value = Parameter.AsNumberValue(definition.DefaultValue.AsObjectValue());
        return value >= definition.ActualMin(flavour) && value <= definition.ActualMax(flavour)
            && (flavour.Category != ValueFlavourCategory.Enum || flavour.HasItemValue(value));
    }
}
