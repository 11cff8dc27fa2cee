namespace KivoDeviceSDK;

/// <summary>A motor without a tachometer, or two of them on a virtual port.</summary>
internal class KivoMotor(KivoService.Builder builder) : KivoService(builder), IKivoMotor
{
    public override string ServiceName => "Motor";

    protected override bool DefaultInputFormatEnableNotifications => false;

    KivoServiceCommand IKivoMotorBase.SetPowerCommand(int power) => new SetPowerCommand { Power = power };

    KivoServiceCommand IKivoMotorBase.BrakeCommand() => new BrakeCommand();

    KivoServiceCommand IKivoMotorBase.DriftCommand() => new DriftCommand();

    public abstract class MotorCommand : KivoServiceCommand
    {
        public override IReadOnlyList<IOType> SupportedIOTypes => IOTypes.PowerOnlyMotors;
    }

    public sealed class SetPowerCommand : MotorCommand
    {
        /// <summary>In percent; below 0 the motor turns the other way.</summary>
        public int Power { get; set; }

        public override CommandPayload MakeCommandPayload() => RunMotor(EncodeSignedPower(Power));
    }

    public sealed class BrakeCommand : MotorCommand
    {
        public override CommandPayload MakeCommandPayload() => RunMotor(MOTOR_POWER_BRAKE);
    }

    public sealed class DriftCommand : MotorCommand
    {
        public override CommandPayload MakeCommandPayload() => RunMotor(MOTOR_POWER_DRIFT);
    }
}
