/*
 * Brakes through the shared motor interpreter, bound to ports C and D.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorBrakeInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.C, DevicePort.D);
