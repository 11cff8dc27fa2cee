/*
 * Defines the reporter that passes on a composite block's argument. The constructor builds the
 * type name from the parameter number and value type, and CreateValue hands the number on to a
 * ParameterValue.
 */
using KivoDeviceSDK;

namespace Programming;

/// <summary>Inside a composite block: the value that the block is given for one of its parameters.</summary>
internal sealed class ParameterDataBlockDefinition : SerializableBlockDefinition, IDataBlockDefinition
{
    private const string TypeNamePrefix = "Parameter-";

    /// <param name="parameterNr">From 1.</param>
    public ParameterDataBlockDefinition(int parameterNr, ParameterValueType valueType, Sprite? icon)
        : base(TypeNameFor(parameterNr, valueType), Category.Composite, BlockShape.RegularData, [], false, parameterNr, PaletteVisibilityMode.OnlyCompositeEdit, null)
    {
        ParameterNr = parameterNr;
        ValueType = valueType;
        // A null icon leaves both getters to fall back on IconName.
        CanvasIcon = PaletteIcon = icon;
    }

    public int ParameterNr { get; }

    public ParameterValueType ValueType { get; }

    public IOutputValueFlavourRule OutputValueFlavourRule => new ConstantValueFlavourRule(ValueFlavour.Plain);

    public IReadOnlyList<IOType> HardwareTypeIds { get; } = [];

    /// <summary>
    /// Tests the prefix alone, not the letter or number after it.
    /// </summary>
    public static bool OwnsTypeName(string typeName) => typeName.StartsWith(TypeNamePrefix, StringComparison.Ordinal);

    /// <summary>
    /// Number and 2 give "Parameter-N2". A value type without a letter here throws, which also
    /// stops the constructor.
    /// </summary>
    public static string TypeNameFor(int parameterNr, ParameterValueType valueType) => TypeNamePrefix + valueType switch
    {
        ParameterValueType.Number => "N",
        ParameterValueType.Boolean => "B",
        ParameterValueType.String => "S",
        _ => throw new ArgumentException(valueType.ToString()),
    } + parameterNr;

    /// <summary>
    /// The given parameters are ignored, as this definition declares none.
    /// </summary>
    public IValueProvider CreateValue(IReadOnlyList<IParameter> parameters) => new ParameterValue(ParameterNr);
}
