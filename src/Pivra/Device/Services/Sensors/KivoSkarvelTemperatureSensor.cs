/*
 * Offers the value of a temperature sensor's mode 0 under the name of its unit.
 */
namespace KivoDeviceSDK;

public sealed class KivoSkarvelTemperatureSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Temperatur Sensor";

    public KivoValue? DegreesCelcius => ValueForMode(0);
}
