/*
 * Looks up which kind of device is on the port, then takes one raw number from the latest reading
 * of that kind and mode; the port serves only to find the kind.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Any number of any mode of whatever is on a port; −1 where there is none.</summary>
internal sealed class GenericSensorDataValue(IReadOnlyList<IParameter> operands) : TernaryOperatorValue(operands)
{
    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope)
    {
        var (portIndex, mode, index) = (operands[0].IntValue(scope), operands[1].IntValue(scope), operands[2].IntValue(scope));
        if (PortToIoType(portIndex) is not { } ioType || SensorController.Instance.LatestReading(ioType, mode) is not { } reading)
            return -1;

        // The index is checked at both ends: of three numbers, 0 to 2 are read, while −1 and 3
        // give −1.
        return index >= 0 && index < reading.RawValues.Length ? reading.RawValues[index] : -1f;
    }

    private static IOType? PortToIoType(int portIndex) =>
        KivoDeviceServiceLocator.FindService<IKivoService>([DevicePort.DevicePortByIndex(portIndex)])?.ioType;
}
