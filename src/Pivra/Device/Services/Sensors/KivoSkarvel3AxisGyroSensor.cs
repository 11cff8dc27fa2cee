/*
 * Offers the value of a gyro sensor's mode 0 under the name of its unit.
 */
namespace KivoDeviceSDK;

public sealed class KivoSkarvel3AxisGyroSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Gyro Sensor";

    public KivoValue? DegreesPerSecond => ValueForMode(0);
}
