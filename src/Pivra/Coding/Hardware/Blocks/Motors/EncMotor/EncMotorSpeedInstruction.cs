/*
 * Runs at a speed without an end point, bound to ports C and D.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorSpeedInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.C, DevicePort.D);
