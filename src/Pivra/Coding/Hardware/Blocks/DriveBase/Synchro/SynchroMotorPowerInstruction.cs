/*
 * Sets the two powers of a joined motor pair from the first two arguments.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class SynchroMotorPowerInstruction() : SynchroMotorInterpreter(static arguments =>
{
    /// <summary>
    /// Both commands carry the same powers, one for dual motors without a tacho and one for those
    /// with it.
    /// </summary>
    var (power1, power2) = (arguments.Percent(0), arguments.Percent(1));
    return
    [
        new KivoDualMotor.SetDualPowerCommand { Power1 = power1, Power2 = power2 },
        new KivoDualMotorWithTacho.SetDualPowerCommand { Power1 = power1, Power2 = power2 },
    ];
});
