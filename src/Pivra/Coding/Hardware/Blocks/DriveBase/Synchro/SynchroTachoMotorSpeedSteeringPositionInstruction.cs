/*
 * Steers a joined pair by degrees, not to a position.
 */
namespace Programming.AtomicBlocks;

public sealed class SynchroTachoMotorSpeedSteeringPositionInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.SteeringDegrees(arguments)]);
