namespace Modules.ConnectionCenter.Tweening.Updatable;

/// <summary>Goes by unscaled time, in whole milliseconds: at 60 frames a second, tweens are 4 % slower than the clock.</summary>
internal sealed class UpdateInvoker(Clock clock) : IUpdateInvoker
{
    private const double RoundingLeeway = 1e-6;

    private readonly List<IUpdatable> updatables = [];
    private readonly List<IUpdatable> addQueue = [];
    private readonly List<IUpdatable> removeQueue = [];
    private double? lastPass;

    public void Add(IUpdatable updatable) => Move(updatable, removeQueue, addQueue);

    public void Remove(IUpdatable updatable) => Move(updatable, addQueue, removeQueue);

    public void Update()
    {
        foreach (var leaving in removeQueue)
            updatables.Remove(leaving);
        removeQueue.Clear();

        foreach (var coming in addQueue)
        {
            if (!updatables.Contains(coming))
                updatables.Add(coming);
        }

        addQueue.Clear();

        var now = clock.UnscaledTime;
        var milliseconds = (long)((now - (lastPass ?? now)) * 1000 + RoundingLeeway);
        lastPass = now;
        foreach (var updatable in updatables)
            updatable.Update(milliseconds * 0.001f);
    }

    private static void Move(IUpdatable updatable, List<IUpdatable> from, List<IUpdatable> to)
    {
        from.Remove(updatable);
        if (!to.Contains(updatable))
            to.Add(updatable);
    }
}
