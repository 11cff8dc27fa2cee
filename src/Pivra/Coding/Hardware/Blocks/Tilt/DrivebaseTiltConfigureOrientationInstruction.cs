/*
 * Configures the orientation on the internal three-axis tilt sensor, without a port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltConfigureOrientationInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.ConfigureOrientation);
