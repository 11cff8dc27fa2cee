/*
 * Presets the impact count on a chosen hub, through its internal accelerometer port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltPresetImpactCountAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.PresetImpactCount, DevicePort.InternalAccelerometer);
