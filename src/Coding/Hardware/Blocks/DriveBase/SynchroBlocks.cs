/*
 * Drives two joined motors with a single command. Each block supplies a function that builds
 * candidate commands from its arguments, mostly through PairCommands. The motor base class sends
 * the first candidate that supports the IO type of the service on the addressed port, and the
 * filter here admits only virtual connections.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that drive the two motors of a joined pair of ports.</summary>
internal abstract class SynchroMotorInterpreter(Func<BlockArguments, IReadOnlyList<KivoServiceCommand>> getMotorCommands)
    : AbstractInterruptibleMotorInterpreter(getMotorCommands)
{
    /// <summary>
    /// A joined pair appears as a service of its own with a virtual connection. Without this check
    /// a single motor on a port would also pass as a target.
    /// </summary>
    protected override bool IsMotorServiceValid(IKivoMotorBase motor) => motor.ConnectInfo.VirtualConnection;
}

internal sealed class SynchroMotorPowerInstruction() : SynchroMotorInterpreter(static arguments =>
{
    /// <summary>
    /// Both powers are read once and put into both candidates, so a pair gets the same values
    /// whether or not its motors have a tacho. Only one of the two commands is sent.
    /// </summary>
    var (power1, power2) = (arguments.Percent(0), arguments.Percent(1));
    return
    [
        new KivoDualMotor.SetDualPowerCommand { Power1 = power1, Power2 = power2 },
        new KivoDualMotorWithTacho.SetDualPowerCommand { Power1 = power1, Power2 = power2 },
    ];
});

internal sealed class SynchroTachoMotorSpeedDurationInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.TankDurationInWholeSeconds(arguments)]);

internal sealed class SynchroTachoMotorSpeedInstruction() : SynchroMotorInterpreter(static arguments => [PairCommands.Tank(arguments)]);

internal sealed class SynchroTachoMotorSpeedPositionInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.TankDegrees(arguments)]);

internal sealed class SynchroTachoMotorSpeedSteeringDurationInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.SteeringDurationInWholeSeconds(arguments)]);

internal sealed class SynchroTachoMotorSpeedSteeringInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.Steering(arguments)]);

internal sealed class SynchroTachoMotorSpeedSteeringPositionInstruction()
    : SynchroMotorInterpreter(static arguments => [PairCommands.SteeringDegrees(arguments)]);
