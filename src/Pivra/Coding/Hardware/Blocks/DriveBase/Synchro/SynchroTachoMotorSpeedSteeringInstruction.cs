/*
 * Steers a joined pair from the block's arguments, without an end point.
 */
namespace Programming.AtomicBlocks;

public sealed class SynchroTachoMotorSpeedSteeringInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.Steering(arguments)]);
