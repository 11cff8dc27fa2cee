using Tmds.DBus.Protocol;

namespace Bluetooth.BlueZ;

/// <summary>What one adapter hears while it is powered. Of what the daemon merely remembers, nothing is told.</summary>
internal sealed class Discovery
{
    private const double PauseAfterFailure = 1;

    private readonly Daemon daemon;
    private readonly GattFilter filter;
    private readonly Worker worker;
    private readonly EventLines events;
    private readonly Dictionary<string, Advertisement> lastHeard = [];
    private readonly List<string> untold = [];
    private readonly HashSet<BusObject> taken = [];
    private bool isStopped;

    public Discovery(Daemon daemon, BusObject adapter, GattFilter filter, Worker worker, EventLines events)
    {
        (this.daemon, Adapter, this.filter, this.worker, this.events) = (daemon, adapter, filter, worker, events);
        daemon.Changed += OnChanged;
        foreach (var remembered in Devices.Where(device => ServicesOf(device).Length > 0 && !device.Is("Connected") && !device.Is("Paired")).ToArray())
            Release(remembered);
        worker.Begin(FollowWishes);
    }

    public BusObject Adapter { get; }

    public bool IsWanted { get; set; }

    /// <summary>Connections that wait for the daemon to hear of their device again.</summary>
    public int Seekers { get; set; }

    /// <summary>Connections that are being made. Beside a discovery each would wait ten seconds.</summary>
    public int Diallers { get; set; }

    public bool IsRunning { get; private set; }

    /// <summary>Neither running, nor about to.</summary>
    public bool IsAtRest { get; private set; } = true;

    /// <summary>Whether a device is connected, or the daemon hasn't yet let go of one.</summary>
    public bool HoldsDevices => taken.Count > 0;

    private bool ShouldRun => Diallers == 0 && (IsWanted || Seekers > 0);

    private IEnumerable<BusObject> Devices => daemon.All(BusObject.Device).Where(device => device.LiesBelow(Adapter));

    public void TellHeard(Action<string, Advertisement> hear)
    {
        foreach (var id in untold)
            hear(id, lastHeard[id]);
        untold.Clear();
    }

    public void DropHeard() => untold.Clear();

    /// <summary>Gives the device for a connection, if the daemon knows it by that service. It isn't heard until it is released.</summary>
    public BusObject? TryTake(string id, string service)
    {
        var device = Devices.FirstOrDefault(known => known.Text("Address") == id && ServicesOf(known) is [var only] && only == service);
        if (device == null || !taken.Add(device))
            return null;
        untold.Remove(id);
        return device;
    }

    /// <summary>
    /// Ends its connection and has the daemon forget it. The daemon would go on telling the services and the name that it
    /// has read while connected, so that a boot loader would pass for a hub.
    /// </summary>
    public void Release(BusObject device) => worker.Begin(async () =>
    {
        taken.Add(device);
        await TryCall(device, "Disconnect");
        await TryCall(Adapter, "RemoveDevice", new ObjectPath(device.Path));
        taken.Remove(device);
    });

    /// <summary>The adapter is off or gone, which has ended the discovery too.</summary>
    public void Stop()
    {
        isStopped = true;
        daemon.Changed -= OnChanged;
    }

    private async Task FollowWishes()
    {
        while (true)
        {
            await worker.Until(() => isStopped || ShouldRun != IsRunning);
            if (isStopped)
                return;

            // A command that was waiting may have come in between, such as a connection right after a scan.
            if (ShouldRun == IsRunning)
                continue;

            IsAtRest = false;
            if (IsRunning)
            {
                IsRunning = false;
                await TryCall(Adapter, "StopDiscovery");
            }
            else
            {
                IsRunning = await TryStart();
            }

            IsAtRest = !IsRunning;
        }
    }

    private async Task<bool> TryStart()
    {
        var wishes = new Dictionary<string, VariantValue> { ["Transport"] = "le", ["UUIDs"] = VariantValue.Array(filter.Services.ToArray()), ["DuplicateData"] = true };
        try
        {
            await daemon.Call(Adapter, "SetDiscoveryFilter", wishes);
            await daemon.Call(Adapter, "StartDiscovery");
            return true;
        }
        catch (DBusExceptionBase error)
        {
            events.Log(LogLevel.Warn, $"The scan doesn't start, and will be tried again: {error.Message}");
            await worker.Rest(PauseAfterFailure);
            return false;
        }
    }

    private async Task TryCall(BusObject target, string member, params object[] arguments)
    {
        try
        {
            await daemon.Call(target, member, arguments);
        }
        catch (DBusExceptionBase error)
        {
            events.Log(LogLevel.Debug, $"{member} has failed: {error.Message}");
        }
    }

    private void OnChanged(BusObject device, Dictionary<string, VariantValue> news)
    {
        if (device.Kind != BusObject.Device || !device.LiesBelow(Adapter) || taken.Contains(device) || device.Is("Connected"))
            return;

        // It has a strength only once this discovery has heard it.
        if (!device.Properties.TryGetValue("RSSI", out var strength) || device.Text("Address") is not { } id)
            return;

        // The daemon adds up what a device has advertised: with two services, nobody can tell which holds.
        var services = ServicesOf(device);
        if (services.Length > 1)
            Release(device);
        if (services is not [var service])
            return;

        var before = lastHeard.GetValueOrDefault(id) is { } last && last.Service == service ? last : null;
        lastHeard[id] = new Advertisement(device.Text("Name") ?? before?.Name, service, strength.GetInt16(), ManufacturerDataOf(device) ?? before?.ManufacturerData ?? []);
        if (!untold.Contains(id))
            untold.Add(id);
    }

    private string[] ServicesOf(BusObject device) => Array.FindAll(device.Texts("UUIDs"), filter.LooksFor);

    /// <summary>Without the company's number, by which the daemon lists it.</summary>
    private static byte[]? ManufacturerDataOf(BusObject device)
    {
        if (!device.Properties.TryGetValue("ManufacturerData", out var byCompany) || byCompany.Count == 0)
            return null;
        var data = byCompany.GetDictionaryEntry(0).Value;
        return (data.Type == VariantValueType.Variant ? data.GetVariantValue() : data).GetArray<byte>();
    }
}
