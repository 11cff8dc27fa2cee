/*
 * Lets the motor on port A float through the shared interpreter.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortAFloatInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.A);
