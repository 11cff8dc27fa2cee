/*
 * Runs a joined pair tank-style by degrees, not to a position.
 */
namespace Programming.AtomicBlocks;

public sealed class SynchroTachoMotorSpeedPositionInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.TankDegrees(arguments)]);
