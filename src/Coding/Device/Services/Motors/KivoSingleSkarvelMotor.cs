namespace KivoDeviceSDK;

internal sealed class KivoSingleSkarvelMotor(KivoService.Builder builder) : KivoSkarvelMotor(builder), IKivoSingleTachoMotor
{
    public override string ServiceName => "Skarvel Tacho Motor";
}
