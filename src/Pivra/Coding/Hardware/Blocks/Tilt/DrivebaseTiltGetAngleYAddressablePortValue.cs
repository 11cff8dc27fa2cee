/*
 * Reads the Y angle of the hub that the operands choose, at its internal orientation sensor.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltGetAngleYAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubAngleY, DevicePort.InternalOrientationAngleSensor);
