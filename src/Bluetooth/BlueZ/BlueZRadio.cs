using Tmds.DBus.Protocol;

namespace Bluetooth.BlueZ;

/// <summary>The machine's adapter. It looks for the daemon until it finds it, and again whenever that has gone.</summary>
internal sealed class BlueZRadio(BlueZSettings settings, Worker worker, EventLines events) : IRadio
{
    private const double PatienceWithDaemon = 3;
    private const double TimeBetweenTries = 2;

    private readonly List<GattConnection> connections = [];
    private Daemon? daemon;
    private BusObject? adapter;
    private Discovery? discovery;
    private Task opening = Task.CompletedTask;
    private string? whyMissing;
    private double lastStep;
    private bool hasLooked;
    private bool isLeaving;

    public RadioState State { get; private set; }

    public bool IsListening => discovery is { IsRunning: true };

    public double ListeningTime { get; private set; }

    public async Task FollowDaemon()
    {
        while (!isLeaving)
        {
            using (var found = new Daemon(settings.Bus ?? DBusAddress.System ?? "", worker))
            {
                daemon = await TryOpen(found) ? found : null;
                hasLooked = true;
                await worker.Until(() => daemon is not { IsGone: false });
            }

            await worker.Rest(TimeBetweenTries);
        }
    }

    public void Step()
    {
        var now = worker.Now;
        ListeningTime += IsListening ? now - lastStep : 0;
        lastStep = now;

        if (adapter is not { IsGone: false })
            adapter = daemon?.All(BusObject.Adapter).Where(IsChosen).MinBy(found => found.Path, StringComparer.Ordinal);
        State = !hasLooked ? RadioState.Unknown : adapter == null ? RadioState.Missing : adapter.Is("Powered") ? RadioState.On : RadioState.Off;

        if (discovery == null || discovery.Adapter.Is("Powered"))
            return;
        discovery.Stop();
        discovery = null;
        connections.ForEach(connection => connection.Close());
    }

    public void KeepListening(bool isWanted, GattFilter filter)
    {
        // Not told earlier, since the app doesn't listen before its first command.
        if (whyMissing != null)
            events.Log(LogLevel.Warn, $"There is no Bluetooth daemon: {whyMissing}");
        whyMissing = null;
        if (State != RadioState.On)
            return;

        discovery ??= new Discovery(daemon!, adapter!, filter, worker, events);
        discovery.IsWanted = isWanted && !isLeaving;
        if (!isWanted)
            discovery.DropHeard();
    }

    public bool TellHeard(Action<string, Advertisement> hear)
    {
        discovery?.TellHeard(hear);
        return IsListening;
    }

    public IConnection Connect(string id, string service, bool wantsHardAck, GattFilter filter)
    {
        var connection = new GattConnection(id, wantsHardAck, daemon!, discovery!, worker, events);
        connections.RemoveAll(old => old.State == ConnectionState.Disconnected);
        connections.Add(connection);
        connection.Open(service, filter);
        return connection;
    }

    public async Task TrySwitchOn()
    {
        await worker.Until(() => State != RadioState.Unknown);
        if (State != RadioState.Off)
            return;

        try
        {
            await worker.Await(daemon!.Set(adapter!, "Powered", true), PatienceWithDaemon);

            // The signal may come after the reply.
            await worker.Await(worker.Until(() => State != RadioState.Off), PatienceWithDaemon);
        }
        catch (Exception error) when (error is DBusExceptionBase or TimeoutException)
        {
            events.Log(LogLevel.Warn, $"Bluetooth can't be switched on: {error.Message}");
        }
    }

    /// <summary>A connection would outlive the program, and keep its hub from everyone else.</summary>
    public async Task Leave()
    {
        isLeaving = true;
        connections.ForEach(connection => connection.Disconnect());
        await worker.Until(() => discovery is not { HoldsDevices: true });
        daemon?.Dispose();
    }

    public Task Ping() => daemon is { IsGone: false } ? daemon.Ping() : opening;

    private bool IsChosen(BusObject found) => settings.Adapter == null || found.Path.EndsWith("/" + settings.Adapter, StringComparison.Ordinal);

    private async Task<bool> TryOpen(Daemon found)
    {
        try
        {
            await worker.Await(opening = found.Open(), PatienceWithDaemon);
            return true;
        }
        catch (Exception error) when (error is DBusExceptionBase or TimeoutException or FormatException or ArgumentException or ObjectDisposedException)
        {
            // It disposes of itself when the daemon comes or goes, which may be in the middle of this.
            if (State != RadioState.Missing)
                whyMissing = error.Message;
            return false;
        }
    }
}
