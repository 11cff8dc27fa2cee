/*
 * Defines the block that stands for a lane inside a composite block. It takes no parameters, has
 * no lanes of its own, and is told apart by the number in its type name. One static interpreter
 * serves all such definitions.
 */
namespace Programming;

/// <summary>Inside a composite block: runs the blocks that were put into a lane of it.</summary>
internal sealed class StripParameterBlockDefinition : InstructionBlockDefinition
{
    public const int NumberOfStripsAllowed = 1;

    private const string TypeNamePrefix = "StripParameter-";

    private static readonly StripParameterInstructionInterpreter SharedInterpreter = new();

    /// <param name="parameterNr">From 1.</param>
    public StripParameterBlockDefinition(int parameterNr, Sprite? icon)
        : base(TypeNameFor(parameterNr), Category.Composite, BlockShape.Regular, [], false, parameterNr, PaletteVisibilityMode.OnlyCompositeEdit, 0, null)
    {
        ParameterNr = parameterNr;
        CanvasIcon = PaletteIcon = icon;
    }

    public int ParameterNr { get; }

    /// <summary>
    /// Bypasses the lookup by class name, which can't work here: the type name contains a hyphen.
    /// </summary>
    public override IInstructionInterpreter Interpreter => SharedInterpreter;

    /// <summary>
    /// Tests the prefix alone; what follows it isn't parsed.
    /// </summary>
    public static bool OwnsTypeName(string typeName) => typeName.StartsWith(TypeNamePrefix, StringComparison.Ordinal);

    public static string TypeNameFor(int parameterNr) => TypeNamePrefix + parameterNr;
}
