/*
 * Joins a block's parameter to the value it currently has: the provider in ActiveValue, or the
 * constant from the definition when there is none. Each typed reader evaluates that provider
 * through RawValue in the given scope and then converts the result. Listeners learn of changes to
 * the provider, the flavour and the snap preview through callbacks.
 */
namespace Programming;

public sealed partial class Parameter : IParameter
{
    private Action<bool>? onUsingDefaultVPChanged;
    private Action<bool>? onSnapPreview;
    private IValueProvider? activeValue;
    private ValueFlavour? valueFlavour;

    public Parameter(IParameterDefinition parameterDefinition, IBlock block, int position)
    {
        ArgumentNullException.ThrowIfNull(parameterDefinition);
        ParameterDefinition = parameterDefinition;
        Block = block;
        Position = position;
        DefaultValueProvider = new ConstantValue(parameterDefinition.DefaultValue.AsObjectValue());
    }

    public event Action<ValueFlavour?>? OnValueFlavourChanged;

    public IParameterDefinition ParameterDefinition { get; }

    public IBlock Block { get; }

    public int Position { get; }

    public ISettableValueProvider DefaultValueProvider { get; }

    /// <summary>
    /// Null and the default provider itself both count as the default, so going from one to the
    /// other still notifies listeners, with true both times.
    /// </summary>
    public bool IsUsingDefaultValue => activeValue is null || activeValue == DefaultValueProvider;

    public IValueProvider? ActiveValue
    {
        get => activeValue;
        set
        {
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
            // The type tested is that of the old flavour, which is also the new one's, as the two
            // are equal by then.
            if (value == valueFlavour && valueFlavour?.Type != ValueFlavourType.HubPort)
                return;

            valueFlavour = value;
            OnValueFlavourChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// Calls back at once with the present state, so a subscriber needs no separate first read.
    /// </summary>
    public void SubscribeOnUsingDefaultVPChanged(Action<bool> callback)
    {
        onUsingDefaultVPChanged += callback;
        callback(IsUsingDefaultValue);
    }

    public void SubscribeOnSnapPreview(Action<bool> callback) => onSnapPreview += callback;

    /// <summary>
    /// Listeners get false while a preview runs; when it ends they get true only if the default is
    /// in use.
    /// </summary>
    public void OnSnapPreviewChanged(bool started) => onSnapPreview?.Invoke(!started && IsUsingDefaultValue);

    public object? RawValue(IValueReadAccess scope) => (activeValue ?? DefaultValueProvider).Evaluate(scope);

    public float NumberValue(IValueReadAccess scope) => AsNumberValue(RawValue(scope));

    public int IntValue(IValueReadAccess scope) => RoundToInt(NumberValue(scope));

    public bool BooleanValue(IValueReadAccess scope) => AsBooleanValue(RawValue(scope));

    /// <summary>
    /// Unlike the other readers it converts nothing: a number gives null, not its digits.
    /// </summary>
    public string? StringValue(IValueReadAccess scope) => RawValue(scope) as string;

    public IReadOnlyList<float>? FloatArrayValue(IValueReadAccess scope) => AsFloatArrayValue(RawValue(scope));
}
