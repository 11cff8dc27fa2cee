/*
 * Binds the shared maximum-power instruction to ports C and D.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorSetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.C, DevicePort.D);
