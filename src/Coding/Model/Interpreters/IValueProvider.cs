namespace Programming;

/// <summary>
/// Gives a value: none, a float, int or double, a bool, a string, a list of floats, or the member of an enumeration.
/// </summary>
public interface IValueProvider
{
    object? Evaluate(IValueReadAccess scope);

    /// <summary>Told every value that is read.</summary>
    Action<object?>? OnValueRead { get; set; }
}
