using KivoDeviceSDK;

namespace Programming;

/// <summary>An instruction whose work depends on what devices report.</summary>
public interface ISensorReader
{
    /// <inheritdoc cref="IDataBlockDefinition.HardwareTypeIds"/>
    IReadOnlyList<IOType> HardwareTypeIds { get; }
}
