namespace Bluetooth;

/// <summary>Which devices the app knows of: found by scanning, kept while connected, forgotten after long silence.</summary>
internal sealed class Neighbourhood(IRadio radio, EventLines events)
{
    private const double SilenceUntilInvisible = 2;
    private const double SilenceUntilForgotten = 10;

    private readonly Dictionary<string, KnownDevice> known = [];
    private Action<string, Advertisement>? hear;

    public KnownDevice? Find(string id) => known.GetValueOrDefault(id);

    public void Step()
    {
        foreach (var device in known.Values)
            device.Step();
    }

    public void Listen()
    {
        if (!radio.TellHeard(hear ??= Hear))
            return;

        foreach (var (id, device) in known)
        {
            if (device.SilentFor > SilenceUntilForgotten)
                Forget(id, device);
            else if (device.SilentFor > SilenceUntilInvisible)
                device.LoseSight();
        }
    }

    public void StopListening()
    {
        foreach (var device in known.Values)
            device.LoseSight();
    }

    public void ForgetAll()
    {
        foreach (var (id, device) in known)
            Forget(id, device);
    }

    private void Hear(string id, Advertisement heard)
    {
        // One that comes back with another service has restarted as something else: to the app it is a new device.
        if (known.TryGetValue(id, out var device) && device.Service != heard.Service)
        {
            Forget(id, device);
            device = null;
        }

        if (device == null)
            known.Add(id, new KnownDevice(id, heard, events, radio));
        else
            device.Hear(heard);
    }

    private void Forget(string id, KnownDevice device)
    {
        device.Forget();
        known.Remove(id);
    }
}
