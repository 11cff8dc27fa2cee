/*
 * Binds the shared maximum-power instruction to the motor on port A.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortASetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.A);
