/*
 * Offers the actions that motors with and without a tacho share. Each block builds one command per
 * kind, and the base class sends the one that supports the motor found.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class MotorBrakeInstruction()
    : AbstractInterruptibleMotorInterpreter(static _ => [new KivoMotor.BrakeCommand(), new KivoTachoMotorCommon.BrakeCommand()]);

internal sealed class MotorFloatInstruction()
    : AbstractInterruptibleMotorInterpreter(static _ => [new KivoMotor.DriftCommand(), new KivoTachoMotorCommon.DriftCommand()]);

/// <summary>
/// The power is evaluated once and shared by both candidates.
/// </summary>
internal sealed class MotorPowerInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
{
    var power = arguments.Percent(0);
    return [new KivoMotor.SetPowerCommand { Power = power }, new KivoTachoMotorCommon.SetPowerCommand { Power = power }];
});
