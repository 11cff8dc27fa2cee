/*
 * Describes a block type that starts a program strip, with an interpreter found under the suffix
 * "TriggerInterpreter". Both interpreter properties give the same object.
 */
namespace Programming;

internal sealed class TriggerBlockDefinition(
    string typeName,
    Category category,
    BlockShape shape,
    IEnumerable<ParameterDefinition> parameterDefinitions,
    bool showSingleParameterIcon,
    long order,
    PaletteVisibilityMode paletteVisibility,
    int numberOfInnerSequences,
    IReadOnlyList<string>? tags)
    : InstructionBlockDefinition(
        typeName, category, shape, parameterDefinitions, showSingleParameterIcon, order, paletteVisibility, numberOfInnerSequences, tags),
        ITriggerBlockDefinition
{
    private ITriggerInterpreter? interpreter;

    /// <summary>
    /// Replaces the base lookup, so no class with the suffix "Instruction" is needed for a trigger.
    /// </summary>
    public override IInstructionInterpreter? Interpreter => TriggerInterpreter;

    /// <summary>
    /// A failed search isn't remembered and is repeated on the next read.
    /// </summary>
    public ITriggerInterpreter? TriggerInterpreter =>
        interpreter ??= Find<ITriggerInterpreter>("TriggerInterpreter", "Failed to find Trigger Interpreter with class name ");
}
