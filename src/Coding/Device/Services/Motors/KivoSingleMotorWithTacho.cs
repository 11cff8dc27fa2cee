namespace KivoDeviceSDK;

public sealed class KivoSingleMotorWithTacho(KivoService.Builder builder) : KivoMotorWithTacho(builder)
{
    public override string ServiceName => "Single Motor With Tacho";
}
