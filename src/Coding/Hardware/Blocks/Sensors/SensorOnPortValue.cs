using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the values that one kind of sensor has.</summary>
internal abstract class SensorOnPortValue(IReadOnlyList<IParameter> operands, SensorNumber number, DevicePort? internalPort = null)
    : AbstractAddressablePortValueProvider(operands, internalPort)
{
    protected override SensorNumber? ChooseNumber(IKivoService? service, BlockArguments arguments) => service is null ? null : number;
}
