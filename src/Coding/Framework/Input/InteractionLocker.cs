using System.Collections;
using Modules.Common.Manager;
using Pivra;

namespace Modules.Common.Input;

/// <summary>Views lock the user's input here for a short while, mostly as long as an animation plays.</summary>
public sealed class InteractionLocker : Component, IManager
{
    private static readonly ClassWide<InteractionLocker> Registered = new();

    private readonly List<LockItem> lockItems = [];
    private Routine? pendingWait;

    /// <summary>Told after every lock and unlock whether input is enabled, also when that hasn't changed.</summary>
    public event Action<bool>? InteractionStatusChanged;

    public static InteractionLocker Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle)
    {
        lockItems.Clear();
        Registered.Value = this;
    }

    public void TearDown()
    {
        lockItems.Clear();
        UpdateLockStatus();
        Registered.Value = null;
    }

    /// <param name="key">Whoever locks; the same object unlocks.</param>
    /// <param name="locktime">In seconds of game time.</param>
    public void LockInteraction(object? key, float locktime)
    {
        if (key is not null)
            lockItems.Add(new LockItem(key, World.Clock.Time + locktime));
        UpdateLockStatus();
    }

    public void UnlockInteraction(object? key)
    {
        lockItems.RemoveAll(item => ReferenceEquals(item.Key, key));
        UpdateLockStatus();
    }

    protected override void OnDestroyed() => EnableInteraction();

    private void UpdateLockStatus()
    {
        StopRoutine(pendingWait);
        pendingWait = null;

        if (lockItems.Count == 0)
        {
            EnableInteraction();
            return;
        }

        DisableInteraction();
        pendingWait = StartRoutine(WaitRoutine(lockItems.Max(item => item.EndTime)));
    }

    private IEnumerator WaitRoutine(double endTime)
    {
        yield return Pause.Until(() => World.Clock.Time > endTime);
        lockItems.Clear();
        pendingWait = null;
        EnableInteraction();
    }

    private void EnableInteraction() => InteractionStatusChanged?.Invoke(true);

    private void DisableInteraction() => InteractionStatusChanged?.Invoke(false);

    private sealed record LockItem(object Key, double EndTime);
}
