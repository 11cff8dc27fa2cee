/*
 * Offers the value of an accelerometer's mode 0 under the name of its unit.
 */
namespace KivoDeviceSDK;

public sealed class KivoSkarvel3AxisAccelerationSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel 3-Axis Accelerometer";

    public KivoValue? MilliGs => ValueForMode(0);
}
