/*
 * Sets the deceleration time through the interpreter bound to ports C and D.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorSetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.C, DevicePort.D);
