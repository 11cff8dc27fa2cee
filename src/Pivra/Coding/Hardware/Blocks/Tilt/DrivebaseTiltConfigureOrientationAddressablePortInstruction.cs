/*
 * Configures the orientation on a chosen hub, through its internal orientation and angle sensor
 * port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltConfigureOrientationAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.ConfigureOrientation, DevicePort.InternalOrientationAngleSensor);
