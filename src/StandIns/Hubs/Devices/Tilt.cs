using System.Numerics;

namespace StandIns.Hubs.Devices;

/// <summary>How a hub is held, and what its tilt sensor makes of it.</summary>
public sealed class Tilt
{
    private const int ActualAsNormal = 6;
    private const float HundredthsOfG = 100;

    /// <summary>To the right, in degrees from -90 to 90.</summary>
    public int X { get; set; }

    /// <summary>Forward, in degrees from -90 to 90.</summary>
    public int Y { get; set; }

    public bool IsUpsideDown { get; set; }

    /// <summary>How often it was knocked.</summary>
    public int Impacts { get; set; }

    /// <summary>The orientation that counts as normal, because the hub is built in that way.</summary>
    public Orientation Mounting { get; private set; }

    public Orientation Orientation => OrientationOf(Down);

    internal int ImpactThreshold { get; set; }

    internal int ImpactHoldOff { get; set; }

    internal int AngleX => AngleOf(Down.X);

    internal int AngleY => AngleOf(Down.Y);

    internal Vector3 Acceleration => Down * HundredthsOfG;

    /// <summary>Where down is for the sensor, which is told of the mounting.</summary>
    private Vector3 Down
    {
        get
        {
            var down = DownOfHub;
            return Mounting switch
            {
                Orientation.Forward => new Vector3(down.X, -down.Z, down.Y),
                Orientation.Backward => new Vector3(down.X, down.Z, -down.Y),
                Orientation.Left => new Vector3(down.Z, down.Y, -down.X),
                Orientation.Right => new Vector3(-down.Z, down.Y, down.X),
                Orientation.UpsideDown => new Vector3(-down.X, down.Y, -down.Z),
                _ => down,
            };
        }
    }

    private Vector3 DownOfHub
    {
        get
        {
            var x = MathF.Sin(float.DegreesToRadians(X));
            var y = MathF.Sin(float.DegreesToRadians(Y));
            var z = MathF.Sqrt(Math.Max(0, 1 - x * x - y * y));
            return Vector3.Normalize(new Vector3(x, y, IsUpsideDown ? -z : z));
        }
    }

    internal void SetMounting(int mounting) =>
        Mounting = mounting == ActualAsNormal ? OrientationOf(DownOfHub) : (Orientation)mounting;

    private static int AngleOf(float share) => (int)MathF.Round(float.RadiansToDegrees(MathF.Asin(Math.Clamp(share, -1, 1))));

    private static Orientation OrientationOf(Vector3 down)
    {
        var (x, y, z) = (Math.Abs(down.X), Math.Abs(down.Y), Math.Abs(down.Z));
        if (z >= x && z >= y)
            return down.Z > 0 ? Orientation.Normal : Orientation.UpsideDown;
        if (y >= x)
            return down.Y > 0 ? Orientation.Forward : Orientation.Backward;
        return down.X > 0 ? Orientation.Right : Orientation.Left;
    }
}
