namespace KivoDeviceSDK;

internal sealed class KivoMotionSensor(KivoService.Builder builder)
    : ObservedService<KivoMotionSensor, IKivoMotionSensorDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateDistance(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateCount(sensor, oldValue, newValue),
    ];

    public enum JovMotionSensorMode
    {
        Detect = 0,
        Count = 1,
        Unknown = 2,
    }

    public override string ServiceName => "Motion Sensor";

    public KivoValue? Distance => ValueForMode((int)JovMotionSensorMode.Detect);

    public KivoValue? Count => ValueForMode((int)JovMotionSensorMode.Count);

    public JovMotionSensorMode MotionSensorMode =>
        (JovMotionSensorMode?)InputFormat?.Mode ?? JovMotionSensorMode.Unknown;

    protected override void HandleUnobservedMode(int mode) => WarnOfUnknownMode(mode);
}
