/*
 * Presets the motor position through the interpreter bound to ports C and D.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.PresetPosition, DevicePort.C, DevicePort.D);
