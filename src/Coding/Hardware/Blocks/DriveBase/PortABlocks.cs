using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortABrakeInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.A);

public sealed class DrivebasePortAFloatInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.A);

public sealed class DrivebasePortAGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.A);

public sealed class DrivebasePortAGetSpeedValue() : LatestReadingValue(SensorNumber.BuiltInMotorSpeed, DevicePort.A);

public sealed class DrivebasePortAHoldInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.A);

public sealed class DrivebasePortAPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.PresetPosition, DevicePort.A);

public sealed class DrivebasePortASetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.A);

public sealed class DrivebasePortASetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.A);

public sealed class DrivebasePortASetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.A);

public sealed class DrivebasePortASpeedDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDegrees, DevicePort.A);

public sealed class DrivebasePortASpeedDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDuration, DevicePort.A);

public sealed class DrivebasePortASpeedInstruction() : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.A);

public sealed class DrivebasePortASpeedPositionInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedPosition, DevicePort.A);
