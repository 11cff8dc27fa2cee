/*
 * Presets the pair's position through the pair command on virtual port 1.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.PresetPosition, DevicePort.Virtual1);
