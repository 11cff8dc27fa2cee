using KivoDeviceSDK;

namespace Programming;

public interface IDataBlockDefinition : IBlockDefinition
{
    ParameterValueType ValueType { get; }

    IOutputValueFlavourRule OutputValueFlavourRule { get; }

    /// <summary>Makes what gives the value of one block. None, with an error in the log, when there is no such class.</summary>
    IValueProvider? CreateValue(IReadOnlyList<IParameter> parameters);

    /// <summary>The devices that such blocks read: their values are subscribed while a program has one.</summary>
    IReadOnlyList<IOType> HardwareTypeIds { get; }
}
