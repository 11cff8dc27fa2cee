/*
 * Separates computing a value from announcing it: subclasses supply GetValue, and Evaluate passes
 * its result to OnValueRead before returning it.
 */
namespace Programming;

internal abstract class AbstractValueProvider : IValueProvider
{
    public virtual Action<object?>? OnValueRead { get; set; }

    public virtual object? Evaluate(IValueReadAccess scope)
    {
        var value = GetValue(scope);
        OnValueRead?.Invoke(value);
        return value;
    }

    public abstract object? GetValue(IValueReadAccess scope);
}
