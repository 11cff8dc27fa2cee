/*
 * Holds the devices the app knows, by their id, and decides when each appears, fades and is
 * forgotten. Listen lets them be heard and then sorts out the silent ones, while Step drives their
 * connections. StopListening only hides devices, whereas ForgetAll also closes their connections
 * and removes them.
 */
using Engine.Clocks;

namespace StandIns.Ble;

/// <summary>Which devices the app knows of: found by scanning, kept while connected, forgotten after long silence.</summary>
internal sealed class Neighbourhood(Phone phone, Clock clock, EventLines events)
{
    private const double TimeBetweenCalls = 0.2;
    private const double SilenceUntilInvisible = 2;
    private const double SilenceUntilForgotten = 10;

    private readonly Dictionary<string, KnownDevice> known = [];
    private double nextCalls;

    public KnownDevice? Find(string id) => known.GetValueOrDefault(id);

    public void Step()
    {
        foreach (var device in known.Values)
            device.Step();
    }

    public void Listen(IEnumerable<IPeripheral> peripherals, GattFilter filter)
    {
        // Returning early also puts off the check for silence, so both run at most once every 0.2
        // seconds.
        if (clock.RealTime < nextCalls)
            return;
        nextCalls = clock.RealTime + TimeBetweenCalls;

        // Hearing comes before the check for silence, so that a device calling again after a long
        // pause in scanning is refreshed instead of forgotten.
        foreach (var peripheral in peripherals)
        {
            if (phone.ShowsDevices && !peripheral.Radio.IsOutOfReach && peripheral.Advertise() is { } heard && filter.LooksFor(heard.Service))
                Hear(peripheral, heard);
        }

        foreach (var (id, device) in known)
        {
            // After 3 seconds of silence a device is hidden, after 11 it is forgotten; at exactly
            // 2 it is still visible. Forget removes the entry during the enumeration, which
            // Dictionary allows for removals but not for additions.
            if (device.SilentFor > SilenceUntilForgotten)
                Forget(id, device);
            else if (device.SilentFor > SilenceUntilInvisible)
                device.LoseSight();
        }
    }

    public void StopListening()
    {
        // The devices stay known and their silence goes on growing, but nothing is forgotten until
        // Listen runs again.
        foreach (var device in known.Values)
            device.LoseSight();
    }

    public void ForgetAll()
    {
        foreach (var (id, device) in known)
            Forget(id, device);
    }

    private void Hear(IPeripheral peripheral, Advertisement heard)
    {
        // One that comes back with another service has restarted as something else: to the app it is a new device.
        if (known.TryGetValue(peripheral.Id, out var device) && device.Service != heard.Service)
        {
            Forget(peripheral.Id, device);
            device = null;
        }

        if (device == null)
            known.Add(peripheral.Id, new KnownDevice(peripheral, heard, events, clock));
        else
            device.Hear(heard);
    }

    private void Forget(string id, KnownDevice device)
    {
        // Its closing events go out before the entry is removed, so Find still returns the device
        // meanwhile.
        device.Forget();
        known.Remove(id);
    }
}
