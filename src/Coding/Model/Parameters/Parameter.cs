/*
 * Resolves what a block's parameter is worth at the moment of reading. RawValue evaluates the
 * active provider, or the literal while there is none, and the typed readers pass the result
 * through the static conversions. The ActiveValue and ValueFlavour setters store first and notify
 * afterwards, so subscribers that read back see the new state.
 */
using System.Globalization;
using Kivo.Logger;

namespace Programming;

/// <remarks>Reading a value never fails: one that doesn't fit leaves a warning and counts as 0, false or an empty list.</remarks>
internal sealed class Parameter : IParameter
{
    private Action<bool>? onUsingDefaultVPChanged;
    private Action<bool>? onSnapPreview;
    private IValueProvider? activeValue;
    private ValueFlavour? valueFlavour;

    private static readonly ILog Logger = LogManager.GetLogger<Parameter>();

    public Parameter(IParameterDefinition parameterDefinition, IBlock block, int position)
    {
        ArgumentNullException.ThrowIfNull(parameterDefinition);
        ParameterDefinition = parameterDefinition;
        Block = block;
        Position = position;
        // The literal starts as the definition's default, boxed as a float, bool or string, or as
        // null for an undefined type.
        DefaultValueProvider = new ConstantValue(parameterDefinition.DefaultValue.AsObjectValue());
    }

    public event Action<ValueFlavour?>? OnValueFlavourChanged;

    public IParameterDefinition ParameterDefinition { get; }

    public IBlock Block { get; }

    public int Position { get; }

    public ISettableValueProvider DefaultValueProvider { get; }

    /// <summary>
    /// Unplugging makes the literal itself the active value, so it counts both then and while
    /// nothing has been plugged in yet.
    /// </summary>
    public bool IsUsingDefaultValue => activeValue is null || activeValue == DefaultValueProvider;

    public IValueProvider? ActiveValue
    {
        get => activeValue;
        set
        {
            // Setting the same provider again stays silent. Exchanging one block for another does
            // notify, although the answer is false both times.
            if (value == activeValue)
                return;

            activeValue = value;
            onUsingDefaultVPChanged?.Invoke(IsUsingDefaultValue);
        }
    }

    /// <summary>
    /// Equal flavours change nothing, except for ports: the range that a port takes over from the blocks around it can
    /// change all the same.
    /// </summary>
    public ValueFlavour? ValueFlavour
    {
        get => valueFlavour;
        set
        {
            if (value == valueFlavour && valueFlavour?.Type != ValueFlavourType.HubPort)
                return;

            valueFlavour = value;
            // The literal is clamped before the event goes out, so listeners hear of the flavour
            // only once that is done. Without a flavour there is no range to clamp to.
            if (value is not null)
                ValueRange.ClampValueToFlavourRange(this, value);
            OnValueFlavourChanged?.Invoke(value);
        }
    }

    public void SubscribeOnUsingDefaultVPChanged(Action<bool> callback)
    {
        onUsingDefaultVPChanged += callback;
        callback(IsUsingDefaultValue);
    }

    /// <summary>
    /// Unlike the other subscription, this one doesn't call back at once.
    /// </summary>
    public void SubscribeOnSnapPreview(Action<bool> callback) => onSnapPreview += callback;

    /// <summary>
    /// A starting preview sends false, whatever is plugged in. An ending one sends true only if the
    /// literal counts again.
    /// </summary>
    public void OnSnapPreviewChanged(bool started) => onSnapPreview?.Invoke(!started && IsUsingDefaultValue);

    public object? RawValue(IValueReadAccess scope) => (activeValue ?? DefaultValueProvider).Evaluate(scope);

    public float NumberValue(IValueReadAccess scope) => AsNumberValue(RawValue(scope));

    public int IntValue(IValueReadAccess scope) => RoundToInt(NumberValue(scope));

    public bool BooleanValue(IValueReadAccess scope) => AsBooleanValue(RawValue(scope));

    /// <summary>
    /// Numbers and booleans aren't turned into text here and give null; Fit is what converts them.
    /// </summary>
    public string? StringValue(IValueReadAccess scope) => RawValue(scope) as string;

    public IReadOnlyList<float>? FloatArrayValue(IValueReadAccess scope) => AsFloatArrayValue(RawValue(scope));

    /// <summary>Converted to what a parameter of that type takes.</summary>
    public static object? Fit(object? value, ParameterValueType type) => type switch
    {
        ParameterValueType.Number => AsNumberValue(value),
        ParameterValueType.Boolean => AsBooleanValue(value),
        ParameterValueType.String => value?.ToString(),
        _ => value,
    };

    /// <summary>Always finite.</summary>
    public static float AsNumberValue(object? value) => value switch
    {
        float number => Finite(number),
        null => 0,
        bool truth => truth ? 1 : 0,
        _ when IsNumber(value) => Finite(Convert.ToSingle(value, CultureInfo.InvariantCulture)),
        _ => Misfit(value, "number", 0f),
    };

    /// <summary>
    /// A number is true when its size exceeds float.Epsilon: 0.5 and −3 are true, 0 is false. NaN
    /// is false too, because AsNumberValue has made it 0 by then.
    /// </summary>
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

    /// <summary>
    /// A list is handed on itself, not copied. A single value becomes a list of one, so 2.5 gives
    /// [2.5] and true gives [1]. Null stays null, whereas a misfit such as a text gives an empty
    /// list.
    /// </summary>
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

    /// <summary>
    /// NaN needs its own test because Math.Clamp lets it through. A double such as 1e300 becomes
    /// infinity as a float and ends here as float.MaxValue.
    /// </summary>
    private static float Finite(float number) => float.IsNaN(number) ? 0 : Math.Clamp(number, float.MinValue, float.MaxValue);

    /// <summary>
    /// Callers must have dealt with null before, since the type's name goes into the warning.
    /// </summary>
    private static T Misfit<T>(object value, string wanted, T standIn)
    {
        Logger.Warn($"Cannot cast parameter with type {value.GetType().Name} to {wanted}");
        return standIn;
    }
}
