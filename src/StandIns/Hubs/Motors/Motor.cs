namespace StandIns.Hubs.Motors;

/// <summary>A motor with its shaft. It turns while its hub's time goes on, and can be turned by hand.</summary>
public sealed class Motor
{
    public const double FullSpeedInDegreesPerSecond = 900;

    private const double Tick = 0.001;
    private const double Inertia = 0.05;
    private const double TimeToCoast = 0.5;

    private Movement movement = new(0);
    private double speed;
    private double elapsed;
    private double timeLeftOver;
    private double zero;

    /// <summary>How far the shaft has turned in all, in degrees. Set it to turn it by hand.</summary>
    public double Angle { get; set; }

    /// <summary>In percent of full speed; the sign is the direction.</summary>
    public int Speed => (int)Math.Round(speed);

    /// <summary>What the motor has been told to give, in percent.</summary>
    public int Power => (int)movement.Speed;

    /// <summary>The counter of degrees that the app reads and presets.</summary>
    public int Position => (int)Math.Round(Angle - zero);

    /// <summary>Where in its turn the shaft stands, from -180 to 179 degrees.</summary>
    public int AbsolutePosition
    {
        get
        {
            var angle = Math.Round(Angle);
            return (int)(angle - 360 * Math.Floor((angle + 180) / 360));
        }
    }

    /// <summary>The seconds to full speed, for movements that ask for it.</summary>
    internal double TimeToSpeedUp { get; set; }

    /// <summary>The seconds from full speed to a stop, for movements that ask for it.</summary>
    internal double TimeToSlowDown { get; set; }

    internal void Preset(int position) => zero = Angle - position;

    /// <param name="power">In percent, or how to stop: 0 to coast, 127 to brake.</param>
    internal void SetPower(int power)
    {
        if ((EndState)power is EndState.Coast or EndState.Brake)
            Stop((EndState)power);
        else
            Start(new Movement(power));
    }

    internal void Start(Movement next)
    {
        if (movement.State == MovementState.UnderWay)
            movement.State = MovementState.Replaced;
        movement = next;
        elapsed = 0;
    }

    internal void Stop(EndState how) => Start(new Movement(0) { TimeToSlowDown = how == EndState.Coast ? TimeToCoast : 0 });

    internal void Advance(double seconds)
    {
        if (speed == 0 && movement.Speed == 0)
            return;
        for (timeLeftOver += seconds; timeLeftOver >= Tick; timeLeftOver -= Tick)
            Turn();
    }

    private void Turn()
    {
        elapsed += Tick;
        ChangeSpeed();
        var before = Angle;
        Angle += speed / 100 * FullSpeedInDegreesPerSecond * Tick;

        if (movement.Target is { } target && (target - before) * (target - Angle) <= 0)
        {
            Angle = target;
            speed = 0;
            Complete();
        }
        else if (elapsed >= movement.Duration)
        {
            Complete();
        }
    }

    private void ChangeSpeed()
    {
        var wanted = movement.Target is { } target ? SpeedTowards(target) : movement.Speed;
        var change = 100 * Tick / Math.Max(Inertia, Math.Abs(wanted) > Math.Abs(speed) ? movement.TimeToSpeedUp : movement.TimeToSlowDown);
        speed += Math.Clamp(wanted - speed, -change, change);
    }

    /// <summary>No faster than it can still stop in time.</summary>
    private double SpeedTowards(double target)
    {
        var way = target - Angle;
        var slowingDown = FullSpeedInDegreesPerSecond / Math.Max(Inertia, movement.TimeToSlowDown);
        var fastest = 100 * Math.Sqrt(2 * slowingDown * Math.Abs(way)) / FullSpeedInDegreesPerSecond;
        return Math.Sign(way) * Math.Min(Math.Abs(movement.Speed), fastest);
    }

    private void Complete()
    {
        movement.State = MovementState.Completed;
        Stop(movement.EndState);
    }
}
