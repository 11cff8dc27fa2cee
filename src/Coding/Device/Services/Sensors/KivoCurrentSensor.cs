namespace KivoDeviceSDK;

internal sealed class KivoCurrentSensor(KivoService.Builder builder)
    : ObservedService<KivoCurrentSensor, IKivoCurrentSensorDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateMilliAmp(sensor, oldValue, newValue),
    ];

    public override string ServiceName => "Current Sensor";

    public KivoValue? MilliAmp => ValueForMode(0);

    protected override int DefaultInputFormatDelta => 30;
}
