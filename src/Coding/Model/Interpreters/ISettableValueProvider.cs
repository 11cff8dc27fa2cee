namespace Programming;

public interface ISettableValueProvider : IValueProvider
{
    object? Value { get; }

    void SetValue(object? value);

    /// <summary>Told every value that is set, an equal one too.</summary>
    Action<object?>? OnNewValue { get; set; }
}
