/*
 * Offers for port B the set of blocks that port A has, differing only in the port handed to the
 * base classes. A command block evaluates its arguments before it searches, and the IO types of
 * the finished command decide which motor on port B qualifies. With no match nothing is sent and
 * the program goes on. Behaviour shared by these blocks belongs in MotorCommands or the base
 * classes, where a change also reaches the other ports.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class DrivebasePortBBrakeInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.B);

internal sealed class DrivebasePortBFloatInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.B);

internal sealed class DrivebasePortBGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.B);

internal sealed class DrivebasePortBGetSpeedValue() : LatestReadingValue(SensorNumber.BuiltInMotorSpeed, DevicePort.B);

internal sealed class DrivebasePortBHoldInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.B);

internal sealed class DrivebasePortBPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.PresetPosition, DevicePort.B);

/// <summary>
/// The argument counts whole seconds and the command carries milliseconds, and the conversion
/// happens in MotorCommands.AccelerationTime.
/// </summary>
internal sealed class DrivebasePortBSetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.B);

internal sealed class DrivebasePortBSetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.B);

internal sealed class DrivebasePortBSetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.B);

/// <summary>
/// A negative number of degrees turns into a run at the opposite speed, because the command gets
/// the distance without its sign.
/// </summary>
internal sealed class DrivebasePortBSpeedDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDegrees, DevicePort.B);

internal sealed class DrivebasePortBSpeedDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDuration, DevicePort.B);

internal sealed class DrivebasePortBSpeedInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.B);

internal sealed class DrivebasePortBSpeedPositionInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedPosition, DevicePort.B);
