/*
 * Steers a joined pair for a duration given in whole seconds.
 */
namespace Programming.AtomicBlocks;

public sealed class SynchroTachoMotorSpeedSteeringDurationInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.SteeringDurationInWholeSeconds(arguments)]);
