namespace Programming;

/// <summary>The scope of a running composite block, or of the whole canvas.</summary>
public abstract class AbstractBlockScope : IValueReadAccess
{
    /// <summary>A scope that is nested so deeply stays empty, which ends the recursion of blocks that use themselves.</summary>
    public const ushort RecursionDepthLimit = 100;

    private readonly IReadOnlyList<IParameter>? parameterSources;
    private readonly IValueReadAccess parameterScope;

    /// <param name="parameterSources">Those of the block that opens the scope.</param>
    /// <param name="parameterScope">The scope in which these are read: the caller's.</param>
    protected AbstractBlockScope(ExecutionScopeTemplate template, IReadOnlyList<IParameter>? parameterSources, IValueReadAccess parameterScope)
    {
        this.parameterSources = parameterSources;
        this.parameterScope = parameterScope;
        ScopeName = template.ScopeName;
        ScopeDepth = (ushort)(parameterScope.ScopeDepth + 1);
        GlobalVariableScope = parameterScope.GlobalVariableScope;
        if (!RecursionDepthIsValid)
            Environment.RecursionGuard.Report();
    }

    public ushort ScopeDepth { get; }

    public ExecutionEnvironment Environment => parameterScope.Environment;

    public IVariableScope LocalVariableScope { get; } = new VariableScope();

    public IVariableScope GlobalVariableScope { get; }

    public string? ScopeName { get; }

    protected bool RecursionDepthIsValid => ScopeDepth < RecursionDepthLimit;

    public object? EvaluateParameterSource(int parameterNr)
    {
        if (ParameterSource(parameterNr) is not { } parameter)
            return null;

        var isNumber = parameter.ValueFlavour is not null && parameter.ParameterDefinition.ValueType == ParameterValueType.Number;
        return isNumber ? parameter.NumberValue(parameterScope) : parameter.RawValue(parameterScope);
    }

    private IParameter? ParameterSource(int parameterNr) =>
        parameterNr > 0 && parameterNr <= parameterSources?.Count ? parameterSources[parameterNr - 1] : null;
}
