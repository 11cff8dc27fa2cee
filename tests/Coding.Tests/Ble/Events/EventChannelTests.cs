/*
 * Checks how a text line from the native side becomes a typed event. The constructor sends the
 * events of one NativeToEngine into a single list of strings, and most tests hand a line to the
 * NativeMessageInterpreter built on it, then compare that list and the log. The last test takes
 * the longer way, through the simulated plugin and a started bridge, to see what a throwing
 * listener does.
 */
using Kivo.Logger;
using Pivra.Ble;
using Pivra.Ble.Events;

namespace Coding.Tests.Ble.Events;

public sealed class EventChannelTests : BleTest
{
    private readonly List<string> events = [];
    private readonly NativeMessageInterpreter interpreter;

    public EventChannelTests()
    {
        var source = new NativeToEngine();
        source.Error += Note;
        // Log passes two arguments, so it can't share Note. The level is put first, which is why a
        // log line is expected as "WARN hi".
        source.Log += (message, level) => events.Add($"{level} {message}");
        source.AdapterScanStateChanged += Note;
        source.DeviceDisappeared += Note;
        source.DeviceStateChanged += Note;
        source.DeviceConnectionStateChanged += Note;
        source.PacketReceived += Note;
        source.PacketTransmitted += Note;
        source.PacketDropped += Note;
        source.WriteMTUSize += Note;
        source.MTUSizeChanged += Note;
        interpreter = new NativeMessageInterpreter(source);
    }

    /// <summary>
    /// Enum fields may come as a name or a number. "%" marks an absent value, which differs from an
    /// empty field: as packet data the first gives null, the second an empty array. An unknown
    /// message name isn't logged but raised as an Error event.
    /// </summary>
    [Theory]
    [InlineData("ScanStateChanged|Scanning", "AdapterScanState: Scanning")]
    [InlineData("ScanStateChanged|2", "AdapterScanState: Scanning")]
    [InlineData(
        "DeviceStateChanged|a:B|Visible|SHViIOKYiQ==|00001623-1212-EFDE-1623-785FEABCD123| -61|AEA=",
        "DeviceID: a:B, DeviceVisibilityState: Visible, DeviceName: Hub ☉, ServiceGuid: 00001623-1212-efde-1623-785feabcd123, Rssi: -61, ManufaturerData: 00-40")]
    [InlineData(
        "DeviceStateChanged|a:B|0|%|%|0|%",
        "DeviceID: a:B, DeviceVisibilityState: Invisible, DeviceName: , ServiceGuid: , Rssi: 0, ManufaturerData: ")]
    [InlineData("DeviceDisappeared|a:B", "DeviceID: a:B")]
    [InlineData("DeviceConnectionStateChanged|a:B|Connecting|%", "DeviceID: a:B, DeviceConnectionState: Connecting, ErrorMessage: ")]
    [InlineData("ReceivedPacket|a:B|FF|Ab|BQA=", "DeviceID: a:B, Service: ff, GattCharacteristic: ab, Data: 05-00")]
    [InlineData("ReceivedPacket|a:B|FF|Ab|", "DeviceID: a:B, Service: ff, GattCharacteristic: ab, Data: ")]
    [InlineData("ReceivedPacket|a:B|FF|Ab|%", "DeviceID: a:B, Service: ff, GattCharacteristic: ab, Data: null")]
    [InlineData("PacketTransmitted|a:B|FF|Ab|3", "DeviceID: a:B, ServiceInterface: ff, GattCharacteristic: ab, SequenceNumber: 3")]
    [InlineData("PacketDropped|a:B|FF|Ab|7", "DeviceID: a:B, Service: ff, GattCharacteristic: ab, PacketID: 7")]
    [InlineData("WriteMTUSize|a:B|FF|Ab|20", "DeviceID: a:B, Service: ff, GattCharacteristic: ab, WriteMTUSize: 20")]
    [InlineData("MtuSizeChanged|a:B|512", "DeviceID: a:B, MtuSize: 512")]
    [InlineData("Log|aGk=|V0FSTg==", "WARN hi")]
    [InlineData("Error|aGk=", "Message: hi")]
    [InlineData("Errors|aGk=", "Message: Unhandled message-from-native: <Errors|aGk=>")]
    [InlineData("", "Message: Unhandled message-from-native: <>")]
    public void A_line_raises_its_event(string line, string expected)
    {
        interpreter.HandleMessage(line);

        Assert.Equal([expected], events);
        // A line that raises the right event but also leaves a warning or an error must fail here.
        Assert.Empty(Logged(LogLevel.WARN).Concat(Logged(LogLevel.ERROR)));
    }

    /// <summary>
    /// Enum names must match in case, be defined and stand alone, and the number of fields must fit
    /// exactly. 4294967296 is 2^32, one more than 32 bits can hold.
    /// </summary>
    [Theory]
    [InlineData("ScanStateChanged|scanning")]
    [InlineData("ScanStateChanged|5")]
    [InlineData("ScanStateChanged|NotScanning,Scanning")]
    [InlineData("ScanStateChanged")]
    [InlineData("Error|aGk=|aGk=")]
    [InlineData("MtuSizeChanged|a:B|4294967296")]
    [InlineData("MtuSizeChanged|a:B|")]
    [InlineData("ReceivedPacket|a:B|FF|Ab|BQ")]
    [InlineData("Error|not Base64")]
    [MayLog("NativeMessageInterpreter")]
    public void A_malformed_line_is_logged_and_lost(string line)
    {
        interpreter.HandleMessage(line);
        // A good line follows on the same interpreter. Only its event may be in the list, so the
        // bad line raised nothing and didn't block what came after it.
        interpreter.HandleMessage("DeviceDisappeared|next");

        Assert.Equal(["DeviceID: next"], events);
        Assert.Equal([$"Interpreting failed for the N2E message <{line}>"], Logged(LogLevel.ERROR));
    }

    [Theory]
    [InlineData("DeviceStateChanged|a:B|Visible|%|nonsense|0|%", "Not a valid GUID: 'nonsense'")]
    [InlineData("Log|aGk=|b2Zm", "off is not a recognized log category (check the names of log-categories send from the native side)")]
    public void A_doubtful_field_only_costs_a_warning(string line, string warning)
    {
        interpreter.HandleMessage(line);

        Assert.Single(events);
        Assert.Equal([warning], Logged(LogLevel.WARN));
    }

    [Fact]
    [MayLog("NativeMessageInterpreter")]
    public void A_failing_listener_ends_only_the_line_at_hand()
    {
        var bridge = StartBle();
        // The exception leaves the listener while the interpreter is still handling the line, so
        // it is logged just as a malformed line is.
        bridge.DeviceAppeared += device => throw new InvalidOperationException();

        Plugin.Say("DeviceStateChanged|a:B|Visible|%|%|-50|%");
        Plugin.Say("ScanStateChanged|Scanning");

        Assert.Equal(["Interpreting failed for the N2E message <DeviceStateChanged|a:B|Visible|%|%|-50|%>"], Logged(LogLevel.ERROR));
        Assert.Equal(AdapterScanState.Scanning, bridge.AdapterScanState);
    }

    /// <summary>
    /// Taking object lets one method serve events with different argument types. What the tests
    /// compare is therefore the ToString text of the arguments.
    /// </summary>
    private void Note(object args) => events.Add(args.ToString()!);
}
