/*
 * Runs the pair on virtual port 1 tank-style, without an end point.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothSpeedTankInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.Tank, DevicePort.Virtual1);
