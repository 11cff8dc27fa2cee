namespace Programming;

/// <summary>The scope in which the canvas of a reporter block gives its value.</summary>
internal sealed class EvaluationScope(
    ExecutionScopeTemplate template, IReadOnlyList<IParameter>? parameterSources, IValueReadAccess parameterScope)
    : AbstractBlockScope(template, parameterSources, parameterScope)
{
    private readonly IDataBlock? rootExpression = template.RootExpression;

    public object? EvaluateRootExpression() => RecursionDepthIsValid ? rootExpression?.ParameterValueProvider?.Evaluate(this) : null;
}
