/*
 * Passes the block's parameters on to the subclass's own GetValue. The list is copied at
 * construction, and Dependencies is a lazy query, so each enumeration reads the providers active
 * then.
 */
namespace Programming;

/// <summary>Computes a value from all of the block's parameters.</summary>
internal abstract class TernaryOperatorValue(IReadOnlyList<IParameter> operands) : AbstractValueProvider, IMultiParameterValue, IValueProviderDependent
{
    private readonly IParameter[] operands = [.. operands];

    public IEnumerable<IValueProvider?> Dependencies => operands.Select(operand => operand.ActiveValue);

    public sealed override object? GetValue(IValueReadAccess scope) => GetValue(operands, scope);

    protected abstract object? GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope);
}
