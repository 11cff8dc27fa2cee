/*
 * Sets a tacho motor's acceleration time, offering only the one shared command.
 */
namespace Programming.AtomicBlocks;

public sealed class TachoMotorAccelerationTimeInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.AccelerationTime(arguments)]);
