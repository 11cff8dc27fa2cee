namespace StandIns.Hubs.Motors;

/// <summary>What a motor has been told to do: to turn at some speed, until it is told otherwise or has reached its end.</summary>
/// <param name="speed">In percent; the sign is the direction.</param>
internal sealed class Movement(double speed)
{
    /// <summary>In percent; the sign is the direction. For a way to a target only its size counts.</summary>
    public double Speed { get; } = speed;

    /// <summary>The seconds that a standing motor takes to full speed.</summary>
    public double TimeToSpeedUp { get; init; }

    /// <summary>The seconds that it takes from full speed to a stop.</summary>
    public double TimeToSlowDown { get; init; }

    /// <summary>The angle at which it ends.</summary>
    public double? Target { get; init; }

    /// <summary>The seconds after which it ends.</summary>
    public double? Duration { get; init; }

    public EndState EndState { get; init; }

    public MovementState State { get; set; }
}
