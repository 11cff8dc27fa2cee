/*
 * Describes a block type that runs as an instruction, and finds its interpreter through
 * InterpreterRegistry when it is first asked for. Subclasses either reuse Find with another suffix
 * or override Interpreter.
 */
using Kivo.Logger;

namespace Programming;

public class InstructionBlockDefinition(
    string typeName,
    Category category,
    BlockShape shape,
    IEnumerable<ParameterDefinition> parameterDefinitions,
    bool showSingleParameterIcon,
    long order,
    PaletteVisibilityMode paletteVisibility,
    int numberOfInnerSequences,
    IReadOnlyList<string>? tags)
    : SerializableBlockDefinition(typeName, category, shape, parameterDefinitions, showSingleParameterIcon, order, paletteVisibility, tags),
        IInstructionBlockDefinition
{
    private static readonly ILog Logger = LogManager.GetLogger<InstructionBlockDefinition>();

    private IInstructionInterpreter? interpreter;

    public int NumberOfInnerSequences { get; } = numberOfInnerSequences;

    /// <summary>
    /// Only a success is kept: after a failure the field stays null, so the next read searches and
    /// logs again.
    /// </summary>
    public virtual IInstructionInterpreter? Interpreter =>
        interpreter ??= Find<IInstructionInterpreter>("Instruction", "Failed to find Instruction with class name ");

    /// <summary>
    /// A missing or abstract class gives null, but a class that isn't a T throws
    /// InvalidCastException.
    /// </summary>
    private protected T? Find<T>(string suffix, string failure)
        where T : class
    {
        var className = InterpreterRegistry.ClassName(TypeName, suffix);
        if (InterpreterRegistry.Create(className) is { } found)
            return (T)found;

        Logger.Error(failure + className);
        return null;
    }
}
