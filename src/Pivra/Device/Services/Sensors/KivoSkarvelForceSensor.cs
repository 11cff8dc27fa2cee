/*
 * Gives force sensors a service class and name, and inherits the rest.
 */
namespace KivoDeviceSDK;

public sealed class KivoSkarvelForceSensor(KivoService.Builder builder) : KivoService(builder)
{
    public override string ServiceName => "Skarvel Force Sensor";
}
