/*
 * Checks the values stored in a block against the parameters of its definition. ValidateExpression
 * resolves a reporter and passes it to ValidateParameters, which comes back to ValidateExpression
 * for each block plugged into it, so nested reporters are checked to any depth. The context goes
 * along unchanged, as plugged blocks belong to the same canvas. Positions in messages count from
 * 1.
 */
using Programming.Persistence;

namespace Programming.ProgramValidation;

internal sealed partial class ProgramValidator
{
    /// <summary>How many literals older files may have beyond the parameters that the block has today.</summary>
    private static readonly Dictionary<string, int[]> AcceptedLegacyParameterCounts = new() { ["GlobalVariableFetch"] = [2] };

    private IDataBlockDefinition ValidateExpression(PDataBlock block, CanvasContext? context)
    {
        var definition = ValidateOperation(block.operation, context) as IDataBlockDefinition
            ?? throw new ProgramValidationException($"Not a reporter block: \"{block.operation}\"");
        ValidateParameters(definition.ParameterDefinitions, block, context);
        return definition;
    }

    private void ValidateParameters(List<IParameterDefinition> definitions, PBlock block, CanvasContext? context)
    {
        // Without parameters nothing stored is looked at, so leftover values in such a block pass.
        if (definitions.Count == 0)
            return;

        var literals = block.literalParams ?? [];
        // Too few literals are fine. Too many pass only for a listed count: GlobalVariableFetch
        // may have 2 where its definition takes 1, but not 3.
        if (literals.Count > definitions.Count && !AcceptedLegacyParameterCount(block.operation, literals.Count))
            throw WrongNumber(block, "literal", literals.Count, definitions.Count);

        var blocks = block.blockParams ?? [];
        if (blocks.Count > definitions.Count)
            throw WrongNumber(block, "block", blocks.Count, definitions.Count);

        // Zip ends with the shorter list: of three parameters and one literal only position 1 is
        // checked, and surplus legacy literals aren't checked at all.
        foreach (var (index, (definition, literal)) in definitions.Zip(literals).Index())
            ValidateLiteralParameter(definition, literal, block, index + 1);
        foreach (var (index, (definition, plugged)) in definitions.Zip(blocks).Index())
            ValidateBlockParameter(definition, plugged, block, index + 1, context);
    }

    private static bool AcceptedLegacyParameterCount(string operation, int count) =>
        AcceptedLegacyParameterCounts.TryGetValue(operation, out var counts) && counts.Contains(count);

    /// <param name="literal">None keeps the parameter's default.</param>
    private static void ValidateLiteralParameter(IParameterDefinition definition, object? literal, PBlock block, int position)
    {
        try
        {
            // Building the value is the check, and the result is dropped. An ArgumentException on
            // the way means that the literal doesn't suit the parameter.
            if (literal is not null)
                _ = new ProgramValue(definition.ValueType, StoredLiteral.For(definition, literal));
        }
        catch (ArgumentException error)
        {
            throw new ProgramValidationException(
                $"Block \"{block.operation}\" has invalid literal parameter type for parameter #{position}", error);
        }
    }

    private void ValidateBlockParameter(IParameterDefinition definition, PDataBlock? plugged, PBlock block, int position, CanvasContext? context)
    {
        // The plugged block is validated first, so a fault inside it is told before a type that
        // doesn't fit here.
        if (plugged is not null && !ModelUtil.TypeConversionIsLegal(ValidateExpression(plugged, context).ValueType, definition.ValueType))
            throw new ProgramValidationException($"Block \"{block.operation}\" has invalid block parameter type for parameter #{position}");
    }

    private static ProgramValidationException WrongNumber(PBlock block, string kind, int actual, int expected) =>
        new($"Block \"{block.operation}\" has wrong number of {kind} parameters ({actual} vs expected {expected})");
}
