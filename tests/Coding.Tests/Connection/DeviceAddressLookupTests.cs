/*
 * Checks how a DeviceAddressLookup hands out numbered addresses to hubs and when it gives one
 * hub's address to another. The constructor adds four simulated hubs to the one already there,
 * waits until all five are found and sorts them by id, so that an index means the same hub in each
 * run. Whether a hub is connected decides if its address can be taken, so the order of connecting
 * and asking matters.
 */
using Coding.Tests.Device;
using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;
using StandIns.Hubs;

namespace Coding.Tests.Connection;

public sealed class DeviceAddressLookupTests : HubTest
{
    private readonly KivoDevice[] hubs;

    public DeviceAddressLookupTests()
    {
        for (var i = 2; i <= 5; i++)
            Plugin.Peripherals.Add(new SimulatedHub(HubModel.Hub64, $"02:00:00:00:00:0{i}"));
        Assert.True(World.StepUntil(() => KivoDeviceManager.Instance!.Devices.Length == 5));
        hubs = [.. KivoDeviceManager.Instance!.Devices.Cast<KivoDevice>().OrderBy(hub => hub.DeviceID)];
    }

    [Fact]
    public void A_hub_keeps_the_one_address_until_another_asks_while_it_is_away()
    {
        var (book, news) = (new DeviceAddressLookup(), 0);
        book.OnNewAddress += () => news++;

        Assert.Equal((true, 0), book.TryGetAddressForKivoDevice(hubs[0]));
        Connect(hubs[0]);
        // There is a single address by default, and its owner is connected, so the other hub is
        // refused with -1.
        Assert.Equal((false, -1), book.TryGetAddressForKivoDevice(hubs[1]));
        Disconnect(hubs[0]);
        // Tuple parts are evaluated from left to right, so news is read after the request beside
        // it. The owner's repeated request raises no event; the newcomer's raises the second and
        // costs the first hub its place.
        Assert.Equal(((true, 0), 1), (book.TryGetAddressForKivoDevice(hubs[0]), news));
        Assert.Equal(((true, 0), 2), (book.TryGetAddressForKivoDevice(hubs[1]), news));
        Assert.False(book.DeviceHasAnAddress(hubs[0]));
    }

    [Fact]
    public void A_newcomer_takes_the_first_empty_address_or_else_the_last_that_is_not_connected()
    {
        var book = new DeviceAddressLookup(9);
        book.SetKivoDeviceOrder(new Dictionary<int, IKivoDevice?> { [0] = hubs[0], [3] = hubs[3] });
        Connect(hubs[3]);

        // Addresses 1 and 2 are empty and go to the first two hubs. The last finds 0 to 3 all
        // taken and 3 connected, so it replaces the hub at 2, although the lookup was made for
        // nine.
        Assert.Equal([1, 2, 2], new[] { hubs[1], hubs[2], hubs[4] }.Select(hub => book.TryGetAddressForKivoDevice(hub).Address));

        book.RemoveDevices(["unknown", hubs[0].DeviceID]);
        // Leaves addresses 0 and 1. The hub at 0 has just been removed, so the one at 1 is all
        // that remains; the connected hub at 3 is dropped as well. The unknown id above is passed
        // over.
        book.SetMaxAllowedDevices(2);
        Assert.Throws<NotSupportedException>(() => book.SetKivoDeviceOrder(new Dictionary<int, IKivoDevice?> { [2] = hubs[0] }));
        Assert.Equal([hubs[1]], book.AllKnownDevices);
        Assert.Null(book.GetKivoDeviceForAddress(3));
    }

    [Fact]
    public void A_hub_that_is_switched_off_is_refused_even_its_own_address()
    {
        var book = new DeviceAddressLookup();
        book.TryGetAddressForKivoDevice(hubs[0]);
        Hub.SwitchOff();
        Assert.True(World.StepUntil(() => hubs[0].State == DeviceState.DisconnectedNotAdvertising, seconds: 30));

        // The hub still has its address in the book, as the lookup shows, but a request for it
        // fails while the hub cannot be reached.
        Assert.Equal(((false, -1), true), (book.TryGetAddressForKivoDevice(hubs[0]), book.TryLookupDeviceAddress(hubs[0], out _)));
    }
}
