/*
 * Brakes a motor, offering one command for plain motors and one for tacho motors.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class MotorBrakeInstruction()
    : AbstractInterruptibleMotorInterpreter(static _ => [new KivoMotor.BrakeCommand(), new KivoTachoMotorCommon.BrakeCommand()]);
