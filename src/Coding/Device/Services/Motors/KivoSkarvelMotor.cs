namespace KivoDeviceSDK;

/// <summary>A motor that also knows its absolute position.</summary>
internal abstract class KivoSkarvelMotor(KivoService.Builder builder) : KivoTachoMotorCommon(builder)
{
    public SkarvelMotorMode SkarvelMotorMode => (SkarvelMotorMode?)InputFormat?.Mode ?? SkarvelMotorMode.Unknown;
}
