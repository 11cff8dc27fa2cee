/*
 * Runs the pair on virtual port 1 by steering, without an end point.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothSpeedSteeringInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.Steering, DevicePort.Virtual1);
