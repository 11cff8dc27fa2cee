using System.Collections.Concurrent;

namespace Bluetooth.BlueZ;

/// <summary>
/// The plugin's one thread. Commands, signals and all that is awaited come back to it, so nothing needs a lock, and
/// nothing waits for a frame of the app.
/// </summary>
internal sealed class Worker(Func<double> clock, Action<Exception> report) : SynchronizationContext
{
    private const int MillisecondsOfRest = 50;
    private const int MillisecondsOfHurry = 1;

    private readonly BlockingCollection<Action> work = [];
    private readonly List<(Func<bool> Condition, TaskCompletionSource Met)> waiting = [];
    private bool isHurried;
    private bool isStopped;

    /// <summary>In seconds.</summary>
    public double Now => clock();

    /// <param name="step">Runs after each piece of work, and now and then without any.</param>
    public void Start(Action step) => new Thread(() => Run(step)) { Name = "Bluetooth", IsBackground = true }.Start();

    public void Stop() => Post(() => isStopped = true);

    public void Post(Action action) => work.Add(action);

    public override void Post(SendOrPostCallback callback, object? state) => Post(() => callback(state));

    /// <summary>Starts something that nobody awaits.</summary>
    public async void Begin(Func<Task> routine) => await routine();

    /// <summary>Has the next step come soon, for a wait that is shorter than a rest.</summary>
    public void Hurry() => isHurried = true;

    public Task Until(Func<bool> condition)
    {
        if (condition())
            return Task.CompletedTask;

        var met = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        waiting.Add((condition, met));
        return met.Task;
    }

    public Task Rest(double seconds)
    {
        var end = Now + seconds;
        return Until(() => Now >= end);
    }

    /// <summary>Awaits a call, but only for as long as it makes sense.</summary>
    /// <exception cref="TimeoutException">It has been given up.</exception>
    public async Task Await(Task call, Func<bool> givesUp)
    {
        await Task.WhenAny(call, Until(() => call.IsCompleted || givesUp()));
        await (call.IsCompleted ? call : throw new TimeoutException("There is no answer."));
    }

    /// <inheritdoc cref="Await(Task, Func{bool})"/>
    public Task Await(Task call, double seconds)
    {
        var end = Now + seconds;
        return Await(call, () => Now >= end);
    }

    private void Run(Action step)
    {
        SetSynchronizationContext(this);
        while (!isStopped)
        {
            var hasWork = work.TryTake(out var action, isHurried ? MillisecondsOfHurry : MillisecondsOfRest);
            isHurried = false;
            try
            {
                if (hasWork)
                    action!();
                step();
                waiting.RemoveAll(static wait => wait.Condition() && wait.Met.TrySetResult());
            }
            catch (Exception error)
            {
                report(error);
            }
        }
    }
}
