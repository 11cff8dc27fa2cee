using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Motors;

/// <summary>How a movement is to be made, as it stands at the end of every command that moves.</summary>
internal readonly record struct Manner(int MaxPower, EndState EndState, int Profile)
{
    private const int SpeedsUpSlowly = 1;
    private const int SlowsDownSlowly = 2;

    public static Manner Read(ref MessageReader data) => new(data.Byte(), (EndState)data.Byte(), data.Byte());

    /// <summary>For a movement without an end.</summary>
    public static Manner ReadEndless(ref MessageReader data) => new(data.Byte(), EndState.Hold, data.Byte());

    public Movement Move(Motor motor, double speed, double? target = null, double? duration = null) => new(Math.Clamp(speed, -MaxPower, MaxPower))
    {
        Target = target,
        Duration = duration,
        EndState = EndState,
        TimeToSpeedUp = (Profile & SpeedsUpSlowly) != 0 ? motor.TimeToSpeedUp : 0,
        TimeToSlowDown = (Profile & SlowsDownSlowly) != 0 ? motor.TimeToSlowDown : 0,
    };
}
