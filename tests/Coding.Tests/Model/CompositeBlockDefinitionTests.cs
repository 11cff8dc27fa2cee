using Programming;
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Coding.Tests.Model;

public sealed class CompositeBlockDefinitionTests : ProgramTest
{
    [Theory]
    [InlineData(BlockType.Instruction, 0, false, null, BlockShape.Regular)]
    [InlineData(BlockType.Instruction, 1, false, null, BlockShape.Loop)]
    [InlineData(BlockType.Instruction, 1, true, null, BlockShape.Context)]
    [InlineData(BlockType.Instruction, 2, false, null, BlockShape.Switch)]
    [InlineData(BlockType.Instruction, 0, false, BlockShape.Regular, BlockShape.End)]
    [InlineData(BlockType.Instruction, 1, false, BlockShape.LoopForever, BlockShape.LoopForever)]
    [InlineData(BlockType.Trigger, 0, false, null, BlockShape.Start)]
    [InlineData(BlockType.Reporter, 0, false, BlockShape.RegularData, BlockShape.RegularData)]
    public void The_shape_follows_from_the_record(BlockType type, int lanes, bool colorable, BlockShape? wanted, BlockShape shape) =>
        Assert.Equal(shape, Create(type, wanted, lanes, colorable).Shape);

    [Theory]
    [InlineData(BlockType.Instruction, BlockShape.Switch, "Block \"\" must have exactly 2 inner sequence to assume the the shape: \"Switch\"")]
    [InlineData(BlockType.Instruction, BlockShape.Start, "Unsupported instruction block shape override: \"Start\" in composite block: \"\"")]
    [InlineData(BlockType.Trigger, BlockShape.End, "Unsupported trigger block shape override: \"End\" in composite block: \"\"")]
    [InlineData(BlockType.Reporter, BlockShape.Comment, "Unknown block shape: \"Comment\" in \"\"")]
    public void A_shape_that_does_not_fit_is_refused(BlockType type, BlockShape wanted, string message) =>
        Assert.Equal(message, Assert.Throws<ProgramValidationException>(() => Create(type, wanted, 1)).Message);

    [Theory]
    [InlineData(PDataType.Num, PDataType.Bool, true, PDataType.Bool)]
    [InlineData(PDataType.Num, PDataType.Str, true, PDataType.Num)]
    [InlineData(PDataType.Bool, PDataType.Num, true, PDataType.Bool)]
    [InlineData(PDataType.Str, PDataType.Num, true, PDataType.Num)]
    [InlineData(PDataType.Num, PDataType.Str, false, PDataType.Str)]
    public void A_used_reporter_keeps_a_type_that_its_place_takes(PDataType old, PDataType wanted, bool isInUse, PDataType result)
    {
        var definition = Create(BlockType.Reporter);
        definition.SerializableBlockDefinition.outputType = old;

        definition.UpdateOutputType(wanted, isInUse);

        Assert.Equal(result, definition.SerializableBlockDefinition.outputType);
    }

    [Fact]
    public void Parameters_come_from_the_record()
    {
        var definition = Create(BlockType.Instruction, parameters:
        [
            new PFormalParameter { type = PDataType.Num, configuredFlavour = new BuiltinValueFlavour(ValueFlavourType.Speed), minValue = new(new ProgramValue(-5f)), maxValue = new(new ProgramValue(true)) },
            new PFormalParameter { type = PDataType.Str },
        ]);

        var (speed, text) = ((ParameterDefinition)definition.ParameterDefinitions[0], (ParameterDefinition)definition.ParameterDefinitions[1]);
        Assert.Equal((new ProgramValue(0f), -5f, null), (speed.DefaultValue, speed.MinValue, speed.MaxValue));
        Assert.Equal(new ProgramValue(""), text.DefaultValue);

        definition.UpdateFormalParameterValueFlavours([new BuiltinValueFlavour(ValueFlavourType.Time)]);
        Assert.Equal("Time", ModelUtil.ParameterValueFlavourRuleToFlavourName(speed.ValueFlavourRule));
    }

    private static ICompositeBlockDefinition Create(
        BlockType type, BlockShape? shape = null, int lanes = 0, bool colorable = false, PFormalParameter[]? parameters = null) =>
        BlockModelFactory.CreateCompositeBlockDefinition(new PCompositeBlockDefinition(
            type, Category.Composite, 0, null, null, parameters, PDataType.Num, null, "block", "", shape, lanes, editable: true) { colorable = colorable });
}
