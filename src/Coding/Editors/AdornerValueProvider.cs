using Kivo.Logger;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>One value while it is edited.</summary>
public sealed class AdornerValueProvider
{
    private static readonly ILog Logger = LogManager.GetLogger<AdornerValueProvider>();

    private readonly Action<object?>? onUpdatedValue;
    private readonly Action<string, bool>? onUpdatedTemporaryValue;

    /// <param name="onUpdatedValue">Commits a value.</param>
    /// <param name="onUpdatedTemporaryValue">Shows a text, and is told whether its value can't be used as it is.</param>
    public AdornerValueProvider(
        Action<object?>? onUpdatedValue, Action<string, bool>? onUpdatedTemporaryValue, object? initialValue, object? defaultValue, float minValue, float maxValue)
    {
        (this.onUpdatedValue, this.onUpdatedTemporaryValue) = (onUpdatedValue, onUpdatedTemporaryValue);
        (Value, DefaultValue) = (initialValue, defaultValue);
        if (minValue > maxValue)
        {
            Logger.Info("MinValue is larger than MaxValue - but don't worry, we will switch them for you");
            (minValue, maxValue) = (maxValue, minValue);
        }

        (MinValue, MaxValue) = (minValue, maxValue);
    }

    public float MinValue { get; }

    public float MaxValue { get; }

    /// <summary>What a reset returns to.</summary>
    public object? DefaultValue { get; }

    /// <summary>The one accepted last.</summary>
    public object? Value { get; private set; }

    public bool ApproximatelyMinValue(float value) => value.Approximately(MinValue);

    public bool ApproximatelyMaxValue(float value) => value.Approximately(MaxValue);

    /// <param name="value">None for a text that means no value. Only floats are held within the range.</param>
    /// <param name="textValue">What is shown meanwhile; none for the value itself.</param>
    /// <param name="updateRawValueContinuously">Whether it is committed now, not only when the editor closes.</param>
    public void SetValue(object? value, string? textValue, bool updateRawValueContinuously)
    {
        var accepted = value is float number ? Math.Clamp(number, MinValue, MaxValue) : value;
        var problematic = accepted is null || !accepted.Equals(value);
        Value = accepted ?? Value;

        onUpdatedTemporaryValue?.Invoke(textValue ?? value?.ToString() ?? "", problematic);
        if (!problematic && updateRawValueContinuously)
            onUpdatedValue?.Invoke(Value);
    }

    /// <summary>Commits, whether or not anything has changed.</summary>
    public void Close() => onUpdatedValue?.Invoke(Value);
}
