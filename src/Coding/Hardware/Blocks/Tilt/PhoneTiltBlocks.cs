using System.Numerics;
using Pivra;

namespace Programming.AtomicBlocks;

/// <summary>How far the phone leans to the right, in percent: from halfway on it counts as all the way.</summary>
internal sealed class AccelerometerXValue : AbstractValueProvider
{
    public override object GetValue(IValueReadAccess scope) =>
        Math.Clamp(Rounding.HalfToEven(Vector3.Normalize(App.World.Input.Acceleration).X * 100 * 2), -100, 100);
}

/// <summary>How far the phone leans forward, in percent: 100 lying flat, −100 held upright.</summary>
internal sealed class AccelerometerYValue : AbstractValueProvider
{
    public override object GetValue(IValueReadAccess scope) =>
        -Math.Clamp(Rounding.HalfToEven((Vector3.Normalize(App.World.Input.Acceleration).Y * 100 + 50) * -2), -100, 100);
}
