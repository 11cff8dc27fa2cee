/*
 * Tests KivoDeviceManager against a plugin whose messages are spoken by hand as lines of text. Say
 * feeds in a report of scanning or of a device, Commands holds what the manager sent back, and
 * events gathers what its callbacks told. The tests cover scanning, which devices are listed and
 * in what order, handing over to a new manager, refused updates and switching off.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble;
using Pivra.Ble.Messages.Hub;

namespace Coding.Tests.Device;

public sealed class KivoDeviceManagerTests : DeviceTest
{
    /// <summary>
    /// Each test formats its own kind of entry here; xUnit makes a new instance for every test, so
    /// the list starts out empty.
    /// </summary>
    private readonly List<string> events = [];

    [Fact]
    public void It_tells_of_scanning_and_of_bluetooth()
    {
        Manager.OnScanStateUpdated += state => events.Add(state.ToString());
        Assert.Equal((BluetoothState.Off, DeviceManagerState.NotScanning), (Manager.BluetoothState, Manager.ScanState));

        // Leaves out the commands sent while the manager was being set up.
        Plugin.Commands.Clear();
        Manager.Scan();
        Manager.Scan();
        Manager.StopScanning();
        Manager.Scan();
        Plugin.Say("ScanStateChanged|TurningOnScanning");
        Plugin.Say("ScanStateChanged|Scanning");

        Assert.Equal(["SetScanState|T", "SetScanState|T", "SetScanState|F", "SetScanState|T"], Plugin.Commands);
        // StopScanning sends its command, yet no NotScanning is told among the events.
        Assert.Equal(["ScanRequested", "ScanRequested", "ScanRequested", "Scanning"], events);
        // Bluetooth has gone from Off to On although the plugin spoke only of scanning.
        Assert.Equal((BluetoothState.On, DeviceManagerState.Scanning), (Manager.BluetoothState, Manager.ScanState));
    }

    [Fact]
    public void A_device_counts_once_it_has_told_what_it_is()
    {
        Manager.OnDeviceStateUpdated += (device, old, now) => events.Add($"{device.DeviceID} {old} {now}");
        // Of these three only the loader is listed: the first has a percent sign where the others
        // carry data, and the second offers a service that is not one of the hub's.
        Plugin.Say($"DeviceStateChanged|early|Visible|SHVi|{HubUuids.V3_SERVICE}|-50|%");
        Plugin.Say("DeviceStateChanged|other|Visible|SHVi|00001800-1212-efde-1623-785feabcd123|-50|AEACAA==");
        Plugin.Say($"DeviceStateChanged|loader|Visible|SHVi|{HubUuids.V3_BOOTLOADER_SERVICE}|-50|AEACAA==");
        Assert.Equal(["loader"], Ids(Manager.Devices));

        Appear(id: "early");
        Assert.Equal(["loader", "early"], Ids(Manager.Devices));
        // The same state without boot loaders leaves out the loader, which is also advertising.
        Assert.Equal(["early"], Ids(Manager.DevicesInState(DeviceState.DisconnectedAdvertising, includeBootLoaderDevices: false)));

        // Being invisible is enough to leave the list; after DeviceDisappeared the manager cannot
        // find the device by its id either, and that step adds no event.
        Plugin.Say($"DeviceStateChanged|early|Invisible|SHVi|{HubUuids.V3_SERVICE}|-50|AEACAA==");
        Assert.Equal(["loader"], Ids(Manager.Devices));
        Plugin.Say("DeviceDisappeared|early");
        Assert.Null(Manager.FindKivoDevice("early"));
        Assert.Equal(
            [
                "loader DisconnectedNotAdvertising DisconnectedAdvertising",
                "early DisconnectedNotAdvertising DisconnectedAdvertising",
                "early DisconnectedAdvertising DisconnectedNotAdvertising",
            ],
            events);
    }

    [Fact]
    public void Devices_keep_their_order_until_the_list_is_refreshed()
    {
        foreach (var (id, signal) in new[] { ("far", -80), ("near", -40), ("middle", -60) })
            Plugin.Say($"DeviceStateChanged|{id}|Visible|SHVi|{HubUuids.V3_SERVICE}|{signal}|AEACAA==");
        Assert.Equal(["far", "near", "middle"], Ids(Manager.Devices));
        // DevicesConnected sorts by signal, strongest first (-40, -60, -80), while Devices keeps
        // the order of arrival. RefreshDeviceList takes over the sorted order, and later arrivals
        // go to the end.
        Assert.Equal(["near", "middle", "far"], Ids(Manager.DevicesConnected(false)));

        Manager.RefreshDeviceList();
        Appear(id: "new");
        Assert.Equal(["near", "middle", "far", "new"], Ids(Manager.Devices));

        // A device that is still connecting already counts as connected.
        Plugin.Say("DeviceConnectionStateChanged|far|Connecting|%");
        Assert.Equal(["far"], Ids(Manager.DevicesConnected(true)));
    }

    [Fact]
    public void A_new_manager_finds_the_hubs_that_the_old_one_let_go()
    {
        var hub = Connect();
        hub.OnDisconnected += (_, reason) => events.Add(reason.ToString());
        Plugin.Say($"DeviceStateChanged|early|Visible|SHVi|{HubUuids.V3_SERVICE}|-50|%");

        Plugin.Commands.Clear();
        KivoDeviceManager.Dispose();
        World.Step();
        // Dispose stops the scan and lets go of the connected hub only; the device that was merely
        // seen gets no command.
        Assert.Equal(["SetScanState|F", "DisconnectFromDevice|a:B"], Plugin.Commands);
        Assert.Equal(["Closed"], events);
        Assert.Null(KivoDeviceManager.Instance);

        KivoDeviceManager.Initialize();
        Disconnect();
        Appear(id: "early");
        Assert.Equal(["a:B", "early"], Ids(Manager.Devices));
        // The id is the same but the object is new, so references from before Dispose must not be
        // kept.
        Assert.NotSame(hub, Manager.Devices[0]);

        // A second Initialize leaves a warning in the log.
        KivoDeviceManager.Initialize();
        Assert.Contains("Ignoring call to Initialize for KivoDeviceManager - already initialized", Logged(LogLevel.WARN));
    }

    [Theory]
    [InlineData("a:B", 0, "Invalid firmware image data")]
    [InlineData("a:C", 1, "The device \"a:C\" cannot be found.")]
    [MayLog("KivoDeviceManager")]
    public void An_update_needs_an_image_and_a_hub(string id, int imageLength, string reason)
    {
        Appear();
        Manager.OnDeviceFlashFailed += (code, text) => events.Add($"{code}: {text}");
        Manager.FlashFirmware(id, FlashCompletionAction.AdvertiseAndAutoConnect, new byte[imageLength], DeviceSystemType.KivoSystem1, 0);

        Assert.Equal([$"General: {reason}"], events);
        Assert.Equal(DeviceFlashState.Idle, Manager.FlashState);
    }

    [Fact]
    public void Only_hubs_can_be_switched_off()
    {
        var hub = Connect();
        Plugin.Say($"DeviceStateChanged|loader|Visible|SHVi|{HubUuids.V3_BOOTLOADER_SERVICE}|-50|AEACAA==");
        // Clears what connecting sent, so that the single message below can only come from the two
        // calls that follow.
        TakeSent();
        Manager.RequestDeviceToSwitchOff(hub);
        // A boot loader gets no message, just a warning that names its type.
        Manager.RequestDeviceToSwitchOff(Manager.FindKivoDevice("loader")!);

        Assert.Equal(HubAction.SWITCH_OFF, Assert.IsType<MessageHubAction>(Assert.Single(TakeSent())).action);
        Assert.Equal(["RequestDeviceToSwitchOff requested on device of unknown type V3BootloaderDevice"], Logged(LogLevel.WARN));
    }

    private static IEnumerable<string> Ids(IEnumerable<IKivoDevice> devices) => devices.Select(device => device.DeviceID);
}
