namespace Programming.Blocks;

public sealed partial class DataBlock
{
    /// <summary>Offers the block's value to the parameter that it is plugged into.</summary>
    public sealed class DataOutBehaviour(DataBlock source) : DataKnobBehaviour
    {
        public override ParameterValueType Datatype => source.ValueType;

        public override IDataBlock Block => source;

        public override IValueProvider? KnobValue => source.ParameterValueProvider;
    }
}
