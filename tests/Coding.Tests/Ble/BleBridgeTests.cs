/*
 * Feeds report lines to the fake plugin with Say and checks what the bridge and its devices make
 * of them. A line holds a message name and fields separated by bars, and the device id picks the
 * device whose events are raised. Listeners write to the shared events list in the order they are
 * called; TakeEvents empties it, so each assertion sees only what happened since the one before.
 */
using Kivo.Logger;
using Pivra.Ble;

namespace Coding.Tests.Ble;

public sealed class BleBridgeTests : BleTest
{
    private readonly List<string> events = [];

    [Fact]
    public void Whoever_starts_the_layer_learns_the_scan_state_and_a_second_start_gives_the_same_bridge()
    {
        var states = new List<AdapterScanState>();
        BleFactory.Initialize(new BleSettings(), started => started.BleBridge.AdapterScanStateChanged += states.Add);
        Assert.Equal([AdapterScanState.BluetoothUnavailable], states);

        Plugin.Say("ScanStateChanged|NotScanning");
        Plugin.Say("ScanStateChanged|NotScanning");
        var commandCount = Plugin.Commands.Count;
        Assert.Same(StartBle(), StartBle());

        Assert.Equal(commandCount, Plugin.Commands.Count);
        // Two reports and two further starts make four: a repeated state is announced again, and
        // each start tells the current state anew without sending the plugin a command.
        Assert.Equal(4, states.Count(state => state == AdapterScanState.NotScanning));
    }

    [Fact]
    public void A_device_appears_before_it_tells_of_its_properties_and_lives_until_it_disappears()
    {
        var bridge = StartBle();
        bridge.DeviceAppeared += Watch;
        bridge.DeviceDisappeared += device => events.Add($"gone {device.ID}");

        Plugin.Say("DeviceStateChanged|a:B|Visible|SHVi|00001623-1212-efde-1623-785feabcd123|-50|AEA=");
        // Watch subscribes while the device is being announced, so it catches the first property
        // events only because they are raised afterwards.
        Assert.Equal(["appeared a:B", "visibility", "name", "service", "manufacturer", "rssi"], TakeEvents());

        // An identical report raises nothing and a new signal strength raises only its own event,
        // whereas a connection report is passed on even if the state is the same.
        Plugin.Say("DeviceStateChanged|a:B|Visible|SHVi|00001623-1212-efde-1623-785feabcd123|-50|AEA=");
        Plugin.Say("DeviceStateChanged|a:B|Visible|SHVi|00001623-1212-efde-1623-785feabcd123|-51|AEA=");
        Plugin.Say("DeviceConnectionStateChanged|a:B|Connected|%");
        Plugin.Say("DeviceConnectionStateChanged|a:B|Connected|%");
        Assert.Equal(["rssi", "connection", "connection"], TakeEvents());

        // This list must keep the old device after the bridge has dropped it, as it is compared
        // below with the new object made for the same id.
        var before = bridge.Devices;
        Plugin.Say("DeviceDisappeared|a:B");
        Plugin.Say($"ReceivedPacket|a:B{Hub}BQA=");
        Plugin.Say("MtuSizeChanged|a:B|512");
        Assert.Equal(["disappeared", "gone a:B"], TakeEvents());
        // Two messages arrived for the vanished device, but only one of them is worth a warning.
        Assert.Equal(["Unable to find device with id: a:B"], Logged(LogLevel.WARN));
        Assert.Empty(bridge.Devices);

        Plugin.Say("DeviceStateChanged|a:B|Invisible|%|%|0|%");
        Assert.Equal(["appeared a:B"], TakeEvents());
        Assert.NotSame(Assert.Single(before), Assert.Single(bridge.Devices));
    }

    [Fact]
    [MayLog("BleDevice")]
    public void Changes_that_a_failing_listener_held_up_are_told_with_the_next_report()
    {
        var bridge = StartBle();
        Plugin.Say("DeviceStateChanged|a:B|Visible|SHVi|%|-50|%");
        var device = bridge.Devices[0];
        device.NameChanged += () => throw new InvalidOperationException();
        device.RssiChanged += () => events.Add($"rssi {device.RSSI}");

        // Name and signal strength both change here. The name listener throws before the strength
        // is told, which is logged as one error.
        Plugin.Say("DeviceStateChanged|a:B|Visible|aHVi|%|-60|%");
        Assert.Empty(events);
        Assert.Single(Logged(LogLevel.ERROR));

        // The same report again delivers the strength that was held up. The name counts as told;
        // raising it once more would throw and block the strength again.
        Plugin.Say("DeviceStateChanged|a:B|Visible|aHVi|%|-60|%");
        Assert.Equal(["rssi -60"], events);
    }

    [Fact]
    public void Manufacturer_data_changes_with_its_bytes_only()
    {
        var bridge = StartBle();
        Plugin.Say("DeviceStateChanged|a:B|Visible|%|%|0|%");
        bridge.Devices[0].ManufacturerDataChanged += () => events.Add("changed");

        // The device starts with "%". Changes come with the first empty field, the first "AEA="
        // and "AEE=", which makes three; so "%" and empty data count as different, and repeats as
        // equal.
        foreach (var data in new[] { "%", "", "", "AEA=", "AEA=", "AEE=" })
            Plugin.Say($"DeviceStateChanged|a:B|Visible|%|%|0|{data}");

        Assert.Equal(3, events.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Answers_about_packets_and_sizes_reach_their_device(bool withSelfCheck)
    {
        var bridge = StartBle(new BleSettings { EnableSelfCheck = withSelfCheck });
        Plugin.Say("DeviceStateChanged|a:B|Visible|%|%|0|%");
        var device = bridge.Devices[0];
        // The id comparison is case-sensitive: "a:B" matches and "a:b" does not.
        device.PacketReceived += args => events.Add($"received {args.Data!.Length} {args.isMatchForV3("a:B")} {args.isMatchForV3("a:b")}");
        device.PacketTransmitted += args => events.Add($"transmitted {args.SequenceNumber}");
        device.PacketDropped += args => events.Add($"dropped {args.PacketID}");
        device.WriteMTUSize += args => events.Add($"write {args.WriteMTUSize}");
        device.MTUSizeChanged += _ => events.Add($"mtu {device.MtuSize}");

        Plugin.Say($"ReceivedPacket|a:B{Hub}BQA=");
        Plugin.Say($"PacketTransmitted|a:B{Hub}3");
        Plugin.Say($"PacketDropped|a:B{Hub}7");
        Plugin.Say($"WriteMTUSize|a:B{Hub}20");
        Plugin.Say("MtuSizeChanged|a:B|512");

        Assert.Equal(["received 2 True False", "transmitted 3", "dropped 7", "write 20", "mtu 512"], events);
    }

    private void Watch(IBleDevice device)
    {
        events.Add($"appeared {device.ID}");
        device.Disappeared += () => events.Add("disappeared");
        device.VisibilityStateChanged += () => events.Add("visibility");
        device.ConnectionStateChanged += () => events.Add("connection");
        device.NameChanged += () => events.Add("name");
        device.ServiceGuidChanged += () => events.Add("service");
        device.ManufacturerDataChanged += () => events.Add("manufacturer");
        device.RssiChanged += () => events.Add("rssi");
    }

    private string[] TakeEvents()
    {
        var taken = events.ToArray();
        events.Clear();
        return taken;
    }
}
