/*
 * Checks connecting, disconnecting and the sending of packets against the fake daemon, on a
 * stepped clock. Each test starts with a served hub and a running app, then acts through the
 * device manager or says raw lines to the plugin as the engine would. The results are read from
 * two ends: the lines that the plugin has told, of which Told picks one field, and the writes that
 * have reached the daemon.
 */
using KivoDeviceSDK;
using Pivra.Ble;

namespace Bluetooth.Tests;

public sealed class ConnectionTests : RadioTest
{
    private const string Address = $"{HubUuids.V3_SERVICE}|{HubUuids.V3_CHARACTERISTIC}";

    /// <summary>Asks for the battery, which does a hub no harm however often.</summary>
    private static readonly string Question = Convert.ToBase64String([5, 0, 1, 6, 5]);

    public ConnectionTests()
    {
        Serve();
        StartApp();
    }

    [Fact]
    public void Connecting_hides_its_pause_of_the_scan_and_holds_back_what_the_hub_says_first()
    {
        Connect();

        // The fake daemon completes a connection only while it isn't discovering, so the scan must
        // have been interrupted. The app still hears of a single start, and discovery runs again
        // at the end.
        Assert.Equal(["NotScanning", "TurningOnScanning", "Scanning"], Told("ScanStateChanged", 1));
        Assert.Equal(
            ["Connecting", "Connected", "packet"],
            Lines.Where(line => line[0] is "DeviceConnectionStateChanged" or "ReceivedPacket").Take(3).Select(line => line[0] == "ReceivedPacket" ? "packet" : line[2]));
        Assert.Single(Told("DeviceStateChanged", 3).Distinct());
        Assert.True(Fake.IsDiscovering);
    }

    [Fact]
    public void A_hub_that_the_daemon_has_forgotten_is_connected_again_without_a_scan()
    {
        var device = Connect();
        // With the scan stopped for good, the device can't be heard anew before the second
        // Connect.
        Manager.StopScanning();
        device.Disconnect();
        Until(() => device.State < DeviceState.Connecting);

        device.Connect();

        Until(() => device.State == DeviceState.InterrogationFinished);
        Assert.False(Fake.IsDiscovering);
    }

    [Fact]
    public void A_hub_that_is_wanted_again_while_its_last_packets_leave_is_connected_after_them()
    {
        ConnectAndRest();
        // One packet in 100 ms: the second is still waiting when the disconnection is asked for.
        Say($"SetNoAckParameters|{Hub.Id}|1|100");
        Send(id: 9001);
        Send(id: 9002);

        Say($"DisconnectFromDevice|{Hub.Id}");
        Say($"ConnectToDevice|{Hub.Id}|");

        Until(() => Told("DeviceConnectionStateChanged", 2) is [_, _, "Disconnected", "Connecting", "Connected"]);
        // Nothing dropped means that both packets have left before the connection ended.
        Assert.Empty(Told("PacketDropped", 4));
    }

    [Fact]
    public void A_silent_hub_is_given_up_and_the_scan_goes_on()
    {
        var device = Find<KivoDevice>();
        Hub.State.Radio.IsOutOfReach = true;

        device.Connect();

        // The daemon leaves the call unanswered while the hub is out of reach, so it is the caller
        // that gives up, after about ten seconds.
        Assert.InRange(Until(() => Told("DeviceConnectionStateChanged", 2) is [.., "Disconnected"]), 9.9, 10.2);
        Assert.NotEqual("%", Told("DeviceConnectionStateChanged", 3)[^1]);
        Assert.Empty(Told("DeviceDisappeared", 1));
        Hub.State.Radio.IsOutOfReach = false;
        Connect();
    }

    [Fact]
    public void A_hub_that_restarts_as_a_boot_loader_while_it_is_dialled_isnt_connected_as_a_hub()
    {
        var device = Find<KivoDevice>();
        Hub.State.Radio.IsOutOfReach = true;
        device.Connect();
        Pass(0.5);

        // Changed while out of reach, so the first thing heard after the dialling is already the
        // boot loader.
        Hub.GetStuckInBootLoader();
        Hub.State.Radio.IsOutOfReach = false;

        Until(() => Manager.Devices is [{ IsBootLoader: true }]);
        Assert.Equal(["Connecting", "Disconnected"], Told("DeviceConnectionStateChanged", 2));
    }

    [Fact]
    public void Commands_are_paced_and_requests_wait_for_each_other()
    {
        ConnectAndRest();
        Say($"SetNoAckParameters|{Hub.Id}|2|100");
        // The first five are sent with T and arrive as commands, the last three with F and arrive
        // as requests.
        for (var number = 0; number < 8; number++)
            Say($"SendPacketNotifyOnDataTransmitted|{Hub.Id}|{Address}|{Question}|{number}|{(number < 5 ? "T" : "F")}");

        Until(() => Told("PacketTransmitted", 4).Length == 8);

        Assert.Equal(["0", "1", "2", "3", "4", "5", "6", "7"], Told("PacketTransmitted", 4));
        Assert.Equal([.. Enumerable.Repeat("command", 5), .. Enumerable.Repeat("request", 3)], Fake.Writes.Select(write => write.Type));
        // At two in 100 ms, five commands leave as 2, 2 and 1, so the last goes about 0.2 s after
        // the first.
        Assert.InRange(Fake.Writes[4].Time - Fake.Writes[0].Time, 0.18, 0.4);
    }

    [Fact]
    public void Packets_are_dropped_when_their_write_fails_or_the_hub_goes_first()
    {
        ConnectAndRest();
        Fake.FailsWrites = true;
        Send(id: 9001);
        Until(() => Told("PacketDropped", 4) is ["9001"]);

        Fake.FailsWrites = false;
        // One packet in five seconds: 9002 leaves at once, and 9003 is still waiting when the hub
        // goes.
        Say($"SetNoAckParameters|{Hub.Id}|1|5000");
        Send(id: 9002);
        Send(id: 9003);
        Pass(0.1);
        Hub.State.Radio.IsOutOfReach = true;

        Until(() => Told("DeviceConnectionStateChanged", 2) is [.., "Disconnected"]);
        Assert.Equal(["9001", "9003"], Told("PacketDropped", 4));
    }

    [Fact]
    public void Of_many_packets_for_one_port_the_oldest_are_dropped_and_a_last_word_drops_the_others()
    {
        ConnectAndRest();
        Say($"SetNoAckParameters|{Hub.Id}|1|5000");
        Send(id: 1);
        Pass(0.1);
        for (var id = 2; id < 20; id++)
        {
            // Eighteen packets go to group 101 and eighteen to group 0 while the pace holds them
            // all back.
            Send(id, group: 101);
            Send(id + 100);
        }

        Pass(0.1);
        // Sixteen of group 101 may wait, so 18 push out the two oldest. Group 0 loses none.
        Assert.Equal(["2", "3"], Told("PacketDropped", 4));

        Send(id: 20, group: 102, flags: SendFlags.NonReplaceable);
        Say($"SetNoAckParameters|{Hub.Id}|20|10");
        // Packet 1, the eighteen of group 0 and the last word make 20. The quicker pace lets them
        // out.
        Until(() => Fake.Writes.Count == 20);
        Assert.Equal(Enumerable.Range(2, 18).Select(id => $"{id}"), Told("PacketDropped", 4));
    }

    [Theory]
    [InlineData(23, "20", "23")]
    [InlineData(517, "500", "503")]
    public void The_size_of_writes_follows_what_the_daemon_has_negotiated(ushort mtu, string writeSize, string answer)
    {
        // Must precede the connection, which copies the value into the characteristic. A write
        // holds three bytes less than the MTU, so 23 gives 20, and 517 is cut to 500, told as 503.
        Fake.Mtu = mtu;
        ConnectAndRest();

        Say($"GetWriteMTUSize|{Hub.Id}|{Address}");
        Say($"RequestMtuSize|{Hub.Id}|512");
        Pass(0.05);

        Assert.Equal((writeSize, answer), (Told("WriteMTUSize", 4)[^1], Told("MtuSizeChanged", 2)[^1]));
    }

    [Fact]
    public void At_its_end_and_without_a_frame_the_plugin_sends_what_waits_and_disconnects()
    {
        ConnectAndRest();
        for (var packet = 0; packet < 15; packet++)
            Send(id: -1);

        // The test doesn't step the clock after queuing, so Dispose has to get all fifteen out
        // itself.
        Plugin.Dispose();

        Assert.Equal((15, false), (Fake.Writes.Count, Fake.IsConnected));
    }

    private void ConnectAndRest()
    {
        Connect();
        Pass(0.5);
        // Leaves out what connecting has written, so that tests can count and index from their own
        // first packet.
        Fake.Writes.Clear();
    }

    private void Send(int id, int group = 0, SendFlags flags = SendFlags.None) =>
        Say($"SendPacket|{Hub.Id}|{Address}|{Question}|{group}|{(int)flags}|{id}");

    private void Say(string line) => Plugin.HandleMessageFromEngine(line);
}
