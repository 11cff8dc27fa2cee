/*
 * Runs the pair on virtual port 1 tank-style, for a given duration.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothSpeedTankDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.TankDuration, DevicePort.Virtual1);
