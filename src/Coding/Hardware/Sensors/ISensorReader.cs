using KivoDeviceSDK;

namespace Programming;

/// <summary>An instruction whose work depends on what devices report.</summary>
internal interface ISensorReader
{
    /// <inheritdoc cref="IDataBlockDefinition.HardwareTypeIds"/>
    IReadOnlyList<IOType> HardwareTypeIds { get; }
}
