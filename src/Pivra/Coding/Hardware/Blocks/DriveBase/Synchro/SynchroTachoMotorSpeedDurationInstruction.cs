/*
 * Runs a joined pair tank-style for a duration given in whole seconds.
 */
namespace Programming.AtomicBlocks;

public sealed class SynchroTachoMotorSpeedDurationInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.TankDurationInWholeSeconds(arguments)]);
