namespace KivoDeviceSDK;

internal sealed class KivoSkarvel3AxisAccelerationSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Accelerometer";

    public KivoValue? MilliGs => ValueForMode(0);
}

internal sealed class KivoSkarvel3AxisGyroSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Gyro Sensor";

    public KivoValue? DegreesPerSecond => ValueForMode(0);
}

internal sealed class KivoSkarvel3AxisOrientationSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Orientation Sensor";

    public KivoValue? Degrees => ValueForMode(0);
}

internal sealed class KivoSkarvelColorSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Color Sensor";
}

internal sealed class KivoSkarvelDistanceSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Distance Sensor";
}

internal sealed class KivoSkarvelForceSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Force Sensor";
}

internal sealed class KivoSkarvelTemperatureSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Temperatur Sensor";

    public KivoValue? DegreesCelcius => ValueForMode(0);
}
