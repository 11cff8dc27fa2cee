/*
 * Lets a motor drift, offering one command for plain motors and one for tacho motors.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class MotorFloatInstruction()
    : AbstractInterruptibleMotorInterpreter(static _ => [new KivoMotor.DriftCommand(), new KivoTachoMotorCommon.DriftCommand()]);
