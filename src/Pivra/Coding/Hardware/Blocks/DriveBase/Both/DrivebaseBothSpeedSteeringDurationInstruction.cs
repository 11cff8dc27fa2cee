/*
 * Runs the pair on virtual port 1 by steering, for a given duration.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothSpeedSteeringDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.SteeringDuration, DevicePort.Virtual1);
