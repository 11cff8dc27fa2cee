using System.Globalization;
using Kivo.Logger;

namespace Programming;

/// <summary>
/// Reads program values as what a block needs. Nothing here fails: a value that doesn't fit leaves a warning and counts
/// as 0, false or an empty list.
/// </summary>
public sealed partial class Parameter
{
    private static readonly ILog Logger = LogManager.GetLogger<Parameter>();

    /// <summary>Always finite.</summary>
    public static float AsNumberValue(object? value) => value switch
    {
        float number => Finite(number),
        null => 0,
        bool truth => truth ? 1 : 0,
        _ when IsNumber(value) => Finite(Convert.ToSingle(value, CultureInfo.InvariantCulture)),
        _ => Misfit(value, "number", 0f),
    };

    public static bool AsBooleanValue(object? value)
    {
        switch (value)
        {
            case null:
                return false;
            case bool truth:
                return truth;
            case float or int or double:
                return MathF.Abs(AsNumberValue(value)) > float.Epsilon;
            default:
                Logger.Warn("Cannot cast object parameter to boolean");
                return false;
        }
    }

    public static IReadOnlyList<float>? AsFloatArrayValue(object? value) => value switch
    {
        null => null,
        IReadOnlyList<float> numbers => numbers,
        bool or float or int or double => [AsNumberValue(value)],
        _ => Misfit<IReadOnlyList<float>>(value, "Vector2", []),
    };

    /// <inheritdoc cref="Rounding.HalfAwayFromZero"/>
    public static int RoundToInt(float value) => Rounding.HalfAwayFromZero(value);

    /// <summary>To a whole number of any size, halves away from zero.</summary>
    public static float Round(float value) => (float)Rounding.ToWhole(value);

    /// <summary>The item of an enumeration that a value stands for.</summary>
    internal static int AsItemValue(object? value) => value as int? ?? Rounding.TowardsZero(AsNumberValue(value));

    /// <summary>A number of any width, or the member of an enumeration.</summary>
    internal static bool IsNumber(object value) => Type.GetTypeCode(value.GetType()) is >= TypeCode.SByte and <= TypeCode.Decimal;

    private static float Finite(float number) => float.IsNaN(number) ? 0 : Math.Clamp(number, float.MinValue, float.MaxValue);

    private static T Misfit<T>(object value, string wanted, T standIn)
    {
        Logger.Warn($"Cannot cast parameter with type {value.GetType().Name} to {wanted}");
        return standIn;
    }
}
