using Pivra.Ble.Messages.Hub.Dynamics;
using static Pivra.Ble.Messages.Hub.Dynamics.PortOutputCommandSubCommandTypeEnum;

namespace KivoDeviceSDK;

/// <summary>What all motors with a tachometer share, single ones and pairs.</summary>
/// <remarks>Speeds and powers are in percent, where a sign tells the direction; ways and positions are in degrees.</remarks>
public abstract class KivoTachoMotorCommon(KivoService.Builder builder) : KivoService(builder), IKivoTachoMotor
{
    public const int MaxAllowedPower = 100;

    public int PowerModeNo => (int)MotorWithTachoMode.Power;

    public int SpeedModeNo => (int)MotorWithTachoMode.Speed;

    public int PositionModeNo => (int)MotorWithTachoMode.Position;

    public int AbsolutePositionModeNo => (int)MotorWithTachoMode.AbsolutePosition;

    public KivoValue? Speed => ValueForMode(SpeedModeNo);

    public KivoValue? Position => ValueForMode(PositionModeNo);

    public KivoValue? Power => ValueForMode(PowerModeNo);

    public KivoValue? AbsolutePosition => ValueForMode(AbsolutePositionModeNo);

    public bool IsInternalMotor => IsInternalService;

    KivoServiceCommand IKivoMotorBase.SetPowerCommand(int power) => new SetPowerCommand { Power = power };

    KivoServiceCommand IKivoMotorBase.BrakeCommand() => new BrakeCommand();

    KivoServiceCommand IKivoMotorBase.DriftCommand() => new DriftCommand();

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

    /// <summary>What runs at a speed have in common, be it one motor that runs or two.</summary>
    public abstract class SpeedCommand : MotorCommand, ITachoMotorCommandWithMaxPower, ITachoMotorCommandWithProfileConfig
    {
        public int MaxPower { get; set; } = MaxAllowedPower;

        public MotorWithTachoProfileConfiguration ProfileConfig { get; set; }

        public void SetMaxPower(int maxPower) => MaxPower = maxPower;

        public void SetProfileConfiguration(MotorWithTachoProfileConfiguration profileConfig) =>
            ProfileConfig = profileConfig;
    }

    /// <summary>Runs the motor until another command comes.</summary>
    public class SetSpeedCommand : SpeedCommand
    {
        public int Speed { get; set; }

        public override CommandPayload MakeCommandPayload() =>
            new(START_SPEED, [EncodeSignedSpeed(Speed), EncodePower(MaxPower), EncodeProfileConfig(ProfileConfig)]);
    }

    /// <summary>Runs the motor for a while and then ends by itself.</summary>
    public abstract class SetLimitedSpeedCommand : SetSpeedCommand
    {
        public MotorWithTachoEndState EndState { get; set; } = MotorWithTachoEndState.Braking;

        public void SetEndState(MotorWithTachoEndState endState) => EndState = endState;

        protected CommandPayload Run(PortOutputCommandSubCommandTypeEnum subCommand, PayloadBuilder limit) => new(
            subCommand,
            limit
                .Put(EncodeSignedSpeed(Speed))
                .Put(EncodePower(MaxPower))
                .Put(EncodeEndState(EndState))
                .Put(EncodeProfileConfig(ProfileConfig))
                .GetBytes());
    }

    public sealed class SetSpeedDegreesCommand : SetLimitedSpeedCommand
    {
        public int Degrees { get; set; }

        public override CommandPayload MakeCommandPayload() =>
            Run(START_SPEED_FOR_DEGREES, new PayloadBuilder(8).PutInt32(Degrees));
    }

    public sealed class SetSpeedMilliSecondsCommand : SetLimitedSpeedCommand
    {
        public int MilliSeconds { get; set; }

        public override CommandPayload MakeCommandPayload() =>
            Run(SPEED_FOR_TIME, new PayloadBuilder(6).PutUInt16(EncodeDuration(MilliSeconds, ushort.MaxValue)));
    }

    public sealed class SetSpeedPositionCommand : SetLimitedSpeedCommand
    {
        public int Position { get; set; }

        public override CommandPayload MakeCommandPayload() =>
            Run(START_SPEED_GOTO_ABSOLUTE_POSITION, new PayloadBuilder(8).PutInt32(EncodePosition(Position)));
    }
}
