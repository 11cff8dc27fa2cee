using static Pivra.Ble.Messages.Hub.Dynamics.PortOutputCommandSubCommandTypeEnum;

namespace KivoDeviceSDK;

/// <remarks>Speeds and powers are in percent, where a sign tells the direction; ways and positions are in degrees.</remarks>
public abstract partial class KivoTachoMotorCommon
{
    public abstract class MotorCommand : KivoServiceCommand
    {
        public override IReadOnlyList<IOType> SupportedIOTypes => IOTypes.TachoMotors;
    }

    public sealed class SetPowerCommand : MotorCommand
    {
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

    /// <summary>Keeps the motor where it is, against any force.</summary>
    public sealed class HoldCommand : MotorCommand, ITachoMotorCommandWithMaxPower
    {
        private const byte StandStill = 0;

        public int MaxPower { get; set; } = MaxAllowedPower;

        public void SetMaxPower(int maxPower) => MaxPower = maxPower;

        public override CommandPayload MakeCommandPayload() => new(
            START_SPEED,
            [StandStill, EncodePower(MaxPower), EncodeProfileConfig(MotorWithTachoProfileConfiguration.None)]);
    }

    /// <summary>Says what the motor's present position counts as.</summary>
    public sealed class PresetEncoderCommand : MotorCommand
    {
        public int Preset { get; set; }

        public override CommandPayload MakeCommandPayload() =>
            WriteMode((byte)MotorWithTachoMode.Position, new PayloadBuilder(sizeof(int)).PutInt32(Preset).GetBytes());
    }

    /// <summary>Says how long the motor may take to get to full speed or to a halt.</summary>
    public abstract class SetProfileDurationCommand : MotorCommand
    {
        private const ushort MaxDuration = 10_000;

        /// <summary>In milliseconds.</summary>
        public int Duration { get; set; }

        public int ProfileNo { get; set; }

        protected byte[] EncodeProfile() =>
            new PayloadBuilder(3).PutUInt16(EncodeDuration(Duration, MaxDuration)).Put((byte)ProfileNo).GetBytes();
    }

    public sealed class SetAccProfileDurationCommand : SetProfileDurationCommand
    {
        public override CommandPayload MakeCommandPayload() => new(SET_ACC_TIME, EncodeProfile());
    }

    public sealed class SetDecProfileDurationCommand : SetProfileDurationCommand
    {
        public override CommandPayload MakeCommandPayload() => new(SET_DEC_TIME, EncodeProfile());
    }
}
