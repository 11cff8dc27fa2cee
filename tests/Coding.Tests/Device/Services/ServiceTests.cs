/*
 * Tests how services take in port values and formats, tell their observers, and are chosen by
 * device type. Attach builds a service with made-up mode information, adds it to the connected
 * device and confirms mode 0; a test then plays value messages through Receive. The confirmed
 * format decides how the bytes of a value are read, so Confirm has to come before the values that
 * depend on it.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub.Dynamics;
using static KivoDeviceSDK.KivoModeInformationValueFormatType;

namespace Coding.Tests.Device.Services;

public sealed class ServiceTests : DeviceTest
{
    private readonly KivoDevice device;

    public ServiceTests() => device = Connect();

    /// <summary>
    /// Values follow each other without lengths: two bytes for port 1, then port number 2 with 10
    /// 27 (0x2710 = 10,000), then port number 3 with the four bytes of the float 1. Where a value
    /// ends is known only from the service's format, so parsing has to stop at a port without one.
    /// </summary>
    [Fact]
    [MayLog("KivoService")]
    public void One_message_may_carry_the_values_of_several_ports()
    {
        var angle = Attach(1, IOType.JovIOTypeTiltSensor, JovModeInformationValueFormatType8BIT, count: 2);
        var voltage = Attach(2, IOType.JovIOTypeVoltage, JovModeInformationValueFormatType16BIT);
        var anything = Attach(3, IOType.JovIOTypeGeneric, JovModeInformationValueFormatTypeFloat);

        Receive(new MessagePortValueSingle(0, 1, [0xFF, 2, 2, 0x10, 0x27, 3, 0, 0, 0x80, 0x3F]));
        Assert.Equal([-1, 2], angle.ValueForMode(0)!.RawValues);
        // RawData holds all bytes from this value to the end of the message: 2 + 3 + 5 = 10.
        Assert.Equal(10, angle.ValueForMode(0)!.RawData.Length);
        Assert.Equal([10_000], voltage.ValueForMode(0)!.RawValues);
        Assert.Equal([1], anything.ValueForMode(0)!.RawValues);

        Receive(new MessagePortValueSingle(0, 1, [5, 6, 9, 1]));
        // One byte where two are needed is an error, and the earlier reading stays.
        Receive(new MessagePortValueSingle(0, 2, [1]));
        Assert.Equal([5, 6], angle.ValueForMode(0)!.RawValues);
        Assert.Equal([10_000], voltage.ValueForMode(0)!.RawValues);
        Assert.Equal(["Value update error: Got only 1 bytes of 2"], Logged(LogLevel.ERROR));
        Assert.Equal(
            [
                "Service not found on port 9. Cannot parse the rest of PortValueSingle message.",
                "Service not found on port 2. Cannot parse the rest of PortValueSingle message.",
            ],
            Logged(LogLevel.WARN));
    }

    /// <summary>
    /// A reading is meaningful only in the format it was taken in, so confirming a format clears
    /// the values, even when the mode is the same as before.
    /// </summary>
    [Fact]
    public void A_new_format_forgets_the_readings()
    {
        var voltage = Attach(2, IOType.JovIOTypeVoltage, JovModeInformationValueFormatType16BIT);
        Receive(new MessagePortValueSingle(0, 2, [1, 0]));
        Assert.NotNull(voltage.ValueForMode(0));

        Confirm(2);
        Assert.Null(voltage.ValueForMode(0));
        Assert.Equal(KivoInputFormat.InputFormatUnit.JovInputFormatUnitRaw, voltage.InputFormat!.Unit);
        Assert.Equal((0, 30, true), (voltage.DefaultInputFormat.Mode, voltage.DefaultInputFormat.DeltaInterval, voltage.DefaultInputFormat.NotificationsEnabled));
    }

    /// <summary>
    /// The sensor has a callback of its own for direction (mode 1), raised after the general one.
    /// For mode 7 it has none, so the general callback still comes, together with a warning.
    /// </summary>
    [Fact]
    public void An_observer_hears_of_everything_or_of_its_own_mode()
    {
        var tilt = Attach(1, IOType.JovIOTypeTiltSensor, JovModeInformationValueFormatType8BIT, modes: 8);
        var observer = new Observer();
        tilt.RegisterDelegate(observer);
        // Registering twice must not make the observer hear things twice.
        tilt.RegisterDelegate(observer);

        Confirm(1, mode: 1);
        Receive(new MessagePortValueSingle(0, 1, [5]));
        Receive(new MessagePortValueSingle(0, 1, [7]));
        Confirm(1, mode: 7);
        Receive(new MessagePortValueSingle(0, 1, [1]));
        // Removal is heard as a change of state. The observer then leaves, so adding the service
        // again adds nothing to the list.
        device.RemoveService(1);
        tilt.UnregisterDelegate(observer);
        device.AddService((KivoService)tilt);

        Assert.Equal(
            ["format 1", "any 5", "direction , 5", "any 7", "direction 5, 7", "format 7", "any 1", "Connected Disconnected"],
            observer.Heard);
        Assert.Equal(["Received value update for unknown mode: 7"], Logged(LogLevel.WARN));
    }

    /// <summary>
    /// The pair flag goes with the device type here: 38 and 65 alone give single motors, 39 and 46
    /// as pairs give dual ones. Types without a class of their own, such as 68 and 200, fall back
    /// to KivoService. IsType demands the exact class, so a subclass would not pass for the
    /// fallback.
    /// </summary>
    [Theory]
    [InlineData(2, true, typeof(KivoMotor))]
    [InlineData(38, false, typeof(KivoSingleMotorWithTacho))]
    [InlineData(39, true, typeof(KivoDualMotorWithTacho))]
    [InlineData(65, false, typeof(KivoSingleSkarvelMotor))]
    [InlineData(46, true, typeof(KivoDualSkarvelMotor))]
    [InlineData(68, false, typeof(KivoService))]
    [InlineData(200, false, typeof(KivoService))]
    public void A_kind_of_device_has_its_own_service(int type, bool isPair, Type service)
    {
        var connectInfo = new KivoConnectInfo(0, KivoRevision.Empty, KivoRevision.Empty, (IOType)type, isPair, 0, 0);

        Assert.IsType(service, new KivoService.Builder(device, connectInfo).Build());
    }

    /// <summary>
    /// All modes share one value format. The data length is count times the size of one value, so
    /// two 8-bit values and one 16-bit value both take 2 bytes.
    /// </summary>
    private IKivoService Attach(
        int port, IOType type, KivoModeInformationValueFormatType format, int count = 1, int modes = 1)
    {
        var builder = new KivoService.Builder(
            device, new KivoConnectInfo(port, KivoRevision.Empty, KivoRevision.Empty, type, false, 0, 0));
        builder.SetCoarseModeInfo(modes, [], []);
        for (var mode = 0; mode < modes; mode++)
        {
            var information = new KivoModeInformation.Builder(mode)
            {
                ValueFormatDataSetType = format,
                ValueFormatDataSetCount = (uint)count,
                ValueDataLength = (uint)count * format.ByteSize(),
            };
            builder.SetModeInfo(mode, information.Build());
        }

        var service = builder.Build();
        device.AddService(service);
        // Gives the service its input format. Observers registered after Attach don't hear of this
        // one.
        Confirm(port);
        return service;
    }

    /// <summary>
    /// Plays the hub's confirmation of a mode, with interval 1 and notifications on.
    /// </summary>
    private void Confirm(int port, uint mode = 0) => Receive(new MessagePortInputFormatSingle(0, (uint)port, mode, 1, true));

    /// <summary>
    /// Writes general and tilt callbacks into one list, so that their order relative to each other
    /// can be checked.
    /// </summary>
    private sealed class Observer : IKivoGeneralServiceDelegate, IKivoTiltSensorDelegate
    {
        public List<string> Heard { get; } = [];

        public void DidChangeState(IKivoService service, ServiceState oldState, ServiceState newState) =>
            Heard.Add($"{oldState} {newState}");

        public void DidUpdateInputFormat(IKivoService service, KivoInputFormat? oldFormat, KivoInputFormat newFormat) =>
            Heard.Add($"format {newFormat.Mode}");

        public void DidUpdateInputFormatCombined(
            IKivoService service, KivoInputFormatCombined? oldFormat, KivoInputFormatCombined? newFormat) =>
            Heard.Add("combined");

        public void DidUpdateValueData(IKivoService service, KivoValue? oldValue, KivoValue newValue) =>
            Heard.Add($"any {newValue.RawValuesToString()}");

        public void DidUpdateAngle(KivoTiltSensor sensor, KivoValue? oldValue, KivoValue newValue) => Heard.Add("angle");

        public void DidUpdateCrash(KivoTiltSensor sensor, KivoValue? oldValue, KivoValue newValue) => Heard.Add("crash");

        public void DidUpdateDirection(KivoTiltSensor sensor, KivoValue? oldValue, KivoValue newValue) =>
            Heard.Add($"direction {oldValue?.RawValuesToString()}, {newValue.RawValuesToString()}");
    }
}
