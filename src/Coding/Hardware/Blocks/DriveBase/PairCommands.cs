using KivoDeviceSDK;
using static KivoDeviceSDK.KivoDualMotorWithTacho;

namespace Programming.AtomicBlocks;

/// <summary>
/// What blocks can tell two motors that run together. Their arguments begin with a speed for each motor ("tank"), or with
/// one speed and a steering.
/// </summary>
internal static class PairCommands
{
    private const int FullSpeed = 100;
    private const float SteeringThatStopsOneMotor = 50;

    public static KivoServiceCommand Tank(BlockArguments arguments) => Run(Speeds(arguments));

    public static KivoServiceCommand TankDegrees(BlockArguments arguments) => RunDegrees(Speeds(arguments), arguments.Number(2));

    public static KivoServiceCommand TankDuration(BlockArguments arguments) => RunFor(Speeds(arguments), arguments.Milliseconds(2));

    public static KivoServiceCommand TankDurationInWholeSeconds(BlockArguments arguments) =>
        RunFor(Speeds(arguments), arguments.MillisecondsOfWholeSeconds(2));

    public static KivoServiceCommand Steering(BlockArguments arguments) => Run(SteeredSpeeds(arguments));

    public static KivoServiceCommand SteeringDegrees(BlockArguments arguments) => RunDegrees(SteeredSpeeds(arguments), arguments.Number(2));

    public static KivoServiceCommand SteeringDuration(BlockArguments arguments) => RunFor(SteeredSpeeds(arguments), arguments.Milliseconds(2));

    public static KivoServiceCommand SteeringDurationInWholeSeconds(BlockArguments arguments) =>
        RunFor(SteeredSpeeds(arguments), arguments.MillisecondsOfWholeSeconds(2));

    public static KivoServiceCommand PresetPosition(BlockArguments arguments)
    {
        var position = arguments.Whole(0);
        return new SetDualPresetCommand { Preset1 = position, Preset2 = position };
    }

    private static (int First, int Second) Speeds(BlockArguments arguments) => (arguments.Percent(0), arguments.Percent(1));

    private static (int First, int Second) SteeredSpeeds(BlockArguments arguments) =>
        GetMotorSpeedsFromSpeedAndSteering(arguments.Whole(0), arguments.Whole(1));

    /// <summary>
    /// Slows the first motor for a steering below 0 and the second for one above: 50 stops it, 100 runs it backwards.
    /// </summary>
    private static (int First, int Second) GetMotorSpeedsFromSpeedAndSteering(int speed, int steer)
    {
        var slower = Limit(Rounding.HalfToEven((1 - Math.Abs(steer / SteeringThatStopsOneMotor)) * speed));
        return steer < 0 ? (slower, Limit(speed)) : (Limit(speed), slower);
    }

    private static int Limit(int speed) => Math.Clamp(speed, -FullSpeed, FullSpeed);

    private static SetDualSpeedCommand Run((int First, int Second) speeds) => new() { Speed1 = speeds.First, Speed2 = speeds.Second };

    private static SetDualSpeedAndSecondsCommand RunFor((int First, int Second) speeds, int milliseconds) =>
        new() { Speed1 = speeds.First, Speed2 = speeds.Second, MilliSeconds = milliseconds };

    /// <inheritdoc cref="MotorCommands.SpeedDegrees"/>
    private static SetDualSpeedAndDegreesCommand RunDegrees((int First, int Second) speeds, float degrees)
    {
        var direction = degrees < 0 ? -1 : 1;
        return new SetDualSpeedAndDegreesCommand
        {
            Speed1 = direction * speeds.First,
            Speed2 = direction * speeds.Second,
            Degrees = Rounding.TowardsZero(MathF.Abs(degrees)),
        };
    }
}
