/*
 * Runs the pair on virtual port 1 tank-style, for given degrees.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothSpeedTankDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.TankDegrees, DevicePort.Virtual1);
