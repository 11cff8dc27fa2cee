namespace Programming;

/// <summary>What the enclosing composite block was given for a parameter.</summary>
/// <param name="parameterNr">From 1.</param>
internal sealed class ParameterValue(int parameterNr) : AbstractValueProvider
{
    public override object? GetValue(IValueReadAccess scope) => scope.EvaluateParameterSource(parameterNr);
}
