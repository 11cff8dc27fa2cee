/*
 * Runs a joined pair tank-style from the block's arguments, without an end point.
 */
namespace Programming.AtomicBlocks;

public sealed class SynchroTachoMotorSpeedInstruction() : SynchroMotorInterpreter(static arguments => [PairCommands.Tank(arguments)]);
