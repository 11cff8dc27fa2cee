using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Takes only the hub from its parameter: the sensor is the hub's own, wherever that has it.</summary>
public sealed class DrivebaseTiltGetImpactAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.HubImpacts)
{
    protected override (IKivoService? Service, DevicePort? Port) GetService(int combinedDeviceAddressAndPortValue)
    {
        var address = KivoDeviceAddressAndPortValueConverter.GetAddressValue(combinedDeviceAddressAndPortValue);
        return (KivoDeviceServiceLocator.GetService(IOType.JovIOTypeInternalTiltSensorThreeAxis, address), null);
    }
}
