namespace KivoDeviceSDK;

/// <summary>The buttons of a remote control.</summary>
internal sealed class KivoButtonSensor(KivoService.Builder builder)
    : ObservedService<KivoButtonSensor, IKivoButtonSensorDelegate>(builder, ByMode)
{
    private static readonly Callback?[] ByMode =
    [
        null,
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateButton(sensor, oldValue, newValue),
    ];

    public enum JovButtonSensorMode
    {
        RCKEY = 0,
        KEYA = 1,
        Unknown = 2,
    }

    public override string ServiceName => "Button Sensor";

    protected override int DefaultModeNumber => (int)JovButtonSensorMode.KEYA;
}
