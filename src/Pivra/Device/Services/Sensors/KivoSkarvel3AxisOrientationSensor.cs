/*
 * Offers the value of an orientation sensor's mode 0 under the name of its unit.
 */
namespace KivoDeviceSDK;

public sealed class KivoSkarvel3AxisOrientationSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Orientation Sensor";

    public KivoValue? Degrees => ValueForMode(0);
}
