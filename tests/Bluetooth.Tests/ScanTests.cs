/*
 * Checks what the plugin reports and the manager lists when a hub appears, falls silent, restarts
 * as a boot loader, or loses its adapter, daemon or bus. The tests give the base class no address,
 * so they run on stepped time with the fake daemon, which they also stop or query. They change the
 * hub or the server, move time with Pass or Until, and then read Told or Manager.Devices.
 */
using Bluetooth.Tests.Bus;
using KivoDeviceSDK;
using Pivra.Ble;

namespace Bluetooth.Tests;

public sealed class ScanTests : RadioTest
{
    [Fact]
    public void What_the_daemon_only_remembers_is_not_told_and_a_boot_loader_does_not_pass_for_the_hub_it_was()
    {
        Hub.GetStuckInBootLoader();
        // Out of reach before it is served, the hub sends nothing, so the daemon has just the
        // remembered service to offer.
        Hub.State.Radio.IsOutOfReach = true;
        Serve(rememberedService: HubUuids.V3_SERVICE);
        StartApp();
        Pass(2);
        Assert.Empty(Told("DeviceStateChanged", 1));

        Hub.State.Radio.IsOutOfReach = false;
        Until(() => Manager.Devices is [{ IsBootLoader: true }]);
    }

    [Fact]
    public void A_hub_that_restarts_as_a_boot_loader_is_a_new_device()
    {
        Serve();
        StartApp();
        Find<KivoDevice>();

        Hub.GetStuckInBootLoader();

        Until(() => Manager.Devices is [{ IsBootLoader: true }], seconds: 3);
        Assert.Equal([Hub.Id], Told("DeviceDisappeared", 1));
    }

    [Fact]
    public void A_silent_hub_turns_invisible_and_is_forgotten_but_not_while_nobody_listens()
    {
        Serve();
        StartApp();
        var device = Find<KivoDevice>();

        Hub.State.Radio.IsOutOfReach = true;
        Assert.InRange(Until(() => device.State == DeviceState.DisconnectedNotAdvertising), 1.7, 2.3);
        Manager.StopScanning();
        // Nine seconds would be enough to forget the hub if they counted. The count of about eight
        // seconds starts with the next Scan, so time without scanning is left out of it.
        Pass(9);
        Assert.False(Fake.IsDiscovering);
        Manager.Scan();
        Assert.InRange(Until(() => Told("DeviceDisappeared", 1) is [_]), 7.5, 8.5);
    }

    [Theory]
    [InlineData("power", "BluetoothDisabled")]
    [InlineData("daemon", "BluetoothUnavailable")]
    [InlineData("bus", "BluetoothUnavailable")]
    public void When_Bluetooth_goes_the_hub_goes_too_and_the_scan_begins_again_when_it_is_back(string lost, string state)
    {
        Serve();
        StartApp();
        Connect();
        Manager.Scan();
        Pass(0.2);

        if (lost == "bus")
            Bus.Stop();
        // Not an else of the check above: losing the bus takes the daemon away as well.
        if (lost == "power")
            Fake.Power(isOn: false);
        else
            StopServing();
        Until(() => Told("ScanStateChanged", 1)[^1] == state && Manager.Devices is []);
        Assert.False(Plugin.IsOn);

        // The bus comes back first, because the new daemon connects to its address.
        if (lost == "bus")
            Bus.Start();
        if (lost == "power")
            Fake.Power(isOn: true);
        else
            Serve();
        Connect();
    }

    [Theory]
    [InlineData("")]
    [InlineData("rubbish")]
    [InlineData("tcp:host=localhost,port=none")]
    public void An_address_that_is_no_bus_is_no_Bluetooth(string address)
    {
        StartApp(address);
        // The pattern takes a single report, so a plugin that kept repeating it could fail here.
        Until(() => Told("ScanStateChanged", 1) is ["BluetoothUnavailable"]);
    }

    [Fact]
    public void An_app_that_starts_without_a_daemon_finds_it_later()
    {
        StartApp();
        Pass(0.2);
        Assert.Equal(["BluetoothUnavailable"], Told("ScanStateChanged", 1));

        Serve();
        Find<KivoDevice>();
    }

    [Fact]
    public void A_daemon_that_dies_while_it_is_greeted_is_found_once_it_stays()
    {
        StartApp();
        // The crashing daemon is gone from the bus before the lasting one is served.
        using (new CrashingDaemon(Bus.Address))
            Pass(15);

        Serve();
        Find<KivoDevice>();
    }
}
