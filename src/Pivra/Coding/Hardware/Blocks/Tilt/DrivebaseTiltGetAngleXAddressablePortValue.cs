/*
 * Reads the X angle of the hub that the operands choose, at its internal orientation sensor.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltGetAngleXAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubAngleX, DevicePort.InternalOrientationAngleSensor);
