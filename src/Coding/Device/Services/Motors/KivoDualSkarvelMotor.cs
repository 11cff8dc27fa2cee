namespace KivoDeviceSDK;

internal sealed class KivoDualSkarvelMotor(KivoService.Builder builder) : KivoSkarvelMotor(builder), IKivoDualTachoMotor
{
    public override string ServiceName => "Dual Skarvel Tacho Motor";
}
