/*
 * Drives a KivoDevice through the helpers of DeviceTest, which make a hub appear, feed it messages
 * and record what it sends back. A test connects the hub, subscribes handlers that write short
 * texts into the shared events list, plays messages or commands, and compares that list, the sent
 * messages or the log with what is expected. The order of events counts, so a handler that runs
 * too early or twice fails a test. The motor tests need ConnectWithTwoMotors before Brake, since
 * Brake works on the hub which that method stores.
 */
using System.Text;
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;

namespace Coding.Tests.Device;

public sealed class KivoDeviceTests : DeviceTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for every test case, so the list starts empty each
    /// time.
    /// </summary>
    private readonly List<string> events = [];
    /// <summary>
    /// Set by ConnectWithTwoMotors for Brake. The other tests keep their hub in a local of the same
    /// name, which hides this field.
    /// </summary>
    private KivoDevice? hub;

    /// <summary>
    /// The type byte holds two numbers: the upper three bits are the system type and the lower five
    /// the device number. 0x43 is type 2, device 3, and 0xFF is type 7, device 31. The cases 0x40,
    /// 0x41 and 0x43 share a type but differ in strategy, so the device number has to count as
    /// well.
    /// </summary>
    [Theory]
    [InlineData(0x20, "HardAck")]
    [InlineData(0x40, "SoftAck")]
    [InlineData(0x41, "HardAck")]
    [InlineData(0x43, "NoAck")]
    [InlineData(0xFF, "SoftAck")]
    public void It_connects_as_its_type_needs_it(byte systemType, string strategy)
    {
        var hub = Appear(systemType);
        hub.Connect();

        // The send strategy travels in the last field of the newest plugin command, as Base64 over
        // UTF-8 text.
        Assert.Equal(((DeviceSystemType)(systemType >> 5), systemType & 0x1F), (hub.SystemType, hub.SystemDeviceNumber));
        var options = Plugin.Commands[^1].Split('|')[^1];
        Assert.Equal($"sendStrategy={strategy};", Encoding.UTF8.GetString(Convert.FromBase64String(options)));
    }

    /// <summary>
    /// The plugin reports every end in the same way, so the reason comes from what went before it:
    /// a request by the app or the hub's own WILL_DISCONNECT gives Closed, anything else
    /// ConnectionLost.
    /// </summary>
    [Fact]
    public void The_end_of_a_connection_is_a_loss_unless_the_app_asked_for_it()
    {
        var hub = Connect();
        hub.OnDisconnected += (_, reason) => events.Add(reason.ToString());

        Disconnect();
        Reconnect(hub.Disconnect);
        Reconnect(hub.RequestToSwitchOff);
        Reconnect(() => Receive(new MessageHubAction(0, HubAction.WILL_DISCONNECT)));
        Reconnect(() => { });

        // An answer to a connection that had ended already says nothing about the next one.
        hub.Disconnect();
        // The Disconnect above came when no connection was left. Were it remembered, this plain
        // loss would be reported as Closed.
        Reconnect(() => { });
        Assert.Equal(["ConnectionLost", "Closed", "Closed", "Closed", "ConnectionLost", "ConnectionLost"], events);

        // Runs one whole connection: the app asks, the plugin confirms, the given action happens,
        // then the plugin reports the end. The handler stays subscribed throughout, so each run
        // adds one reason.
        void Reconnect(Action end)
        {
            hub.Connect();
            Connect();
            end();
            Disconnect();
        }
    }

    /// <summary>
    /// Repeated values are treated by kind: an equal battery level is raised again, while an equal
    /// button state or name is not. A payload that can't be read is logged as an error, a property
    /// without a handler as a warning.
    /// </summary>
    [Fact]
    [MayLog("KivoDevice")]
    public void What_a_hub_tells_of_itself_is_kept()
    {
        var hub = Connect();
        hub.OnBatteryLevelPercentageUpdated += (_, level) => events.Add($"battery {level}");
        hub.OnButtonStateUpdated += (_, isPressed) => events.Add($"button {isPressed}");
        hub.OnNameUpdated += (_, name) => events.Add($"name {name}");
        hub.OnAlertStateUpdated += (_, alert, isHigh) => events.Add($"{alert} {isHigh}");

        Tell(HubProperty.BATTERY_VOLTAGE, 100);
        Tell(HubProperty.BATTERY_VOLTAGE, 100);
        Tell(HubProperty.BUTTON, 1);
        Tell(HubProperty.BUTTON, 1);
        // A button state has to be one byte. Two bytes are logged and leave the event unraised.
        Tell(HubProperty.BUTTON, 1, 0);
        Tell(HubProperty.NAME, [.. "Ada"u8]);
        Tell(HubProperty.NAME, [.. "Ada"u8]);
        // 0xFF can't occur in UTF-8, so the name becomes ??? and the bytes go to the log.
        Tell(HubProperty.NAME, 0xFF);
        // Signal strength is a signed byte: 0xC4 is 196, and 196 - 256 = -60. The network id below
        // is unsigned and stays 200.
        Tell(HubProperty.RSSI, 0xC4);
        Tell(HubProperty.HARDWARE_NETWORK_ID, 200);
        Tell(HubProperty.HARDWARE_NETWORK_FAMILY, 1);
        Tell((HubProperty)19, 1);
        Receive(new MessageHubAlert(0, HubAlert.LOW_VOLTAGE, HubAlertOperation.UPDATE, [1]));
        // An alert without a payload counts as not high, yet its event is still raised.
        Receive(new MessageHubAlert(0, HubAlert.HIGH_CURRENT, HubAlertOperation.UPDATE, []));

        Assert.Equal(["battery 100", "battery 100", "button True", "name Ada", "name ???", "LowVoltage True", "HighCurrent False"], events);
        Assert.Equal((-60, 200, true), (hub.HubCalculatedRSSIValue, hub.LastConnectedNetworkId, hub.IsAlertHigh(HubAlertType.LowVoltage)));
        Assert.Equal(["Received bad button state: 01-00", "Invalid string value: FF"], Logged(LogLevel.ERROR));
        Assert.Equal(["Unhandled hub property: HARDWARE_NETWORK_FAMILY", "Unhandled hub property: 19"], Logged(LogLevel.WARN));
    }

    /// <summary>
    /// The limit is 14 bytes of UTF-8, cut between whole visible characters. Four of the three-byte
    /// signs take 12 bytes and a fifth would need 15. The astronaut is one character of 4 + 3 + 4 =
    /// 11 bytes, which leaves room for three more. The family needs 18, so nothing remains; then no
    /// message goes out and one warning is logged.
    /// </summary>
    [Theory]
    [InlineData("A very long name of a hub", "A very long na")]
    [InlineData("木木木木木木木木", "木木木木")]
    [InlineData("My best hub 🤖", "My best hub ")]
    [InlineData("👩‍🚀 Ada", "👩‍🚀 Ad")]
    [InlineData("👨‍👩‍👧", null)]
    [InlineData("", null)]
    public void A_hub_gets_as_much_of_a_name_as_it_can_keep(string name, string? kept)
    {
        var hub = Connect();
        // Drops what connecting has sent, so that SingleOrDefault below sees the rename alone.
        TakeSent();
        hub.UpdateDeviceName(name);

        var sent = TakeSent().Cast<MessageHubProperty>().SingleOrDefault();
        Assert.Equal(kept, sent == null ? null : Encoding.UTF8.GetString(sent.payload));
        Assert.Equal(kept == null ? 1 : 0, Logged(LogLevel.WARN).Count());
    }

    /// <summary>
    /// Six calls give seven messages, as switching updates on for the button also asks for its
    /// present value, while switching them off for an alert sends one message.
    /// </summary>
    [Fact]
    public void It_asks_for_what_the_app_wants_to_know()
    {
        var hub = Connect();
        TakeSent();
        hub.EnableValueUpdates(true, ValueEnableUpdateType.ButtonState);
        hub.EnableValueUpdates(false, ValueEnableUpdateType.HighPowerUseAlert);
        hub.UpdateValueForType(ValueUpdateType.JovDeviceRequestUpdateLowVoltageAlert);
        hub.ResetValueForType(ValueResetType.JovDeviceResetTypeAdvName);
        hub.SetConnectedNetworkID(255);
        hub.RequestToGoIntoFlashLoaderMode();
        // The id has to fit in one byte. 255 goes out as FF, and 256 throws without adding a
        // message to the list.
        Assert.Throws<ArgumentException>(() => hub.SetConnectedNetworkID(256));

        Assert.Equal(
            ["01-02-02", "01-02-05", "03-04-02", "03-01-03", "01-01-04", "01-0C-01-FF", "10-4E-49-54-37-2D-4B-7A-71-6C"],
            TakeSent().Select(message => BitConverter.ToString(message.unparse(), 2)));
    }

    /// <summary>
    /// Four kinds of nonsense: an unknown type byte (0x99 is 153), a message that a hub is not
    /// expected to send, feedback for a port without a service, and a refusal by the hub. The first
    /// two are errors, the last two warnings, and the refusal alone reaches OnDidExperienceError,
    /// with the type of the command it refers to.
    /// </summary>
    [Fact]
    [MayLog("KivoDevice")]
    public void A_message_that_makes_no_sense_is_noted_and_dropped()
    {
        var hub = Connect();
        hub.OnDidExperienceError += (_, _, text, type) => events.Add($"{type}: {text}");

        Receive(5, 0, 0x99, 1, 2);
        Receive(new MessageVirtualPortSetupDisconnect(0, 1));
        Receive(new MessagePortOutputCommandFeedback(0, 7, 0x0A, []));
        Receive(new MessageError(0, 0x81, ErrorType.BUFFER_OVERFLOW, [1, 0xFF]));

        Assert.Equal(
            [
                "Invalid message from device: Invalid value of msgType: 153; message: 05-00-99-01-02",
                "Protocol error: Received message of type MessageVirtualPortSetupDisconnect",
            ],
            Logged(LogLevel.ERROR));
        const string Refusal = "Received error message: Type: 0x00000081 HubID: 0 ErrorType: JovMessageErrorTypeBufferOverFlow Payload: 01-FF";
        Assert.Equal(["Received MessagePortOutputCommandFeedback from unknown service on port 7", Refusal], Logged(LogLevel.WARN));
        Assert.Equal([$"JovMessageTypePortOutputCommand: {Refusal}"], events);
    }

    /// <summary>
    /// One feedback message can report on several ports, as pairs of port and flags. The flags 0x03
    /// for port 0 don't fit its state and are logged, but the pair behind them, port 1 with 0x0A,
    /// must still complete its brake.
    /// </summary>
    [Fact]
    [MayLog("KivoDevice")]
    public void A_report_that_makes_no_sense_keeps_no_other_port_from_its_own()
    {
        ConnectWithTwoMotors();
        Brake(0);
        Brake(1);

        Receive(new MessagePortOutputCommandFeedback(0, 0, 0x03, [1, 0x0A]));

        Assert.Equal(["1 True"], events);
        Assert.StartsWith("Invalid message from device: Unexpected event: 3 in state: Idle", Assert.Single(Logged(LogLevel.ERROR)));
    }

    /// <summary>
    /// A refusal names the kind of command but no port, so the device has to work out whose command
    /// it was.
    /// </summary>
    [Fact]
    [MayLog("KivoDevice")]
    public void A_refused_command_ends_alone()
    {
        ConnectWithTwoMotors();
        Brake(1);
        // This feedback answers the first brake of port 1, which therefore no longer waits for a
        // reply when the refusal comes. The refusal then falls on port 0, whose brake was sent
        // before the second one of port 1.
        Receive(new MessagePortOutputCommandFeedback(0, 1, 0x01, []));
        Brake(0);
        Brake(1);
        Brake(0);

        Receive(new MessageError(0, (byte)MessageType.JovMessageTypePortOutputCommand, ErrorType.INVALID_USE, []));
        Assert.Equal(["0 False"], events);

        // 0x0E ends both commands of port 1, the earlier as discarded (False) and the later as
        // done (True). 0x0A completes the brake that port 0 has left.
        Receive(new MessagePortOutputCommandFeedback(0, 1, 0x0E, [0, 0x0A]));
        Assert.Equal(["0 False", "1 False", "1 True", "0 True"], events);
    }

    /// <summary>
    /// An exception from a handler is caught and logged with a text of its own, so it isn't
    /// mistaken for a bad message from the hub.
    /// </summary>
    [Fact]
    [MayLog("KivoDevice")]
    public void A_listener_that_fails_is_named_as_the_culprit()
    {
        var hub = Connect();
        hub.OnNameUpdated += (_, _) => throw new InvalidOperationException("broken");

        Tell(HubProperty.NAME, [.. "Ada"u8]);

        Assert.Equal("A listener to the hub failed: broken", Assert.Single(Logged(LogLevel.ERROR)));
    }

    [Fact]
    public void Letting_go_of_a_hub_also_ends_a_connection_of_which_no_news_has_come()
    {
        var hub = Appear();
        // The plugin has not confirmed this connection, so LetGo can't rely on a connected state
        // to decide whether it must disconnect.
        hub.Connect();

        hub.LetGo();

        Assert.Equal("DisconnectFromDevice", Plugin.Commands[^1].Split('|')[0]);
    }

    /// <summary>
    /// Adds the services directly instead of playing the messages by which a hub announces its
    /// motors. The ports 0 and 1 are the ones that the tests pass to Brake.
    /// </summary>
    private void ConnectWithTwoMotors()
    {
        hub = Connect();
        foreach (var port in new[] { 0, 1 })
        {
            var attached = new KivoConnectInfo(port, KivoRevision.Empty, KivoRevision.Empty, KivoDeviceSDK.IOType.JovIOTypeMotor, false, 0, 0);
            hub.AddService(new KivoService.Builder(hub, attached).Build());
        }
    }

    /// <summary>
    /// Records how the command ended, for example "1 True". It throws if no service is on the port.
    /// </summary>
    private void Brake(int port) => hub!.FindService(port)!.SendCommand(new KivoMotor.BrakeCommand(), isDone => events.Add($"{port} {isDone}"));

    private void Tell(HubProperty property, params byte[] payload) =>
        Receive(new MessageHubProperty(0, property, HubPropertyOperation.UPDATE, payload));
}
