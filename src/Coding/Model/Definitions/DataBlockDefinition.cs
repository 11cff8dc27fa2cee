/*
 * Defines a data block whose value is computed by a provider class found by name. The definition
 * holds what all blocks of the type share, and CreateValue makes the provider for one block from
 * that block's parameters. The flavour rule is kept in a serializable wrapper and read back out of
 * it.
 */
using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming;

public sealed class DataBlockDefinition(
    string typeName,
    Category category,
    BlockShape shape,
    ParameterValueType valueType,
    IOutputValueFlavourRule outputValueFlavourRule,
    IEnumerable<ParameterDefinition> parameterDefinitions,
    bool showSingleParameterIcon,
    long order,
    PaletteVisibilityMode paletteVisibility,
    IReadOnlyList<string>? tags,
    IReadOnlyList<IOType> hardwareTypeIds)
    : SerializableBlockDefinition(typeName, category, shape, parameterDefinitions, showSingleParameterIcon, order, paletteVisibility, tags),
        IDataBlockDefinition
{
    private static readonly ILog Logger = LogManager.GetLogger<DataBlockDefinition>();

    private readonly SerializableOutputValueFlavourRule serializableValueFlavourRule = new(outputValueFlavourRule);

    public ParameterValueType ValueType { get; } = valueType;

    public IOutputValueFlavourRule OutputValueFlavourRule => serializableValueFlavourRule.Rule;

    public IReadOnlyList<IOType> HardwareTypeIds { get; } = hardwareTypeIds;

    /// <summary>
    /// The class name is derived from TypeName and "Value", so renaming a block type means renaming
    /// its provider too. If none is found, an error is logged and the DataBlock is still made, but
    /// without a provider.
    /// </summary>
    public IValueProvider? CreateValue(IReadOnlyList<IParameter> parameters)
    {
        var className = InterpreterRegistry.ClassName(TypeName, "Value");
        if (InterpreterRegistry.CreateValue(className, parameters) is { } provider)
            return provider;

        Logger.Error("Did not find a value provider named " + className);
        return null;
    }
}
