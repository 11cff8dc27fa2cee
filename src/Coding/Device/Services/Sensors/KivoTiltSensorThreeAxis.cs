namespace KivoDeviceSDK;

/// <summary>The tilt sensor that is built into the kit's own hub.</summary>
internal sealed class KivoTiltSensorThreeAxis(KivoService.Builder builder)
    : ObservedService<KivoTiltSensorThreeAxis, IKivoTiltSensorThreeAxisDelegate>(builder, ByMode)
{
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

    public JovTiltSensorThreeAxisMode TiltSensorMode =>
        (JovTiltSensorThreeAxisMode?)InputFormat?.Mode ?? JovTiltSensorThreeAxisMode.Unknown;

    protected override void HandleUnobservedMode(int mode) => WarnOfUnknownMode(mode);

    public abstract class TiltSensorThreeAxisCommand : KivoServiceCommand
    {
        protected const byte IMPACT_PRESET_MODE = 3;
        protected const byte CONFIG_ORIENTATION_MODE = 5;
        protected const byte CONFIG_IMPACT_MODE = 6;

        public override IReadOnlyList<IOType> SupportedIOTypes { get; } = [IOType.JovIOTypeInternalTiltSensorThreeAxis];
    }

    /// <summary>Says from where the sensor counts on.</summary>
    public sealed class PresetImpactCountCommand : TiltSensorThreeAxisCommand
    {
        public int Count { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode(
            IMPACT_PRESET_MODE, new PayloadBuilder(sizeof(uint)).PutUInt32((uint)Math.Max(0, Count)).GetBytes());
    }

    public sealed class ConfigureOrientationCommand : TiltSensorThreeAxisCommand
    {
        public JovTiltSensorThreeAxisOrientationConfiguration Orientation { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode(CONFIG_ORIENTATION_MODE, (byte)Orientation);
    }

    /// <summary>Says how hard an impact has to be to count, and how long the sensor then ignores others.</summary>
    public sealed class ConfigureImpactThresholdHoldOffCommand : TiltSensorThreeAxisCommand
    {
        private const int Max = 127;

        public int Threshold { get; set; }

        public int HoldOff { get; set; }

        public override CommandPayload MakeCommandPayload() => WriteMode(
            CONFIG_IMPACT_MODE, (byte)Math.Clamp(Threshold, 0, Max), (byte)Math.Clamp(HoldOff, 1, Max));
    }
}
