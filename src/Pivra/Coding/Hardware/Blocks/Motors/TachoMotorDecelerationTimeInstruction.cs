/*
 * Sets a tacho motor's deceleration time, offering only the one shared command.
 */
namespace Programming.AtomicBlocks;

public sealed class TachoMotorDecelerationTimeInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.DecelerationTime(arguments)]);
