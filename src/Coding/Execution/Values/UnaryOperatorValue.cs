/*
 * Passes its one parameter on to the subclass's own GetValue, and names the provider active in it
 * when Dependencies is read.
 */
namespace Programming;

/// <summary>Computes a value from one parameter.</summary>
internal abstract class UnaryOperatorValue(IParameter operand) : AbstractValueProvider, IUnaryOperatorValue, IValueProviderDependent
{
    public IEnumerable<IValueProvider?> Dependencies => [operand.ActiveValue];

    public sealed override object? GetValue(IValueReadAccess scope) => GetValue(operand, scope);

    protected abstract object? GetValue(IParameter operand, IValueReadAccess scope);
}
