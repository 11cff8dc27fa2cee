/*
 * Turns the operation name stored in a block into its definition, or ends the check with an
 * exception. Reporters come in through ValidateOperation, instructions through
 * ValidateInstructionOperation, which also demands the right kind. Both rely on ResolveOperation,
 * so compositeBlocksByName must be filled before the first canvas is checked. Warnings gather in
 * the shared list and don't stop the check.
 */
namespace Programming.ProgramValidation;

internal sealed partial class ProgramValidator
{
    private const string ObsoleteTag = "obsolete";

    private IInstructionBlockDefinition ValidateInstructionOperation(string operation, CanvasContext? context) =>
        ValidateOperation(operation, context) as IInstructionBlockDefinition
            ?? throw new ProgramValidationException($"Not an instruction block: \"{operation}\"");

    private IBlockDefinition ValidateOperation(string operation, CanvasContext? context)
    {
        var definition = ResolveOperation(operation, context);
        if (definition.Tags.Contains(ObsoleteTag))
            warnings.Add("Reference to obsolete block: '" + definition.TypeName + "'");
        return definition;
    }

    private IBlockDefinition ResolveOperation(string operation, CanvasContext? context)
    {
        var catalogue = BlockModelFactory.DefinitionManager;
        // A library name is settled here: when the library lacks it, the check fails without a
        // look at the project's own blocks.
        if (ModelUtil.TypeNameIsLibraryBlock(operation))
            return catalogue.GetLibraryBlockDefinition(operation) switch
            {
                null => throw UnknownBlock(operation),
                ErroneousCompositeBlockDefinition { Exception: var error } => throw new ProgramValidationException(
                    $"Library block \"{operation}\" had an error. \n{error.GetType().Name}: {error.Message}", error),
                var found => found,
            };

        // Looked up before the built-in blocks, so a project's block hides a built-in one of the
        // same name.
        if (compositeBlocksByName.TryGetValue(operation, out var composite))
            return composite;
        if (catalogue.GetBuiltinBlockDefinition(operation) is { } builtin)
            return builtin;

        var special = catalogue.GetSpecialBlockDefinition(operation) ?? throw UnknownBlock(operation);
        return SpecialBlockIsAvailable(special, context)
            ? special
            : throw new ProgramValidationException($"Block is not available in this context: \"{operation}\"");
    }

    /// <summary>
    /// The null test comes first, so the main canvas refuses a special block of whatever type
    /// before the switch can throw.
    /// </summary>
    private static bool SpecialBlockIsAvailable(IBlockDefinition definition, CanvasContext? context) => context is not null && definition switch
    {
        ParameterDataBlockDefinition parameter => ParameterBlockIsAvailable(parameter, context),
        StripParameterBlockDefinition strip => StripBlockIsAvailable(strip, context),
        _ => throw new NotImplementedException("Unknown special block type: " + definition.TypeName),
    };

    /// <summary>
    /// ParameterNr counts from 1. With two parameters, 2 reads index 1, while 0 and 3 read the
    /// indexes -1 and 2, where ElementAtOrDefault finds nothing.
    /// </summary>
    private static bool ParameterBlockIsAvailable(ParameterDataBlockDefinition definition, CanvasContext context) =>
        context.Parameters.ElementAtOrDefault(definition.ParameterNr - 1) is { } parameter
        && ModelUtil.ParameterValueTypeFor(parameter.type) == definition.ValueType;

    private static bool StripBlockIsAvailable(StripParameterBlockDefinition definition, CanvasContext context) =>
        definition.ParameterNr >= 1 && definition.ParameterNr <= context.NumberOfInnerParameters;

    private static ProgramValidationException UnknownBlock(string operation) => new($"Unknown block: \"{operation}\"");
}
