/*
 * Finds sprites by joining a fixed name and an ending for the value type, and gathers them into
 * the set for a block. GetBlockBackgroundSpriteSet is the way in: it chooses by the kind of
 * definition and its shape, then casts the result to the type the caller asked for. Instructions
 * and regular data blocks pass through WithParameters, which adds a sprite per parameter, while
 * operators get their two sockets directly in CreateOperatorSet.
 */
namespace Programming;

/// <summary>Which of the repo's pictures make up the body of a block.</summary>
internal static class SpriteRepoBackgrounds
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

    /// <summary>
    /// A knob for a number is looked up as "reporter_snapKnob_Num". A type without an ending adds
    /// nothing, so the bare base name is looked up.
    /// </summary>
    public static Sprite? GetSpriteFromNameAndType(this SpriteRepo repo, string spriteBaseName, ParameterValueType type) =>
        repo.GetSpriteFromName(spriteBaseName + ParameterValueTypeToString(type));

    public static Sprite? GetOperatorSocketSprite(this SpriteRepo repo, ParameterValueType type) =>
        repo.GetSpriteFromNameAndType(OperatorSocketName, type);

    /// <summary>None for comments.</summary>
    /// <exception cref="InvalidCastException">Blocks of this shape have another kind of set.</exception>
    public static T? GetBlockBackgroundSpriteSet<T>(this SpriteRepo repo, IBlockDefinition definition)
        where T : class, BackgroundSpriteSet => (T?)(definition switch
    {
        // A data block of any shape but RegularData ends up in the operator arm, and so needs two
        // parameters.
        IInstructionBlockDefinition => repo.WithParameters(CreateInstructionSet(definition.Shape), definition),
        IDataBlockDefinition { Shape: BlockShape.RegularData } data =>
            repo.WithParameters(new RegularDataBlockBackgroundSpriteSet(repo.GetSpriteFromNameAndType(KnobName, data.ValueType)), definition),
        IDataBlockDefinition data => repo.CreateOperatorSet(data),
        _ => null,
    });

    /// <summary>
    /// Shapes that aren't named here get the plain instruction set.
    /// </summary>
    private static InstructionBackgroundSpriteSet CreateInstructionSet(BlockShape shape) => shape switch
    {
        BlockShape.Loop or BlockShape.LoopForever => new StretchableEnclosingInstructionBackgroundSpriteSet(),
        BlockShape.Context => new ContextInstructionBackgroundSpriteSet(),
        _ => new InstructionBackgroundSpriteSet(),
    };

    private static OperatorBackgroundSpriteSet CreateOperatorSet(this SpriteRepo repo, IDataBlockDefinition definition)
    {
        // Indexing throws if there are fewer than two parameters. The first is the left socket's,
        // the second the right one's, and further ones are ignored.
        var parameters = definition.ParameterDefinitions;
        return new(
            repo.GetSpriteFromNameAndType(KnobName, definition.ValueType),
            repo.GetOperatorSocketSprite(parameters[0].ValueType),
            repo.GetOperatorSocketSprite(parameters[1].ValueType));
    }

    private static BackgroundSpriteSet WithParameters(this SpriteRepo repo, BackgroundWithParametersSpriteSet set, IBlockDefinition definition)
    {
        // A number parameter thus becomes "reporter_valueInput" in a data block and
        // "valueTrigger_valueInput" in an instruction.
        var prefix = definition.Shape == BlockShape.RegularData ? "reporter_" : "valueTrigger_";
        // Sprites are added in the order of the parameters, and a failed lookup that gives null
        // keeps its place, so indexes still match.
        set.ParameterSprites.AddRange(definition.ParameterDefinitions.Select(
            parameter => repo.GetSpriteFromName(prefix + ParameterValueTypeToString2(parameter.ValueType))));
        return set;
    }
}
