/*
 * Defines a composite block that reports a value. CreateValue gives each caller a
 * CompositeReporterValue over its own parameters, which can reach the block's expression through
 * this definition.
 */
using KivoDeviceSDK;
using Programming.Persistence;

namespace Programming;

internal sealed class CompositeReporterDefinition(PCompositeBlockDefinition record)
    : AbstractCompositeBlockDefinition(record, OnlyShape(record, BlockShape.RegularData, "reporter")), IDataBlockDefinition
{
    /// <summary>
    /// Fixed at construction, which fails if the record has no output type. The flavour rule below
    /// is instead built from the record at each reading, so it follows UpdateOutputFlavour.
    /// </summary>
    public ParameterValueType ValueType { get; } = ModelUtil.ParameterValueTypeFor(
        record.outputType ?? throw new InvalidOperationException($"The reporter \"{record.folder}\" has no output type."));

    public IOutputValueFlavourRule OutputValueFlavourRule => new ConstantValueFlavourRule(SerializableBlockDefinition.OutputFlavour);

    public IReadOnlyList<IOType> HardwareTypeIds { get; set; } = [];

    /// <summary>What gives the block's value; none while its canvas is empty.</summary>
    public PDataBlock? RootExpression => SerializableBlockDefinition.canvas.positionedDataBlocks.FirstOrDefault()?.PositionedObject;

    public IValueProvider CreateValue(IReadOnlyList<IParameter> parameters) => new CompositeReporterValue(this, parameters);
}
