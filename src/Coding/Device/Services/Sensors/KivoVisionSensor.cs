namespace KivoDeviceSDK;

/// <summary>Sees colours and distances, and has a light of its own.</summary>
public sealed class KivoVisionSensor(KivoService.Builder builder)
    : ObservedService<KivoVisionSensor, IKivoVisionSensorDelegate>(builder, ByMode), IKivoRGBLight
{
    private static readonly Callback?[] ByMode =
    [
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateMeasuredColorFrom(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateDetectFrom(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateCountFrom(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateReflectionFrom(sensor, oldValue, newValue),
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateAmbientFrom(sensor, oldValue, newValue),
        null,
        static (observer, sensor, oldValue, newValue) => observer.DidUpdateRGBFrom(sensor, oldValue, newValue),
    ];

    public override string ServiceName => "Vision Sensor";

    public KivoValue? MeasuredColor => ValueForMode((int)JovVisionSensorMode.Color);

    public KivoValue? Detect => ValueForMode((int)JovVisionSensorMode.Detect);

    public KivoValue? Count => ValueForMode((int)JovVisionSensorMode.Count);

    public KivoValue? Reflection => ValueForMode((int)JovVisionSensorMode.Reflection);

    public KivoValue? Ambient => ValueForMode((int)JovVisionSensorMode.Ambient);

    public KivoValue? MeasuredColorRGB => ValueForMode((int)JovVisionSensorMode.RGBRaw);

    protected override int DefaultModeNumber => (int)JovVisionSensorMode.Spec1;

    public abstract class VisionSensorCommand : KivoServiceCommand
    {
        public override IReadOnlyList<IOType> SupportedIOTypes { get; } = [IOType.JovIOTypeVisionSensor];

        protected static CommandPayload PayloadForColorIndex(byte index) =>
            WriteMode((byte)JovVisionSensorMode.ColorIndexOut, index);
    }

    public sealed class SetColorIndexCommand : VisionSensorCommand
    {
        public int ColorIndex { get; set; }

        public override CommandPayload MakeCommandPayload() => PayloadForColorIndex(EncodeByte(ColorIndex));
    }

    public sealed class SetDefaultColorCommand : VisionSensorCommand
    {
        private const byte Blue = 3;

        public override CommandPayload MakeCommandPayload() => PayloadForColorIndex(Blue);
    }

    public sealed class SwitchOffCommand : VisionSensorCommand
    {
        private const byte NoColor = 255;

        public override CommandPayload MakeCommandPayload() => PayloadForColorIndex(NoColor);
    }
}
