/*
 * Runs the motor on port A at a speed, without an end point.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortASpeedInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.A);
