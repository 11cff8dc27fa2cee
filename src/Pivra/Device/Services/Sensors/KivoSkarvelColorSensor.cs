/*
 * Gives color sensors a service class and name, and inherits the rest.
 */
namespace KivoDeviceSDK;

public sealed class KivoSkarvelColorSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Color Sensor";
}
