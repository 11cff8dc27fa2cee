using System.Globalization;
using Kivo.Logger;

namespace Programming;

/// <summary>Blocks write to it; what they read of it is no number.</summary>
public abstract class PlayCanvasOutputWidget : PlayCanvasWidget
{
    public sealed override object? GetValue() => float.NaN;
}

/// <summary>Writes out whatever it is given.</summary>
public sealed class PlayCanvasDigitalMeterWidget : PlayCanvasOutputWidget
{
    [Authored]
    public Label ValueDisplay { get; set; } = null!;

    public override void SetValue(object? newValue) => ValueDisplay.Text = TextOf(newValue);

    private static string TextOf(object? value) => value is IEnumerable<float> numbers
        ? string.Join(" | ", numbers.Select(number => TextOf(number)))
        : Convert.ToString(value, ZIBInterface.Instance?.CurrentCultureInfo ?? CultureInfo.InvariantCulture) ?? "";
}

/// <summary>Points a needle at a number from −100 to 100.</summary>
public sealed class PlayCanvasAnalogMeterWidget : PlayCanvasOutputWidget
{
    private const float Least = -100;
    private const float Most = 100;
    private const float SwingSeconds = 0.2f;

    private static readonly ILog Logger = LogManager.GetLogger<PlayCanvasAnalogMeterWidget>();

    private (float From, float To, Curve Curve)? swing;
    private float swungSeconds;

    [Authored]
    public Transform NeedleTransform { get; set; } = null!;

    /// <summary>At the least and at the most, in degrees counter-clockwise.</summary>
    [Authored]
    public (float Y1, float Y2) Angles { get; set; } = (90, -90);

    public float NeedleAngle { get; private set; }

    public override void SetValue(object? newValue)
    {
        if (newValue is not (float or double or int) || Convert.ToSingle(newValue, CultureInfo.InvariantCulture) is not (not float.NaN and var number))
        {
            Logger.Warn($"The meter '{Object.Name}' shows only numbers, and ignores \"{newValue}\".");
            return;
        }

        var target = float.Lerp(Angles.Y1, Angles.Y2, (Math.Clamp(number, Least, Most) - Least) / (Most - Least));
        if (target == (swing?.To ?? NeedleAngle))
            return;

        // Programs write in every frame. A needle that started from rest each time would never get anywhere.
        swing = (NeedleAngle, target, swing is null ? AnimationHelper.Instance.EaseInOutCurve : Easing.Out);
        swungSeconds = 0;
    }

    protected override void OnLateUpdate()
    {
        if (swing is not var (from, to, curve))
            return;

        swungSeconds += World.Clock.Delta;
        NeedleAngle = swungSeconds < SwingSeconds ? float.Lerp(from, to, curve.At(swungSeconds / SwingSeconds)) : to;
        NeedleTransform.Turned(NeedleAngle);
        if (swungSeconds >= SwingSeconds)
            swing = null;
    }
}
