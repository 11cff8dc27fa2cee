/*
 * Plays whole conversations between the app's BLE layer and a simulated hub: connecting, asking,
 * losing packets, rebooting and switching Bluetooth off. The constructor sets up the plugin,
 * starts the layer and turns scanning on; each test then calls Connect, which waits for the hub
 * and hooks up the lists for received and dropped packets. Send writes one hub message, and Ask
 * also steps the world once and reads the newest packet as the answer. Nothing moves between
 * steps, so a test must step the world before it looks at a result.
 */
using Pivra.Ble;
using Pivra.Ble.Messages.BootLoader;
using Pivra.Ble.Messages.Hub;
using Pivra.Ble.Messages.Hub.Connectivity;
using Pivra.Ble.Messages.Hub.Dynamics;
using Pivra.Ble.Messages.Hub.Metadata;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Coding.Tests.Ble.Hubs;

/// <summary>
/// The app's BLE layer with a simulated hub behind the simulated plugin. The layer's self-check watches, and writes an
/// error for every step out of line; any error fails the test.
/// </summary>
public sealed class HubSessionTests : AppTest
{
    private readonly Phone phone = new();
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");
    /// <summary>
    /// Raw lines from the plugin to the app, with fields parted by '|'.
    /// </summary>
    private readonly List<string> events = [];
    private readonly List<byte[]> received = [];
    /// <summary>
    /// IDs of the packets reported as lost, in the order of the reports.
    /// </summary>
    private readonly List<int> dropped = [];
    private readonly IBleBridge bridge;

    public HubSessionTests()
    {
        var plugin = new BlePlugin(World, phone) { Peripherals = { hub } };
        plugin.EventSent += line => events.Add(line);

        IBleBridge? started = null;
        // The filter takes in all services, since one test awaits the same hub under its normal
        // service and under the boot loader's.
        var settings = new BleSettings(new BleSettings.Filtering(GattService.AllServices)) { EnableSelfCheck = true };
        BleFactory.Initialize(settings, args => started = args.BleBridge);
        // The bridge arrives through the callback, so this relies on the callback having run
        // before Initialize returns.
        bridge = started!;
        bridge.SetScanState(true);
    }

    [Fact]
    public void A_hub_answers_and_its_lost_packets_are_told()
    {
        var device = Connect();
        // These messages came in while Connect was still waiting, as no step lies between.
        Assert.Equal(7, received.Select(data => KivoMessage.parse(data)).OfType<MessageHubAttachedIOAttached>().Count());

        var name = Ask<MessageHubProperty>(device, new MessageHubProperty(0, HubProperty.NAME, HubPropertyOperation.REQUEST_UPDATE, []));
        Assert.Equal("Kivo Hub"u8, name.payload);

        hub.State.Radio.DropsPackets = true;
        Send(device, new MessageHubAction(0, HubAction.SWITCH_OFF), packetId: 2);
        World.Step();
        Assert.Equal([2], dropped);

        // Out of reach, the connection ends first and the device leaves the list later. Packet 4
        // is sent between the two, and must be reported as dropped although the device is already
        // disconnected.
        hub.State.Radio.IsOutOfReach = true;
        Send(device, new MessageHubAction(0, HubAction.SWITCH_OFF), packetId: 3);
        Assert.True(World.StepUntil(() => device.Connectivity == DeviceConnectionState.Disconnected));
        Send(device, new MessageHubAction(0, HubAction.SWITCH_OFF), packetId: 4);
        Assert.True(World.StepUntil(() => bridge.Devices.Count == 0, seconds: 15));
        Assert.Equal([2, 3, 4], dropped);
    }

    [Fact]
    public void A_hub_comes_back_as_a_boot_loader_and_as_a_hub_again()
    {
        var device = Connect();
        // Drops the lines from connecting, so that the comparison below sees only what the boot
        // command sets off.
        events.Clear();
        Send(device, new MessageFirmwareBootMode(0, "NIT7-Kzql"u8.ToArray()));
        // The pattern asks for exactly one device with a known service, so the moment when the
        // list is empty doesn't match.
        Assert.True(World.StepUntil(() => bridge.Devices is [{ ServiceGuid: { } service }] && service == new Guid(HubUuids.V3_BOOTLOADER_SERVICE)));
        Assert.Equal(
            ["ReceivedPacket", "DeviceConnectionStateChanged", "DeviceDisappeared", "DeviceStateChanged"],
            events.Select(line => line.Split('|')[0]));

        var loader = Connect();
        // Send is bound to the hub service and to KivoMessage, so boot loader requests are sent
        // directly.
        loader.SendPacket(HubUuids.V3_BOOTLOADER_SERVICE, HubUuids.V3_BOOTLOADER_CHARACTERISTIC, new GetInfoReq().unparse(), 0, SendFlags.None, -1);
        World.Step();
        Assert.Equal(0x40, Assert.IsType<GetInfoResp>(UpstreamMessage.parse(received[^1])).systemTypeID);
        Assert.Equal(device.ID, loader.ID);

        loader.SendPacket(HubUuids.V3_BOOTLOADER_SERVICE, HubUuids.V3_BOOTLOADER_CHARACTERISTIC, new StartAppReq().unparse(), 0, SendFlags.None, -1);
        Assert.True(World.StepUntil(() => bridge.Devices is [{ ServiceGuid: { } service }] && service == new Guid(HubUuids.V3_SERVICE)));
    }

    [Fact]
    public void Nothing_is_heard_of_a_hub_once_bluetooth_is_off()
    {
        var device = Connect();
        // The request asks for more than is granted: 1000 is asked for, 512 is the result.
        device.RequestMTUSize(1000);
        World.Step();
        Assert.Equal(512, device.MtuSize);

        phone.SwitchedOn.Remove(PhoneFeature.Bluetooth);
        Send(device, new MessageHubAction(0, HubAction.SWITCH_OFF), packetId: 1);
        World.Step();
        Assert.Equal((AdapterScanState.BluetoothDisabled, 0), (bridge.AdapterScanState, bridge.Devices.Count));

        events.Clear();
        Send(device, new MessageHubAction(0, HubAction.SWITCH_OFF), packetId: 2);
        World.StepSeconds(1);
        // Not even a drop report for packet 2 may name the hub.
        Assert.DoesNotContain(events, line => line.Contains(hub.Id));

        phone.SwitchedOn.Add(PhoneFeature.Bluetooth);
        // Scanning isn't requested again here; Connect succeeds only if the hub is found without
        // it.
        Connect();
        bridge.SetScanState(false);
        Assert.True(World.StepUntil(() => bridge.AdapterScanState == AdapterScanState.NotScanning));
    }

    /// <summary>The value that follows a chosen mode must be as long as the mode's description says.</summary>
    [Fact]
    public void Every_device_sends_the_values_that_it_describes()
    {
        var device = Connect();
        foreach (var type in Enum.GetValues<IoType>())
        {
            hub.Plug(Socket.C, type);
            var modes = Ask<MessagePortInformationModeInfo>(device, new MessagePortInformationRequest(0, 2, PortInformationType.MODE_INFO));
            // With no modes the loop below would check nothing and still pass.
            Assert.NotEqual(0, modes.modeCount);
            for (uint mode = 0; mode < modes.modeCount; mode++)
            {
                var format = Ask<MessagePortModeInformationValueFormat>(device, new MessagePortModeInformationRequest(0, 2, mode, PortModeInformationType.VALUE_FORMAT));
                // Ask reads only the last packet, so the value has to arrive after any other reply
                // to the setup.
                var value = Ask<MessagePortValueSingle>(device, new MessagePortInputFormatSetupSingle(0, 2, mode, 1, true));
                // The type's number is the power of two of its size in bytes. Three values of
                // TYPE_16BIT, which is 1, take 3 << 1 = 6 bytes.
                Assert.Equal(format.valueFormatCount << (int)format.valueFormatType, value.rawInputValue.Length);
            }

            // Frees the socket for the next type.
            hub.Unplug(Socket.C);
        }
    }

    private IBleDevice Connect()
    {
        Assert.True(World.StepUntil(() => bridge.Devices.Count == 1));
        var device = bridge.Devices[0];
        // Hooked up before connecting, because the hub already sends packets while the connection
        // is being made.
        device.PacketReceived += packet => received.Add(packet.Data!);
        device.PacketDropped += packet => dropped.Add(packet.PacketID);
        device.Connect(SendStrategy.SoftAck);
        Assert.True(World.StepUntil(() => device.Connectivity == DeviceConnectionState.Connected));
        return device;
    }

    /// <returns>The last message that comes back.</returns>
    private T Ask<T>(IBleDevice device, KivoMessage request) where T : KivoMessage
    {
        // One step must be enough for request and reply. IsType wants the exact class, so another
        // last message fails the test.
        Send(device, request);
        World.Step();
        return Assert.IsType<T>(KivoMessage.parse(received[^1]));
    }

    private static void Send(IBleDevice device, KivoMessage message, int packetId = -1) =>
        device.SendPacket(HubUuids.V3_SERVICE, HubUuids.V3_CHARACTERISTIC, message.unparse(), 0, SendFlags.None, packetId);
}
