/*
 * Gives distance sensors a service class and name, and inherits the rest.
 */
namespace KivoDeviceSDK;

public sealed class KivoSkarvelDistanceSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Distance Sensor";
}
