namespace KivoDeviceSDK;

internal sealed class KivoTiltSensor(KivoService.Builder builder)
    : ObservedService<KivoTiltSensor, IKivoTiltSensorDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateAngle(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateDirection(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateCrash(sensor, oldValue, newValue),
    ];

    public enum JovTiltSensorMode
    {
        Angle = 0,
        Tilt = 1,
        Crash = 2,
        Unknown = 3,
    }

    /// <summary>The readings of <see cref="Direction"/>.</summary>
    public enum JovTiltSensorDirection
    {
        Neutral = 0,
        Backward = 3,
        Right = 5,
        Left = 7,
        Forward = 9,
        Unknown = 10,
    }

    public override string ServiceName => "Tilt Sensor";

    public KivoValue? Angle => ValueForMode((int)JovTiltSensorMode.Angle);

    public KivoValue? Direction => ValueForMode((int)JovTiltSensorMode.Tilt);

    public KivoValue? Crash => ValueForMode((int)JovTiltSensorMode.Crash);

    public JovTiltSensorMode TiltSensorMode => (JovTiltSensorMode?)InputFormat?.Mode ?? JovTiltSensorMode.Unknown;

    protected override void HandleUnobservedMode(int mode) => WarnOfUnknownMode(mode);
}
