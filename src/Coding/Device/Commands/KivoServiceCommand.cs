using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace KivoDeviceSDK;

/// <summary>
/// Something that an IO device is told to do: make one, set its values and hand it to
/// <see cref="IKivoService.SendCommand(KivoServiceCommand, Action{bool})"/>.
/// </summary>
public abstract class KivoServiceCommand : ICommand
{
    public const byte MOTOR_POWER_DRIFT = 0;
    public const byte MOTOR_POWER_BRAKE = 127;

    private const byte AtOnceWithFeedback = 0x11;
    private const byte NextWithFeedback = 0x01;
    private const int MaxDegrees = 10_000_000;
    private const byte MotorPowerMode = 0;

    /// <summary>Whether it takes the place of the command that is running, or waits for its end.</summary>
    public bool ExecuteImmediately { get; set; } = true;

    /// <summary>Whether its sender waits until the hub has done it.</summary>
    public bool RequestFeedback { get; set; } = true;

    public bool MayBeReplaced { get; set; } = true;

    /// <summary>Whether the hub hears it before all that still waits for the radio, and none of the commands among that.</summary>
    public bool GoesFirst { get; set; }

    /// <summary>The kinds of IO device that understand it.</summary>
    public abstract IReadOnlyList<IOType> SupportedIOTypes { get; }

    public override KivoMessage AsMessage(uint hubID, uint portID)
    {
        var payload = MakeCommandPayload();
        var startupAndCompletion = ExecuteImmediately ? AtOnceWithFeedback : NextWithFeedback;
        return new MessagePortOutputCommand(
            hubID, portID, startupAndCompletion, payload.subCommand, payload.parameterPayload);
    }

    public abstract CommandPayload MakeCommandPayload();

    public static byte EncodePower(int power) => (byte)Math.Clamp(power, 0, 100);

    public static byte EncodeSignedPower(int power) => (byte)Math.Clamp(power, -100, 100);

    public static byte EncodeSignedSpeed(int speed) => (byte)Math.Clamp(speed, -100, 100);

    public static ushort EncodeDuration(int duration, ushort max) => (ushort)Math.Clamp(duration, 0, max);

    public static uint EncodeUnsignedDegrees(int degrees) => (uint)Math.Clamp(degrees, 0, MaxDegrees);

    public static int EncodePosition(int position) => position;

    public static byte EncodeEndState(MotorWithTachoEndState endState) => (byte)endState;

    public static byte EncodeProfileConfig(MotorWithTachoProfileConfiguration profileConfig) => (byte)profileConfig;

    protected static byte EncodeByte(int value) => (byte)Math.Clamp(value, byte.MinValue, byte.MaxValue);

    /// <summary>Writes to a mode of the device.</summary>
    protected static CommandPayload WriteMode(byte mode, params ReadOnlySpan<byte> data) =>
        new(PortOutputCommandSubCommandTypeEnum.DIRECT_MODE_WRITE, [mode, .. data]);

    protected static CommandPayload RunMotor(byte power) => WriteMode(MotorPowerMode, power);

    protected static CommandPayload RunMotors(int power1, int power2) => new(
        PortOutputCommandSubCommandTypeEnum.START_POWER_MOTOR_ONE_AND_TWO,
        [EncodeSignedPower(power1), EncodeSignedPower(power2)]);

    public readonly record struct CommandPayload(
        PortOutputCommandSubCommandTypeEnum subCommand, byte[] parameterPayload);

    /// <summary>Puts numbers one after the other, low byte first.</summary>
    public sealed class PayloadBuilder(int initialSize)
    {
        private readonly List<byte> buffer = new(initialSize);

        public PayloadBuilder Put(byte value)
        {
            buffer.Add(value);
            return this;
        }

        public PayloadBuilder PutUInt16(ushort value) => Put((byte)value).Put((byte)(value >> 8));

        public PayloadBuilder PutInt16(short value) => PutUInt16((ushort)value);

        public PayloadBuilder PutUInt32(uint value) => PutUInt16((ushort)value).PutUInt16((ushort)(value >> 16));

        public PayloadBuilder PutInt32(int value) => PutUInt32((uint)value);

        public byte[] GetBytes() => [.. buffer];
    }
}
