namespace Programming;

/// <summary>
/// Finds what runs a block type: its class is named after it and stands in the namespace of the atomic blocks, and that
/// alone registers it.
/// </summary>
internal static class InterpreterRegistry
{
    /// <param name="suffix">"Instruction", "TriggerInterpreter" or "Value".</param>
    public static string ClassName(string blockTypeName, string suffix) => $"Programming.AtomicBlocks.{blockTypeName}{suffix}";

    public static object? Create(string className) => Find(className) is { } type ? Activator.CreateInstance(type) : null;

    /// <summary>Hands the value those of the block's parameters that its class asks for.</summary>
    public static IValueProvider? CreateValue(string className, IReadOnlyList<IParameter> parameters)
    {
        if (Find(className) is not { } type)
            return null;

        object[] operands = type switch
        {
            _ when type.IsAssignableTo(typeof(IUnaryOperatorValue)) => [parameters[0]],
            _ when type.IsAssignableTo(typeof(IBinaryOperatorValue)) => [parameters[0], parameters[1]],
            _ when type.IsAssignableTo(typeof(IMultiParameterValue)) => [parameters],
            _ => [],
        };
        return (IValueProvider)Activator.CreateInstance(type, operands)!;
    }

    private static Type? Find(string className) =>
        typeof(InterpreterRegistry).Assembly.GetType(className) is { IsAbstract: false } type ? type : null;
}
