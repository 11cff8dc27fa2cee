/*
 * Sets the acceleration time for the motor on port B.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortBSetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.B);
