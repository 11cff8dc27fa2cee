namespace Programming;

public sealed partial class SpriteRepo
{
    private const string KnobName = "reporter_snapKnob_";
    private const string OperatorSocketName = "binaryOperator_input";

    /// <summary>What pictures of sockets and knobs end in.</summary>
    public static string? ParameterValueTypeToString(ParameterValueType type) => type switch
    {
        ParameterValueType.Number => "Num",
        ParameterValueType.Boolean => "Bool",
        ParameterValueType.String => "Obj",
        _ => null,
    };

    /// <summary>What pictures of parameters end in.</summary>
    public static string? ParameterValueTypeToString2(ParameterValueType type) => type switch
    {
        ParameterValueType.Number => "valueInput",
        ParameterValueType.Boolean => "boolInput",
        ParameterValueType.String => "objInput",
        _ => null,
    };

    public Sprite? GetSpriteFromNameAndType(string spriteBaseName, ParameterValueType type) =>
        GetSpriteFromName(spriteBaseName + ParameterValueTypeToString(type));

    public Sprite? GetOperatorSocketSprite(ParameterValueType type) => GetSpriteFromNameAndType(OperatorSocketName, type);

    /// <summary>None for comments.</summary>
    /// <exception cref="InvalidCastException">Blocks of this shape have another kind of set.</exception>
    public T? GetBlockBackgroundSpriteSet<T>(IBlockDefinition definition)
        where T : class, BackgroundSpriteSet => (T?)(definition switch
    {
        IInstructionBlockDefinition => WithParameters(CreateInstructionSet(definition.Shape), definition),
        IDataBlockDefinition { Shape: BlockShape.RegularData } data =>
            WithParameters(new RegularDataBlockBackgroundSpriteSet(GetSpriteFromNameAndType(KnobName, data.ValueType)), definition),
        IDataBlockDefinition data => CreateOperatorSet(data),
        _ => null,
    });

    private static InstructionBackgroundSpriteSet CreateInstructionSet(BlockShape shape) => shape switch
    {
        BlockShape.Loop or BlockShape.LoopForever => new StretchableEnclosingInstructionBackgroundSpriteSet(),
        BlockShape.Context => new ContextInstructionBackgroundSpriteSet(),
        _ => new InstructionBackgroundSpriteSet(),
    };

    private OperatorBackgroundSpriteSet CreateOperatorSet(IDataBlockDefinition definition)
    {
        var parameters = definition.ParameterDefinitions;
        return new(
            GetSpriteFromNameAndType(KnobName, definition.ValueType),
            GetOperatorSocketSprite(parameters[0].ValueType),
            GetOperatorSocketSprite(parameters[1].ValueType));
    }

    private BackgroundSpriteSet WithParameters(BackgroundWithParametersSpriteSet set, IBlockDefinition definition)
    {
        var prefix = definition.Shape == BlockShape.RegularData ? "reporter_" : "valueTrigger_";
        set.ParameterSprites.AddRange(definition.ParameterDefinitions.Select(
            parameter => GetSpriteFromName(prefix + ParameterValueTypeToString2(parameter.ValueType))));
        return set;
    }
}
