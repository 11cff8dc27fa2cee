/*
 * Holds a tacho motor, offering only the one shared command.
 */
namespace Programming.AtomicBlocks;

public sealed class TachoMotorHoldInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.Hold(arguments)]);
