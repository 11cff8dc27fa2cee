namespace KivoDeviceSDK;

internal sealed class KivoMoveSensor(KivoService.Builder builder)
    : ObservedService<KivoMoveSensor, IKivoMoveSensorDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateSpeed(sensor, oldValue, newValue),
    ];

    public override string ServiceName => "Move Sensor";

    public KivoValue? Speed => ValueForMode(0);
}
