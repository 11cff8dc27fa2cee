/*
 * Sends the hold command to the motor pair on virtual port 1.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothHoldInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.Virtual1);
