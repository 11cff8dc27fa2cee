/*
 * Describes one parameter of a block type: its value type, default, limits and flavour rule. The
 * constructor fills in what is left out and checks the default against the value type. ActualMin
 * and ActualMax then narrow the definition's own limits by those of a flavour.
 */
namespace Programming;

public sealed class ParameterDefinition : IParameterDefinition
{
    /// <summary>
    /// Setting ValueFlavourRule replaces this wrapper as a whole; reading it unwraps the rule.
    /// </summary>
    private SerializableParameterValueFlavourRule serializableValueFlavourRule;

    /// <param name="valueFlavourRule">Without one, the values are <see cref="ValueFlavour.Plain"/>.</param>
    /// <param name="defaultValue">Without one, it is 0, false or the empty text.</param>
    /// <exception cref="ArgumentException">The default value isn't of the value type.</exception>
    public ParameterDefinition(
        string name,
        ParameterValueType valueType,
        string sliderFillArea = "",
        IParameterValueFlavourRule? valueFlavourRule = null,
        object? defaultValue = null,
        float? minValue = null,
        float? maxValue = null,
        string customFlavourIconPath = "")
    {
        ArgumentNullException.ThrowIfNull(name);
        Name = name;
        ValueType = valueType;
        SliderFillArea = sliderFillArea;
        serializableValueFlavourRule = new(valueFlavourRule ?? new ConstantValueFlavourRule(ValueFlavour.Plain));
        // The check runs only here, so whoever sets ValueType or DefaultValue later must keep the
        // two matching.
        DefaultValue = CheckedValue(valueType, defaultValue ?? DefaultFor(valueType));
        MinValue = minValue;
        MaxValue = maxValue;
        CustomFlavourIconPath = customFlavourIconPath;
    }

    public string Name { get; set; }

    public string SliderFillArea { get; set; }

    public ParameterValueType ValueType { get; set; }

    public IParameterValueFlavourRule ValueFlavourRule
    {
        get => serializableValueFlavourRule.Rule;
        set => serializableValueFlavourRule = new(value);
    }

    public ProgramValue DefaultValue { get; set; }

    public float? MinValue { get; set; }

    public float? MaxValue { get; set; }

    public string CustomFlavourIconPath { get; set; }

    public void SetValueFlavourRule(IParameterValueFlavourRule rule) => ValueFlavourRule = rule;

    /// <summary>
    /// The higher of the two lower limits wins: a MinValue of 5 under a flavour that starts at 0
    /// gives 5. Without a MinValue the flavour's limit stands.
    /// </summary>
    public float ActualMin(ValueFlavour valueFlavour) =>
        MathF.Max(MinValue ?? float.NegativeInfinity, Convert.ToSingle(valueFlavour.MinValue));

    /// <summary>
    /// The lower of the two upper limits wins: a MaxValue of 50 under a flavour that ends at 100
    /// gives 50.
    /// </summary>
    public float ActualMax(ValueFlavour valueFlavour) =>
        MathF.Min(MaxValue ?? float.PositiveInfinity, Convert.ToSingle(valueFlavour.MaxValue));

    public override string ToString() => $"ParameterDef: {Name}, {ValueType}";

    /// <summary>
    /// The null for other value types makes CheckedValue throw, so such a parameter can't be made.
    /// </summary>
    private static object? DefaultFor(ParameterValueType valueType) => valueType switch
    {
        ParameterValueType.Number => 0,
        ParameterValueType.Boolean => false,
        ParameterValueType.String => "",
        _ => null,
    };

    /// <summary>
    /// Numbers pass in four types because defaults read from JSON arrive as long or double, while
    /// DefaultFor gives an int. Null matches no case and throws.
    /// </summary>
    private static ProgramValue CheckedValue(ParameterValueType valueType, object? value) => (valueType, value) switch
    {
        (ParameterValueType.Number, int or long or float or double)
            or (ParameterValueType.String, string)
            or (ParameterValueType.Boolean, bool) => new ProgramValue(valueType, value),
        _ => throw new ArgumentException($"{value} is not a {valueType} but a {value?.GetType().Name}"),
    };
}
