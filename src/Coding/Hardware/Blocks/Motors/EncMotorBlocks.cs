/*
 * Controls an encoder motor on port C or D without the program naming the port. Each motor block
 * passes both ports to the base class, which sends its command to the first motor found there that
 * supports it, so one run reaches one motor and not both. If none is found, the block completes
 * without sending. The position and speed values are looked up by motor type instead of by port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class EncMotorBrakeInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Brake, DevicePort.C, DevicePort.D);

internal sealed class EncMotorFloatInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Float, DevicePort.C, DevicePort.D);

/// <summary>
/// No port is given here, so the reading is selected by IO type and mode alone and isn't limited to
/// ports C and D.
/// </summary>
internal sealed class EncMotorGetPositionValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypeMotorWithTacho, (int)MotorWithTachoMode.Position));

internal sealed class EncMotorGetSpeedValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypeMotorWithTacho, (int)MotorWithTachoMode.Speed));

internal sealed class EncMotorHoldInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Hold, DevicePort.C, DevicePort.D);

internal sealed class EncMotorPresetEncoderInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.PresetPosition, DevicePort.C, DevicePort.D);

internal sealed class EncMotorSetLinearAccelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.AccelerationTime, DevicePort.C, DevicePort.D);

internal sealed class EncMotorSetLinearDecelerationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.DecelerationTime, DevicePort.C, DevicePort.D);

/// <summary>
/// The limit is set for both ports, unlike the commands, which go to a single motor.
/// </summary>
internal sealed class EncMotorSetMaxPowerInstruction() : MaxPowerInstruction(DevicePort.C, DevicePort.D);

internal sealed class EncMotorSpeedDegreesInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDegrees, DevicePort.C, DevicePort.D);

internal sealed class EncMotorSpeedDurationInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedDuration, DevicePort.C, DevicePort.D);

internal sealed class EncMotorSpeedInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.Speed, DevicePort.C, DevicePort.D);

internal sealed class EncMotorSpeedPositionInstruction()
    : DeprecatedAbstractInterruptibleMotorInterpreter(MotorCommands.SpeedPosition, DevicePort.C, DevicePort.D);
