/*
 * Evaluates a reporter's own expression each time its value is asked for, with the caller's
 * parameters at hand. GetValue passes the recursion guard, gets a scope from ScopeWithin and
 * evaluates the root expression there. Template and scope are kept between calls, and are rebuilt
 * only when the definition's expression or the calling scope changes.
 */
using Programming.Persistence;

namespace Programming;

/// <summary>The value of a reporter that was built from other blocks.</summary>
internal sealed class CompositeReporterValue(CompositeReporterDefinition definition, IReadOnlyList<IParameter> parameters) : AbstractValueProvider
{
    private readonly IParameter[] parameters = [.. parameters];
    private ExecutionScopeTemplate? scopeTemplate;

    /// <summary>What the template was made of. A canvas that is saved anew gets another one.</summary>
    private PDataBlock? templateExpression;

    private IValueReadAccess? parentScope;
    private EvaluationScope? scope;

    public override object? GetValue(IValueReadAccess callerScope)
    {
        var guard = callerScope.Environment.RecursionGuard;
        // Entered outside the try, so a refused entry, which yields null, is not matched by a
        // Leave.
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
        var rootExpression = definition.RootExpression;
        // The null test is needed for a reporter without an expression, since null would equal the
        // initial templateExpression and no template would be made. The scope is dropped too, as
        // it belongs to the old template.
        if (scopeTemplate is null || templateExpression != rootExpression)
            (scopeTemplate, templateExpression, scope) = (MakeTemplate(rootExpression), rootExpression, null);

        if (scope is null || callerScope != parentScope)
        {
            parentScope = callerScope;
            scope = new EvaluationScope(scopeTemplate, parameters, callerScope);
        }

        return scope;
    }

    private ExecutionScopeTemplate MakeTemplate(PDataBlock? rootExpression)
    {
        var expression = rootExpression is null ? null : ProjectDeserializer.InstanceForVisibleCanvas.DeserializePDataBlock(rootExpression);
        ValueFlavourUpdater.SettleUnseen([expression]);
        return ExecutionScopeTemplate.Create([], expression is null ? [] : [expression], definition.TypeName);
    }
}
