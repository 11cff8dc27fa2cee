using KivoDeviceSDK;
using Pivra.Ble;
using Pivra.Ble.Events;
using Pivra.Ble.Simulation;

namespace Spare.Tests.Ble;

public sealed class SimulatedAdapterTests : AppTest
{
    private readonly NativeToEngine source = new();
    private readonly EditorEngineToNative adapter;
    private readonly BleBridge bridge;
    private readonly List<string> packets = [];

    public SimulatedAdapterTests()
    {
        adapter = new EditorEngineToNative(source);
        bridge = new BleBridge(source, adapter);
        source.PacketReceived += args => packets.Add(BitConverter.ToString(args.Data!));
        source.PacketDropped += args => packets.Add($"dropped {args.PacketID}");
        source.PacketTransmitted += args => packets.Add($"transmitted {args.SequenceNumber}");
    }

    [Fact]
    public void Its_hubs_appear_connect_and_send()
    {
        bridge.SetScanState(true);
        Assert.True(World.StepUntil(() => bridge.Devices.Count == 4, seconds: 5.6));
        Assert.Equal(
            ["FakeBrennic1", "FakeBrennic2 ☉", "FakePivra1", "FakePivra2 ☉"],
            bridge.Devices.Select(device => device.Name).Order(StringComparer.Ordinal));

        var hub = bridge.Devices[0];
        hub.Connect(null);
        Assert.Equal(DeviceConnectionState.Connecting, hub.Connectivity);
        World.StepSeconds(1.55);
        Assert.Equal(DeviceConnectionState.Connected, hub.Connectivity);
        World.StepSeconds(0.2);
        Assert.Equal((512, 0), (hub.MtuSize, packets.Count));
        World.StepSeconds(9);
        Assert.Equal(Enumerable.Range(0, 41).Select(number => $"{number:X2}"), packets);
    }

    [Fact]
    public void A_hub_that_is_let_go_ends_its_connection_once_however_fast_the_answer_comes()
    {
        var events = new List<string>();
        bridge.SetScanState(true);
        World.StepUntil(() => bridge.Devices.Count > 0);
        var hub = new KivoDevice(bridge.Devices[0]);
        hub.Subscribe();
        hub.OnDisconnected += (_, reason) => events.Add(reason.ToString());
        hub.Connect();

        hub.LetGo();
        Assert.Equal(["Closed"], events);
    }

    [Theory]
    [InlineData(new byte[] { 5, 0, 0x81, 0, 0 }, 7)]
    [InlineData(new byte[] { 5, 0 }, 7)]
    [InlineData(new byte[] { 3, 0, 0xDF }, 7, "05-00-05-DF-05")]
    [InlineData(new byte[] { 3, 0, 0x90 }, -1, "05-00-05-90-05")]
    [InlineData(new byte[] { 3, 0, 0x90 }, 7, "05-00-05-90-05", "dropped 7")]
    public void It_refuses_the_commands_it_does_not_lose(byte[] packet, int packetID, params string[] answers)
    {
        for (var i = 0; i < 30; i++)
            adapter.SendPacket("hub", HubUuids.V3_SERVICE, HubUuids.V3_CHARACTERISTIC, packet, 0, SendFlags.None, packetID);
        World.StepSeconds(0.2);

        Assert.Equal(answers, packets.Distinct().Order(StringComparer.Ordinal));
    }

    [Fact]
    public void It_confirms_numbered_packets_only()
    {
        foreach (var number in new[] { 3, -1 })
            adapter.SendPacketNotifyOnDataTransmitted("hub", HubUuids.V3_SERVICE, HubUuids.V3_CHARACTERISTIC, [3, 0, 1], number, softAck: true);
        World.StepSeconds(0.3);

        Assert.Equal(["transmitted 3"], packets);
    }
}
