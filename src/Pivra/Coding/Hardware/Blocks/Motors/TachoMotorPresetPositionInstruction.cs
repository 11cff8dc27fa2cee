/*
 * Presets a tacho motor's position, offering only the one shared command.
 */
namespace Programming.AtomicBlocks;

public sealed class TachoMotorPresetPositionInstruction()
    : AbstractInterruptibleMotorInterpreter(static arguments => [MotorCommands.PresetPosition(arguments)]);
