/*
 * Fixes the inherited motor interpreter to the float command on the first virtual port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothFloatInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.Virtual1);
