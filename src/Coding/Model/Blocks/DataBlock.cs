/*
 * Ties a data block to its definition and to the provider of its value. The constructor has the
 * definition create that provider over the block's parameters, while value type and flavour rule
 * are read through the definition. DataOutBehaviour looks up the provider in the block at each
 * access, so a provider set later is the one that a parameter gets.
 */
using Modules.SnapSystem;

namespace Programming.Blocks;

public sealed class DataBlock : Block, IDataBlock
{
    public DataBlock(IDataBlockDefinition definition)
        : base(definition)
    {
        ParameterValueProvider = definition.CreateValue(Parameters);
        OutBehaviour = new DataOutBehaviour(this);
    }

    public IDataBlockDefinition DataBlockDefinition => (IDataBlockDefinition)Definition;

    public DataOutBehaviour OutBehaviour { get; }

    public IValueProvider? ParameterValueProvider { get; set; }

    public ParameterValueType ValueType => DataBlockDefinition.ValueType;

    public ValueFlavour CurrentValueFlavour => ValueFlavourManager.Instance.CalculateOutputValueFlavour(this);

    public IOutputDisplay? OutputDisplay { get; set; }

    public IOutputValueFlavourRule ValueFlavourRule => DataBlockDefinition.OutputValueFlavourRule;

    public bool IsRootOfExpression => !GetTopSnapPoint().IsConnected;

    /// <summary>
    /// The block must have a snap point of this name: IsRootOfExpression dereferences the result
    /// without a check.
    /// </summary>
    public SnapPoint GetTopSnapPoint() => GetSnapPointByName(BlockModelFactory.OutputSnapPointName)!;

    /// <summary>Offers the block's value to the parameter that it is plugged into.</summary>
    public sealed class DataOutBehaviour(DataBlock source) : DataKnobBehaviour
    {
        public override ParameterValueType Datatype => source.ValueType;

        public override IDataBlock Block => source;

        public override IValueProvider? KnobValue => source.ParameterValueProvider;
    }
}
