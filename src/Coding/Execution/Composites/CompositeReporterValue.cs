using Programming.Persistence;

namespace Programming;

/// <summary>The value of a reporter that was built from other blocks.</summary>
internal sealed class CompositeReporterValue(CompositeReporterDefinition definition, IReadOnlyList<IParameter> parameters) : AbstractValueProvider
{
    private readonly IParameter[] parameters = [.. parameters];
    private ExecutionScopeTemplate? scopeTemplate;
    private IValueReadAccess? parentScope;
    private EvaluationScope? scope;

    public override object? GetValue(IValueReadAccess callerScope)
    {
        var guard = callerScope.Environment.RecursionGuard;
        if (!guard.TryEnter())
            return null;

        try
        {
            return ScopeWithin(callerScope).EvaluateRootExpression();
        }
        finally
        {
            guard.Leave();
        }
    }

    private EvaluationScope ScopeWithin(IValueReadAccess callerScope)
    {
        if (scope is null || callerScope != parentScope)
        {
            parentScope = callerScope;
            scopeTemplate ??= MakeTemplate();
            scope = new EvaluationScope(scopeTemplate, parameters, callerScope);
        }

        return scope;
    }

    private ExecutionScopeTemplate MakeTemplate()
    {
        var expression = definition.RootExpression is { } record ? ProjectDeserializer.InstanceForVisibleCanvas.DeserializePDataBlock(record) : null;
        ValueFlavourUpdater.SettleUnseen([expression]);
        return ExecutionScopeTemplate.Create([], expression is null ? [] : [expression], definition.TypeName);
    }
}
