using Engine.Objects;

namespace Bluetooth.BlueZ;

/// <summary>
/// The plugin for real devices, on Linux. It runs on a thread of its own: no frame waits for the bus, and a command
/// goes out also when no frame follows it.
/// </summary>
public sealed class BlueZPlugin : NativePlugin, IBluetoothSwitch, IDisposable
{
    private static readonly TimeSpan LongestFarewell = TimeSpan.FromSeconds(4);

    private readonly Worker worker;
    private readonly BlueZRadio radio;
    private readonly Central central;
    private volatile RadioState state;
    private int switchingsUnderWay;
    private bool isDisposed;

    public BlueZPlugin(World world, BlueZSettings settings)
        : base(world)
    {
        var clock = world.Clock;
        worker = new Worker(() => clock.RealTime, error => Events.Error($"The Bluetooth plugin has failed: {error}"));
        radio = new BlueZRadio(settings, worker, Events);
        central = new Central(radio, Events);
        worker.Start(Step);
        _ = Run(radio.FollowDaemon);
    }

    public bool? IsOn => Volatile.Read(ref switchingsUnderWay) > 0 || state == RadioState.Unknown ? null : state == RadioState.On;

    public void TrySwitchOn()
    {
        Interlocked.Increment(ref switchingsUnderWay);
        Run(radio.TrySwitchOn).ContinueWith(_ => Interlocked.Decrement(ref switchingsUnderWay), TaskScheduler.Default);
    }

    /// <summary>Sends what is still waiting, and disconnects.</summary>
    public void Dispose()
    {
        if (isDisposed)
            return;

        isDisposed = true;
        Run(radio.Leave).Wait(LongestFarewell);
        worker.Stop();
    }

    /// <summary>Ends when the plugin has taken all commands so far, and has heard what the daemon has said until then.</summary>
    internal Task CatchUp() => Run(async () =>
    {
        await Task.Yield();
        await Task.WhenAny(radio.Ping());
    });

    protected override void Enqueue(string line) => worker.Post(() => central.Take(line));

    private void Step()
    {
        radio.Step();
        state = radio.State;
        central.Step();
    }

    private Task Run(Func<Task> routine)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        worker.Post(() => worker.Begin(async () =>
        {
            try
            {
                await routine();
            }
            finally
            {
                done.SetResult();
            }
        }));
        return done.Task;
    }
}
