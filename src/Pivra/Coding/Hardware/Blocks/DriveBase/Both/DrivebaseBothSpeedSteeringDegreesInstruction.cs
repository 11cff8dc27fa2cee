/*
 * Runs the pair on virtual port 1 by steering, for given degrees.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothSpeedSteeringDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.SteeringDegrees, DevicePort.Virtual1);
