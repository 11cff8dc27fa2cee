/*
 * Makes the payloads for runs at a speed: without end, or up to an angle, a time or a position.
 * Each class adds its share of the settings, and nothing is encoded before MakeCommandPayload, so
 * the properties may change until then. The limited runs write their limit first and leave the
 * rest to Run, which appends the settings that they have in common.
 */
using Pivra.Ble.Messages.Hub.Dynamics;
using static Pivra.Ble.Messages.Hub.Dynamics.PortOutputCommandSubCommandTypeEnum;

namespace KivoDeviceSDK;

public abstract partial class KivoTachoMotorCommon
{
    /// <summary>What runs at a speed have in common, be it one motor that runs or two.</summary>
    public abstract class SpeedCommand : MotorCommand, ITachoMotorCommandWithMaxPower, ITachoMotorCommandWithProfileConfig
    {
        public int MaxPower { get; set; } = MaxAllowedPower;

        public MotorWithTachoProfileConfiguration ProfileConfig { get; set; }

        /// <summary>
        /// Lets a caller that knows just the interface cap the power, whichever command it has;
        /// SetProfileConfiguration does the same for the profile.
        /// </summary>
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
        /// <summary>
        /// What the motor does once the limit is reached; it brakes unless told otherwise.
        /// </summary>
        public MotorWithTachoEndState EndState { get; set; } = MotorWithTachoEndState.Braking;

        public void SetEndState(MotorWithTachoEndState endState) => EndState = endState;

        /// <summary>
        /// The payload is told apart by position alone, so the order must stay: the limit, then
        /// speed, greatest power, end state and profile. Unlike an endless run, it has the end
        /// state before the profile.
        /// </summary>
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

        /// <summary>
        /// Eight bytes: four for the angle and four that Run appends.
        /// </summary>
        public override CommandPayload MakeCommandPayload() =>
            Run(START_SPEED_FOR_DEGREES, new PayloadBuilder(8).PutInt32(Degrees));
    }

    public sealed class SetSpeedMilliSecondsCommand : SetLimitedSpeedCommand
    {
        public int MilliSeconds { get; set; }

        /// <summary>
        /// Six bytes: two for the time and four from Run. Two bytes hold at most 65,535 ms, so a
        /// run by time can last some 65 seconds.
        /// </summary>
        public override CommandPayload MakeCommandPayload() =>
            Run(SPEED_FOR_TIME, new PayloadBuilder(6).PutUInt16(EncodeDuration(MilliSeconds, ushort.MaxValue)));
    }

    public sealed class SetSpeedPositionCommand : SetLimitedSpeedCommand
    {
        public int Position { get; set; }

        /// <summary>
        /// Laid out like a run by degrees, but the number is a target and not a way, and it passes
        /// through EncodePosition first.
        /// </summary>
        public override CommandPayload MakeCommandPayload() =>
            Run(START_SPEED_GOTO_ABSOLUTE_POSITION, new PayloadBuilder(8).PutInt32(EncodePosition(Position)));
    }
}
