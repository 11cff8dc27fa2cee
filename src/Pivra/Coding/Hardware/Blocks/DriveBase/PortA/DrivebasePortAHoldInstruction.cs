/*
 * Sends the hold command to the motor on port A.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortAHoldInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.A);
