/*
 * Sets the deceleration time for the motor on port A.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortASetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.A);
