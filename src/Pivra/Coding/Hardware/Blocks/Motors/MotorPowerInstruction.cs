/*
 * Sets a motor's power from the first argument, read as a percentage.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class MotorPowerInstruction() : AbstractInterruptibleMotorInterpreter(static arguments =>
{
    /// <summary>
    /// Read once so that the plain and tacho commands carry the same power.
    /// </summary>
    var power = arguments.Percent(0);
    return [new KivoMotor.SetPowerCommand { Power = power }, new KivoTachoMotorCommon.SetPowerCommand { Power = power }];
});
