namespace KivoDeviceSDK;

internal sealed class KivoColorSensor(KivoService.Builder builder)
    : ObservedService<KivoColorSensor, IKivoColorSensorDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateColorIndexFrom(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateTagFrom(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateReflectionFrom(sensor, oldValue, newValue),
    ];

    public enum JovColorSensorMode
    {
        Color = 0,
        Tag = 1,
        Reflection = 2,
        RGBRaw = 3,
        Unknown = 4,
    }

    public override string ServiceName => "Color Sensor";

    public KivoValue? MeasuredColor => ValueForMode((int)JovColorSensorMode.Color);

    public KivoValue? Tag => ValueForMode((int)JovColorSensorMode.Tag);

    public KivoValue? Reflection => ValueForMode((int)JovColorSensorMode.Reflection);

    protected override void HandleUnobservedMode(int mode)
    {
        if (mode == (int)JovColorSensorMode.RGBRaw)
            Warn("The KivoColorSensor engine wrapper does not support RGB raw yet");
    }
}
