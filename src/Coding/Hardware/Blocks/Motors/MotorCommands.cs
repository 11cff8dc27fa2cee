/*
 * Builds motor commands from block arguments and passes them to the right controller. The builders
 * share one signature, so blocks can hand them to their base classes as functions. They only
 * create the command; finding a motor that supports it is up to the caller, which then calls Send.
 */
using KivoDeviceSDK;
using static KivoDeviceSDK.KivoTachoMotorCommon;

namespace Programming.AtomicBlocks;

/// <summary>What blocks can tell a motor, from their arguments. A speed comes first.</summary>
internal static class MotorCommands
{
    public static void Send(KivoServiceCommand command, IKivoMotorBase motor, CompletionActionFactory completionActionFactory)
    {
        // The two kinds of motor have separate controllers, and whatever is not an IKivoMotor goes
        // to the one for motors with a tacho.
        IMotorController controller = motor is IKivoMotor ? MotorController.Instance : MotorWithTachoController.Instance;
        controller.SendCommandAndHandleCancelAction(command, motor, completionActionFactory);
    }

    public static KivoServiceCommand Speed(BlockArguments arguments) => new SetSpeedCommand { Speed = arguments.Percent(0) };

    /// <summary>A way back is a way at the opposite speed.</summary>
    public static KivoServiceCommand SpeedDegrees(BlockArguments arguments)
    {
        var speed = arguments.Percent(0);
        var degrees = arguments.Number(1);
        // The command gets a distance without a sign, so the direction moves into the speed: speed
        // 50 and -90.7 degrees become speed -50 and 90 degrees. With speed -50 the two signs
        // cancel out to 50.
        return new SetSpeedDegreesCommand { Speed = degrees < 0 ? -speed : speed, Degrees = Rounding.TowardsZero(MathF.Abs(degrees)) };
    }

    public static KivoServiceCommand SpeedDuration(BlockArguments arguments) =>
        new SetSpeedMilliSecondsCommand { Speed = arguments.Percent(0), MilliSeconds = arguments.Milliseconds(1) };

    /// <summary>
    /// The sign of the position is kept, since it names a point on the counter and not a distance.
    /// </summary>
    public static KivoServiceCommand SpeedPosition(BlockArguments arguments) =>
        new SetSpeedPositionCommand { Speed = arguments.Percent(0), Position = Rounding.TowardsZero(arguments.Number(1)) };

    /// <summary>
    /// The argument goes unused but keeps the signature that the block base classes expect.
    /// </summary>
    public static KivoServiceCommand Brake(BlockArguments arguments) => new BrakeCommand();

    public static KivoServiceCommand Float(BlockArguments arguments) => new DriftCommand();

    public static KivoServiceCommand Hold(BlockArguments arguments) => new HoldCommand();

    public static KivoServiceCommand PresetPosition(BlockArguments arguments) => new PresetEncoderCommand { Preset = arguments.Whole(0) };

    public static KivoServiceCommand AccelerationTime(BlockArguments arguments) =>
        new SetAccProfileDurationCommand { Duration = arguments.MillisecondsOfWholeSeconds(0) };

    public static KivoServiceCommand DecelerationTime(BlockArguments arguments) =>
        new SetDecProfileDurationCommand { Duration = arguments.MillisecondsOfWholeSeconds(0) };
}
