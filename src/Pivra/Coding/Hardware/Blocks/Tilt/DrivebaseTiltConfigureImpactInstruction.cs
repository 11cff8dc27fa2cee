/*
 * Configures impact detection on the internal three-axis tilt sensor, without a port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltConfigureImpactInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.ConfigureImpact);
