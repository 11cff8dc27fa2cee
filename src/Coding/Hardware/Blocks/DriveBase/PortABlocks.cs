/*
 * Binds each block to port A by passing a command builder or a sensor number, together with the
 * port, to a shared base class. The motor blocks build their command first, then look for a motor
 * on port A, on whichever hub, whose type supports it. MotorCommands.Send passes the command on,
 * and the block simply completes if no such motor is found. The position and speed values send no
 * command, and the power limit only goes to the motor controller.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class DrivebasePortABrakeInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.A);

internal sealed class DrivebasePortAFloatInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.A);

internal sealed class DrivebasePortAGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.A);

internal sealed class DrivebasePortAGetSpeedValue() : LatestReadingValue(SensorNumber.BuiltInMotorSpeed, DevicePort.A);

internal sealed class DrivebasePortAHoldInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.A);

internal sealed class DrivebasePortAPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.PresetPosition, DevicePort.A);

internal sealed class DrivebasePortASetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.A);

internal sealed class DrivebasePortASetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.A);

/// <summary>
/// Unlike the motor commands around it, this looks for no motor, so the limit is set for port A
/// whether or not one is attached.
/// </summary>
internal sealed class DrivebasePortASetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.A);

internal sealed class DrivebasePortASpeedDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDegrees, DevicePort.A);

internal sealed class DrivebasePortASpeedDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDuration, DevicePort.A);

internal sealed class DrivebasePortASpeedInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.A);

/// <summary>
/// Runs to a point on the motor's counter, so a negative second argument stays a negative position
/// instead of reversing the speed as SpeedDegrees does.
/// </summary>
internal sealed class DrivebasePortASpeedPositionInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedPosition, DevicePort.A);
