/*
 * Runs a tacho motor at a speed, without an end point.
 */
namespace Programming.AtomicBlocks;

public sealed class TachoMotorSpeedInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.Speed(arguments)]);
