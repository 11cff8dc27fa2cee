/*
 * Holds a literal that reads the same in any scope; SetValue stores it before calling OnNewValue,
 * so a listener that reads Value back finds the new one.
 */
namespace Programming;

/// <summary>A parameter's literal.</summary>
internal sealed class ConstantValue(object? value) : AbstractValueProvider, ISettableValueProvider
{
    public object? Value { get; private set; } = value;

    public Action<object?>? OnNewValue { get; set; }

    public override object? GetValue(IValueReadAccess scope) => Value;

    public void SetValue(object? newValue)
    {
        Value = newValue;
        OnNewValue?.Invoke(newValue);
    }
}
