/*
 * Turns a port's commands into movements of its motors. Execute reads the command's data in the
 * order of its bytes, and the Run methods work out a speed and an end for each motor. Start then
 * sets the motors going and gathers their movements into a Run, by which the command queue sees
 * when the command is over. A null instead of a Run tells the queue that there is nothing to wait
 * for.
 */
using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Motors;

/// <summary>What a port drives: one motor, or the two of a pair. A pair reads as the mean of its motors.</summary>
internal sealed class MotorGroup(params Motor[] motors)
{
    private const double MillisecondsPerSecond = 1000;

    public int Power => Mean(static motor => motor.Power);

    public int Speed => Mean(static motor => motor.Speed);

    public int Position => Mean(static motor => motor.Position);

    public int AbsolutePosition => Mean(static motor => motor.AbsolutePosition);

    public void SetPower(int power)
    {
        foreach (var motor in motors)
            motor.SetPower(power);
    }

    public void Preset(int position)
    {
        foreach (var motor in motors)
            motor.Preset(position);
    }

    /// <returns>The run that has begun, or null when the command is done at once.</returns>
    public Run? Execute(Command command, ref MessageReader data)
    {
        switch (command)
        {
            case Command.StartPowerOfPair:
                foreach (var motor in motors)
                    motor.SetPower(data.SByte());
                return null;

            case Command.PresetPositionOfPair:
                foreach (var motor in motors)
                    motor.Preset(data.Int32());
                return null;

            case Command.SetTimeToSpeedUp:
                // Read once, before the loop, because the message holds a single time that all
                // motors share.
                var timeToSpeedUp = ReadSeconds(ref data);
                foreach (var motor in motors)
                    motor.TimeToSpeedUp = timeToSpeedUp;
                return null;

            case Command.SetTimeToSlowDown:
                var timeToSlowDown = ReadSeconds(ref data);
                foreach (var motor in motors)
                    motor.TimeToSlowDown = timeToSlowDown;
                return null;

            case Command.StartSpeed or Command.StartSpeedOfPair:
                // The Run is dropped: a movement without an end would stay under way until
                // replaced, so the command counts as done once it has started.
                StartSpeed(ReadSpeeds(command, ref data), Manner.ReadEndless(ref data));
                return null;

            case Command.RunForTime or Command.RunForTimeOfPair:
                var seconds = ReadSeconds(ref data);
                return RunForTime(seconds, ReadSpeeds(command, ref data), Manner.Read(ref data));

            case Command.RunForDegrees or Command.RunForDegreesOfPair:
                var degrees = data.Int32();
                return RunForDegrees(degrees, ReadSpeeds(command, ref data), Manner.Read(ref data));

            case Command.RunToPosition or Command.RunToPositionOfPair:
                var ways = ReadWays(command, ref data);
                // Even for a pair there is only one speed; RunWays divides it according to the
                // ways.
                return RunWays(ways, data.SByte(), Manner.Read(ref data));

            default:
                return null;
        }
    }

    private static double ReadSeconds(ref MessageReader data) => data.UInt16() / MillisecondsPerSecond;

    /// <returns>One for each motor.</returns>
    private double[] ReadSpeeds(Command command, ref MessageReader data)
    {
        var speeds = new double[motors.Length];
        // A command for one motor that reaches a pair holds just one speed, which the second motor
        // copies. Reading another would eat into the bytes of the Manner.
        for (var i = 0; i < speeds.Length; i++)
            speeds[i] = i == 0 || IsForPair(command) ? data.SByte() : speeds[0];
        return speeds;
    }

    private double[] ReadWays(Command command, ref MessageReader data)
    {
        var ways = new double[motors.Length];
        var position = 0;
        for (var i = 0; i < ways.Length; i++)
        {
            if (i == 0 || IsForPair(command))
                position = data.Int32();
            // Makes a way out of a position: with the counter at 30, position 90 is a way of 60
            // and position 0 one of -30.
            ways[i] = position - motors[i].Position;
        }

        return ways;
    }

    /// <summary>
    /// Holds for the commands that start movements, such as 0x0A for a pair and 0x09 for one motor.
    /// SetTimeToSlowDown is even too, but isn't passed here.
    /// </summary>
    private static bool IsForPair(Command command) => (int)command % 2 == 0;

    private void StartSpeed(double[] speeds, Manner manner) => Start(i => manner.Move(motors[i], speeds[i]));

    /// <summary>
    /// Zero seconds become speed 0, so that Start stops the motors and the command is done at once.
    /// </summary>
    private Run? RunForTime(double seconds, double[] speeds, Manner manner) =>
        Start(i => manner.Move(motors[i], seconds == 0 ? 0 : speeds[i], duration: seconds));

    /// <summary>The faster motor of a pair goes the whole way, the other one its share of it, so that both arrive together.</summary>
    private Run? RunForDegrees(int degrees, double[] speeds, Manner manner)
    {
        // With 360 degrees and speeds of 50 and -100, the fastest is 100 and the ways are 180 and
        // -360. Two speeds of 0 give ways of 0 rather than a division by zero.
        var fastest = speeds.Max(Math.Abs);
        return RunWays(Array.ConvertAll(speeds, speed => fastest == 0 ? 0 : degrees * speed / fastest), fastest, manner);
    }

    private Run? RunWays(double[] ways, double speed, Manner manner)
    {
        var longest = ways.Max(Math.Abs);
        // Speeds are shared out like the ways: 180 and -360 at speed 100 give 50 and -100. The
        // target adds the way to Angle, not to Position, because a motor steers by its Angle,
        // which a preset leaves alone.
        return Start(i => manner.Move(motors[i], longest == 0 ? 0 : speed * ways[i] / longest, target: motors[i].Angle + ways[i]));
    }

    /// <summary>
    /// Sets each motor going with its own movement, or stops it when the speed is 0, be it asked
    /// for or clamped by a MaxPower of 0. A stopped motor stays out of the Run, so a pair with one
    /// such motor waits for the other alone.
    /// </summary>
    private Run? Start(Func<int, Movement> movementOf)
    {
        var begun = new List<Movement>();
        for (var i = 0; i < motors.Length; i++)
        {
            var movement = movementOf(i);
            if (movement.Speed == 0)
            {
                motors[i].Stop(movement.EndState);
                continue;
            }

            // Marks the motor's earlier movement as replaced if it was still under way, which ends
            // the Run it belonged to.
            motors[i].Start(movement);
            begun.Add(movement);
        }

        return begun.Count == 0 ? null : new Run(begun);
    }

    private int Mean(Func<Motor, int> reading)
    {
        var sum = 0;
        foreach (var motor in motors)
            sum += reading(motor);
        // Whole-number division drops the fraction towards zero: 10 and 5 give 7, -10 and -5 give
        // -7. It needs at least one motor.
        return sum / motors.Length;
    }
}
