using System.Numerics;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>
/// How far the hub leans and to which side, as one arrow: its length is the angle in degrees, 90 at most. The hub itself
/// knows only the two whole angles that its sensor feels.
/// </summary>
internal sealed class Lean(Tilt tilt)
{
    public const float Most = 90;

    private Vector2 arrow;
    private (int X, int Y) felt;

    public Vector2 Arrow
    {
        get
        {
            if (felt != (tilt.X, tilt.Y))
                Read();
            return arrow;
        }
        set
        {
            var degrees = value.Length();
            arrow = degrees > Most ? value * (Most / degrees) : value;
            var share = degrees == 0 ? Vector2.Zero : value / degrees * Sine(arrow.Length());
            (tilt.X, tilt.Y) = felt = (WholeAngle(share.X), WholeAngle(share.Y));
        }
    }

    private static float Sine(float degrees) => MathF.Sin(float.DegreesToRadians(degrees));

    private static float Angle(float sine) => float.RadiansToDegrees(MathF.Asin(Math.Clamp(sine, -1, 1)));

    private static int WholeAngle(float sine) => (int)MathF.Round(Angle(sine));

    private void Read()
    {
        felt = (tilt.X, tilt.Y);
        var share = new Vector2(Sine(tilt.X), Sine(tilt.Y));
        arrow = share == Vector2.Zero ? share : Vector2.Normalize(share) * Angle(share.Length());
    }
}
