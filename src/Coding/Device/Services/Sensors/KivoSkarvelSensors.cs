namespace KivoDeviceSDK;

public sealed class KivoSkarvel3AxisAccelerationSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Accelerometer";

    public KivoValue? MilliGs => ValueForMode(0);
}

public sealed class KivoSkarvel3AxisGyroSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Gyro Sensor";

    public KivoValue? DegreesPerSecond => ValueForMode(0);
}

public sealed class KivoSkarvel3AxisOrientationSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Orientation Sensor";

    public KivoValue? Degrees => ValueForMode(0);
}

public sealed class KivoSkarvelColorSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Color Sensor";
}

public sealed class KivoSkarvelDistanceSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Distance Sensor";
}

public sealed class KivoSkarvelForceSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Force Sensor";
}

public sealed class KivoSkarvelTemperatureSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Temperatur Sensor";

    public KivoValue? DegreesCelcius => ValueForMode(0);
}
