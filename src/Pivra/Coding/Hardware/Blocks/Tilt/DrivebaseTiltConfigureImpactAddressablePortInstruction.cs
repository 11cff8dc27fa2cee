/*
 * Configures impact detection on a chosen hub, through its internal accelerometer port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltConfigureImpactAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.ConfigureImpact, DevicePort.InternalAccelerometer);
