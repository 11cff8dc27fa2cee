namespace KivoDeviceSDK;

/// <summary>Two motors that the hub has joined, so that they run together.</summary>
public sealed partial class KivoDualMotorWithTacho(KivoService.Builder builder)
    : KivoMotorWithTacho(builder), IKivoDualTachoMotor
{
    public override string ServiceName => "Virtual Motor With Tacho";
}
