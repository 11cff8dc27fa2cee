/*
 * Brakes the motor on port B through the shared motor interpreter.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortBBrakeInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.B);
