namespace KivoDeviceSDK;

internal sealed class KivoVoltageSensor(KivoService.Builder builder)
    : ObservedService<KivoVoltageSensor, IKivoVoltageSensorDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateMilliVolts(sensor, oldValue, newValue),
    ];

    public override string ServiceName => "Voltage Sensor";

    public KivoValue? MilliVolts => ValueForMode(0);

    protected override int DefaultInputFormatDelta => 30;
}
