using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorBrakeInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.C, DevicePort.D);

public sealed class EncMotorFloatInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.C, DevicePort.D);

public sealed class EncMotorGetPositionValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypeMotorWithTacho, (int)MotorWithTachoMode.Position));

public sealed class EncMotorGetSpeedValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypeMotorWithTacho, (int)MotorWithTachoMode.Speed));

public sealed class EncMotorHoldInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.C, DevicePort.D);

public sealed class EncMotorPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.PresetPosition, DevicePort.C, DevicePort.D);

public sealed class EncMotorSetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.C, DevicePort.D);

public sealed class EncMotorSetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.C, DevicePort.D);

public sealed class EncMotorSetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.C, DevicePort.D);

public sealed class EncMotorSpeedDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDegrees, DevicePort.C, DevicePort.D);

public sealed class EncMotorSpeedDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDuration, DevicePort.C, DevicePort.D);

public sealed class EncMotorSpeedInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.C, DevicePort.D);

public sealed class EncMotorSpeedPositionInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedPosition, DevicePort.C, DevicePort.D);
