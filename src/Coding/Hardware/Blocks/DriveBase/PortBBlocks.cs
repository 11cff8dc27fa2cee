using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortBBrakeInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.B);

public sealed class DrivebasePortBFloatInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.B);

public sealed class DrivebasePortBGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.B);

public sealed class DrivebasePortBGetSpeedValue() : LatestReadingValue(SensorNumber.BuiltInMotorSpeed, DevicePort.B);

public sealed class DrivebasePortBHoldInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.B);

public sealed class DrivebasePortBPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.PresetPosition, DevicePort.B);

public sealed class DrivebasePortBSetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.B);

public sealed class DrivebasePortBSetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.B);

public sealed class DrivebasePortBSetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.B);

public sealed class DrivebasePortBSpeedDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDegrees, DevicePort.B);

public sealed class DrivebasePortBSpeedDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDuration, DevicePort.B);

public sealed class DrivebasePortBSpeedInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.B);

public sealed class DrivebasePortBSpeedPositionInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedPosition, DevicePort.B);
