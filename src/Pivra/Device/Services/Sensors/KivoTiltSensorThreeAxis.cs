/*
 * Offers the values of a three-axis tilt sensor in two ways: properties look up the value of a
 * mode on request, and the callbacks in ByMode pass changes on to observers. The table goes to the
 * base class, which is what works with it.
 */
namespace KivoDeviceSDK;

/// <summary>The tilt sensor that is built into the kit's own hub.</summary>
public sealed partial class KivoTiltSensorThreeAxis(KivoService.Builder builder)
    : ObservedService<KivoTiltSensorThreeAxis, IKivoTiltSensorThreeAxisDelegate>(builder, ByMode)
{
    /// <summary>
    /// The entries carry no mode of their own, just their place, so keep the order. The table is
    /// static because a base constructor call can't use instance members; each callback therefore
    /// gets its sensor as an argument.
    /// </summary>
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateAngle(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateDirection(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateOrientation(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateImpact(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateAcceleration(sensor, oldValue, newValue),
    ];

    public override string ServiceName => "Tilt Sensor Three Axis";

    public KivoValue? Angle => ValueForMode((int)JovTiltSensorThreeAxisMode.Angle);

    public KivoValue? Direction => ValueForMode((int)JovTiltSensorThreeAxisMode.Tilt);

    public KivoValue? Orientation => ValueForMode((int)JovTiltSensorThreeAxisMode.Orientation);

    public KivoValue? Impact => ValueForMode((int)JovTiltSensorThreeAxisMode.Impact);

    public KivoValue? Acceleration => ValueForMode((int)JovTiltSensorThreeAxisMode.Acceleration);

    /// <summary>
    /// The cast keeps the null of a missing input format, which then becomes Unknown. A mode number
    /// that the enum doesn't name passes through as it is.
    /// </summary>
    public JovTiltSensorThreeAxisMode TiltSensorMode =>
        (JovTiltSensorThreeAxisMode?)InputFormat?.Mode ?? JovTiltSensorThreeAxisMode.Unknown;

    protected override void HandleUnobservedMode(int mode) => WarnOfUnknownMode(mode);
}
