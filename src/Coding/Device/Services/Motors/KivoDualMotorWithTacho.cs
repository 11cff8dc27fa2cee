using Pivra.Ble.Messages.Hub.Dynamics;
using static Pivra.Ble.Messages.Hub.Dynamics.PortOutputCommandSubCommandTypeEnum;

namespace KivoDeviceSDK;

/// <summary>Two motors that the hub has joined, so that they run together.</summary>
internal sealed class KivoDualMotorWithTacho(KivoService.Builder builder)
    : KivoMotorWithTacho(builder), IKivoDualTachoMotor
{
    public override string ServiceName => "Virtual Motor With Tacho";

    public sealed class SetDualPowerCommand : MotorCommand
    {
        public int Power1 { get; set; }

        public int Power2 { get; set; }

        public override CommandPayload MakeCommandPayload() => RunMotors(Power1, Power2);
    }

    public sealed class SetDualPresetCommand : MotorCommand
    {
        public int Preset1 { get; set; }

        public int Preset2 { get; set; }

        public override CommandPayload MakeCommandPayload() => new(
            PRESET_ENCODER_MOTOR_ONE_AND_TWO, new PayloadBuilder(8).PutInt32(Preset1).PutInt32(Preset2).GetBytes());
    }

    public class SetDualSpeedCommand : SpeedCommand
    {
        public int Speed1 { get; set; }

        public int Speed2 { get; set; }

        public override CommandPayload MakeCommandPayload() => new(
            START_SPEED_MOTOR_ONE_AND_TWO,
            [
                EncodeSignedSpeed(Speed1),
                EncodeSignedSpeed(Speed2),
                EncodePower(MaxPower),
                EncodeProfileConfig(ProfileConfig),
            ]);
    }

    /// <summary>Runs the motors for a while and then ends by itself.</summary>
    public abstract class SetLimitedDualSpeedCommand : SetDualSpeedCommand
    {
        public MotorWithTachoEndState EndState { get; set; } = MotorWithTachoEndState.Braking;

        public void SetEndState(MotorWithTachoEndState endState) => EndState = endState;

        protected CommandPayload Run(PortOutputCommandSubCommandTypeEnum subCommand, PayloadBuilder limitAndSpeeds) => new(
            subCommand,
            limitAndSpeeds
                .Put(EncodePower(MaxPower))
                .Put(EncodeEndState(EndState))
                .Put(EncodeProfileConfig(ProfileConfig))
                .GetBytes());
    }

    public sealed class SetDualSpeedAndDegreesCommand : SetLimitedDualSpeedCommand
    {
        public int Degrees { get; set; }

        public override CommandPayload MakeCommandPayload() => Run(
            START_SPEED_FOR_DEGREES_MOTOR_ONE_AND_TWO,
            new PayloadBuilder(9)
                .PutUInt32(EncodeUnsignedDegrees(Degrees))
                .Put(EncodeSignedSpeed(Speed1))
                .Put(EncodeSignedSpeed(Speed2)));
    }

    public sealed class SetDualSpeedAndSecondsCommand : SetLimitedDualSpeedCommand
    {
        public int MilliSeconds { get; set; }

        public override CommandPayload MakeCommandPayload() => Run(
            SPEED_FOR_TIME_MOTOR_ONE_AND_TWO,
            new PayloadBuilder(7)
                .PutUInt16(EncodeDuration(MilliSeconds, ushort.MaxValue))
                .Put(EncodeSignedSpeed(Speed1))
                .Put(EncodeSignedSpeed(Speed2)));
    }

    /// <summary>Runs both motors at one speed, the larger of the two.</summary>
    public sealed class SetDualSpeedPositionCommand : SetLimitedDualSpeedCommand
    {
        public int Position1 { get; set; }

        public int Position2 { get; set; }

        public override CommandPayload MakeCommandPayload() => Run(
            START_SPEED_GOTO_ABSOLUTE_POSITION_MOTOR_ONE_AND_TWO,
            new PayloadBuilder(12)
                .PutInt32(EncodePosition(Position1))
                .PutInt32(EncodePosition(Position2))
                .Put(EncodeSignedSpeed(Math.Max(Speed1, Speed2))));
    }
}
