/*
 * Presets the impact count on the internal three-axis tilt sensor, without a port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltPresetImpactCountInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.PresetImpactCount);
