namespace KivoDeviceSDK;

/// <summary>
/// Two motors without tachometers. Services of pairs are plain <see cref="KivoMotor"/>s, which take the commands here
/// all the same.
/// </summary>
internal class KivoDualMotor(KivoService.Builder builder) : KivoMotor(builder)
{
    public override string ServiceName => "Dual Plain Motor";

    public sealed class SetDualPowerCommand : MotorCommand
    {
        public int Power1 { get; set; }

        public int Power2 { get; set; }

        public override CommandPayload MakeCommandPayload() => RunMotors(Power1, Power2);
    }
}
