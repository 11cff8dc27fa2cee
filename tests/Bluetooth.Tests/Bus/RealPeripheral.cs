/*
 * Registers the hub's services and advertisements with a real Bluetooth daemon, which then plays
 * the radio between its two adapters. The constructor publishes the GATT tree, and Serve renews
 * the advertisement as the clock is stepped. Writes from the other side are answered at once and
 * queued in Answer until Serve finds the hub ready for them. Hanging up takes a round trip: Close
 * asks the daemon to disconnect, and the StopNotify that follows tells the hub.
 */
using Bluetooth.BlueZ;
using Pivra.Ble;
using StandIns.Ble;
using Tmds.DBus.Protocol;

namespace Bluetooth.Tests.Bus;

/// <summary>Has the real daemon offer the hub on its second adapter, where the first one hears it.</summary>
internal sealed class RealPeripheral : HubServer
{
    private const string Adapter = "/org/bluez/hci1";
    private const string Advertisement = "/call";
    private const double TimeBetweenRegistrations = 0.7;

    private readonly Queue<(string Path, byte[] Data)> written = new();
    private Task advertising = Task.CompletedTask;
    /// <summary>
    /// The object path of whoever wrote last, taken from the options of the write. Until the first
    /// write there is nobody whom Close could disconnect.
    /// </summary>
    private string? central;
    private bool isRegistered;
    private bool isSubscribed;
    private bool isClosing;
    private double nextCall;

    public RealPeripheral(string address, IPeripheral hub)
        : base(address, hub)
    {
        var flags = VariantValue.Array(new[] { "write", "write-without-response", "notify" });
        AddService("/gatt/hub", HubUuids.V3_SERVICE, new() { ["Flags"] = flags });
        AddService("/gatt/loader", HubUuids.V3_BOOTLOADER_SERVICE, new() { ["Flags"] = flags });
        foreach (var adapter in new[] { "/org/bluez/hci0", Adapter })
            Call(adapter, BusMessages.Properties, "Set", BusObject.Adapter, "Powered", VariantValue.Bool(true)).Wait();
        // The services must be in the tree by now, as the daemon reads them with GetManagedObjects
        // while it registers them. The Gate isn't held during the wait, so the bus's thread can
        // answer.
        Call(Adapter, "org.bluez.GattManager1", "RegisterApplication", new ObjectPath("/gatt"), new Dictionary<string, VariantValue>()).Wait();
    }

    /// <summary>The daemon takes two seconds to hang up; the hub is silent until it has.</summary>
    public override void Close()
    {
        // A second Close before the StopNotify does nothing.
        if (isClosing || central == null)
            return;
        isClosing = true;
        _ = Call(central, BusObject.Device, "Disconnect");
    }

    protected override void Serve()
    {
        while (!Hub.IsBusy && written.TryDequeue(out var packet))
            Deliver(packet.Path, packet.Data);
        // One round must end before the next begins, since both use the same object path. A round
        // that has failed counts as ended too.
        if (Now < nextCall || !advertising.IsCompleted)
            return;

        nextCall = Now + TimeBetweenRegistrations;
        advertising = Advertise(Hub.Advertise());
    }

    protected override void Answer(MethodContext call, string path, string member)
    {
        if (member == "WriteValue")
        {
            var reader = call.Request.GetBodyReader();
            written.Enqueue((path, reader.ReadArrayOfByte()));
            central = reader.ReadDictionaryOfStringToVariantValue()["device"].GetObjectPathAsString();
        }
        else if (member == "StartNotify" && Hub.Advertise()?.Service == UuidOf(path[..path.LastIndexOf('/')]))
        {
            // The reply goes first, so that it is ahead of what the hub says on being connected.
            Reply(call);
            isSubscribed = true;
            Hub.Connected(this);
            return;
        }
        else if (member == "StopNotify" && isSubscribed)
        {
            (isSubscribed, isClosing) = (false, false);
            Hub.Disconnected();
        }

        Reply(call);
    }

    /// <summary>A virtual controller hears an advertiser only when that starts, so it starts again and again.</summary>
    private async Task Advertise(Advertisement? call)
    {
        const string Manager = "org.bluez.LEAdvertisingManager1";
        if (isRegistered)
            await Call(Adapter, Manager, "UnregisterAdvertisement", new ObjectPath(Advertisement));
        isRegistered = false;
        // A hub that doesn't advertise stays unregistered until a later round.
        if (call == null)
            return;

        // After an await this may run on another thread without the Gate, while calls read the
        // same dictionary.
        lock (Gate)
        {
            Objects[Advertisement] = ("org.bluez.LEAdvertisement1", new()
            {
                ["Type"] = "peripheral",
                ["Discoverable"] = true,
                ["LocalName"] = call.Name!,
                ["ServiceUUIDs"] = VariantValue.Array(new[] { call.Service }),
                ["ManufacturerData"] = ByCompany(call.ManufacturerData),
            });
        }

        await Call(Adapter, Manager, "RegisterAdvertisement", new ObjectPath(Advertisement), new Dictionary<string, VariantValue>());
        isRegistered = true;
    }

    private Task Call(string path, string face, string member, params object[] arguments) =>
        Bus.CallMethodAsync(BusMessages.Call(Bus, Daemon.BusName, path, face, member, arguments));
}
