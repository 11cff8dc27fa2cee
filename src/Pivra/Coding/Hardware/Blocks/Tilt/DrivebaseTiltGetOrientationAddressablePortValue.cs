/*
 * Reads the orientation of the hub that the operands choose, at its internal orientation sensor.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltGetOrientationAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubOrientation, DevicePort.InternalOrientationAngleSensor);
