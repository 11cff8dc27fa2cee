/*
 * Binds the shared maximum-power instruction to the motor on port B.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortBSetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.B);
