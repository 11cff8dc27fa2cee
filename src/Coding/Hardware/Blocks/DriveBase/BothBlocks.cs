using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothBrakeInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.Virtual1);

public sealed class DrivebaseBothFloatInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.Virtual1);

public sealed class DrivebaseBothGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.Virtual1);

public sealed class DrivebaseBothGetSpeedValue() : LatestReadingValue(SensorNumber.BuiltInMotorSpeed, DevicePort.Virtual1);

public sealed class DrivebaseBothHoldInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.Virtual1);

public sealed class DrivebaseBothMaxPowerInstruction() : MaxPowerInstruction(DevicePort.Virtual1);

public sealed class DrivebaseBothPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.PresetPosition, DevicePort.Virtual1);

public sealed class DrivebaseBothSetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.Virtual1);

public sealed class DrivebaseBothSetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.Virtual1);

public sealed class DrivebaseBothSpeedSteeringDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.SteeringDegrees, DevicePort.Virtual1);

public sealed class DrivebaseBothSpeedSteeringDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.SteeringDuration, DevicePort.Virtual1);

public sealed class DrivebaseBothSpeedSteeringInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.Steering, DevicePort.Virtual1);

public sealed class DrivebaseBothSpeedTankDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.TankDegrees, DevicePort.Virtual1);

public sealed class DrivebaseBothSpeedTankDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.TankDuration, DevicePort.Virtual1);

public sealed class DrivebaseBothSpeedTankInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(PairCommands.Tank, DevicePort.Virtual1);
