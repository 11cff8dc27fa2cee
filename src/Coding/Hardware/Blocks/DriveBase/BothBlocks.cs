using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class DrivebaseBothBrakeInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.Virtual1);

internal sealed class DrivebaseBothFloatInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.Virtual1);

internal sealed class DrivebaseBothGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.Virtual1);

internal sealed class DrivebaseBothGetSpeedValue() : LatestReadingValue(SensorNumber.BuiltInMotorSpeed, DevicePort.Virtual1);

internal sealed class DrivebaseBothHoldInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.Virtual1);

internal sealed class DrivebaseBothMaxPowerInstruction() : MaxPowerInstruction(DevicePort.Virtual1);

internal sealed class DrivebaseBothPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.PresetPosition, DevicePort.Virtual1);

internal sealed class DrivebaseBothSetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.Virtual1);

internal sealed class DrivebaseBothSetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.Virtual1);

internal sealed class DrivebaseBothSpeedSteeringDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.SteeringDegrees, DevicePort.Virtual1);

internal sealed class DrivebaseBothSpeedSteeringDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.SteeringDuration, DevicePort.Virtual1);

internal sealed class DrivebaseBothSpeedSteeringInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.Steering, DevicePort.Virtual1);

internal sealed class DrivebaseBothSpeedTankDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.TankDegrees, DevicePort.Virtual1);

internal sealed class DrivebaseBothSpeedTankDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.TankDuration, DevicePort.Virtual1);

internal sealed class DrivebaseBothSpeedTankInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.Tank, DevicePort.Virtual1);
