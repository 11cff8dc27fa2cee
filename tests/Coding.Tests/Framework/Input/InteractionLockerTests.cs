/*
 * Checks the locker that stops interaction for a time, under a key. Listeners get false for a lock
 * and true once nothing is locked any more; told collects these calls in order. Time moves only
 * when a test steps the world.
 */
using Modules.Common.Input;

namespace Coding.Tests.Framework.Input;

public sealed class InteractionLockerTests : AppTest
{
    private readonly InteractionLocker locker;
    private readonly List<bool> told = [];

    public InteractionLockerTests()
    {
        locker = World.CreateObject("Locker").AddComponent<InteractionLocker>();
        locker.Initialize(null!);
        locker.InteractionStatusChanged += told.Add;
    }

    [Fact]
    public void The_longest_lock_decides_and_all_go_with_it()
    {
        locker.LockInteraction("long", 1);
        locker.LockInteraction("short", 0.2f);
        World.StepSeconds(0.95);
        // The two entries come from the two locks. The short one ran out long ago, but its end
        // isn't told while the other lasts.
        Assert.Equal([false, false], told);

        World.StepSeconds(0.1);
        Assert.Equal([false, false, true], told);
        World.StepSeconds(1);
        Assert.Equal(3, told.Count);
    }

    [Fact]
    public void A_key_is_the_very_object_that_locked()
    {
        // Two records that are equal by value but are different objects.
        object key = new Key(1), equalKey = new Key(1);
        locker.LockInteraction(key, 1);
        locker.LockInteraction(equalKey, 0.2f);

        locker.UnlockInteraction(key);
        // Releasing one key leaves the lock of the other, so false is told again.
        Assert.Equal([false, false, false], told);

        World.StepSeconds(0.25);
        Assert.True(told[^1]);
    }

    [Fact]
    public void A_lock_taken_while_the_end_of_another_is_told_can_be_released()
    {
        void LockAgain(bool isEnabled)
        {
            // Taking the new lock calls the listeners again, so the handler has to leave first or
            // it would call itself without end.
            locker.InteractionStatusChanged -= LockAgain;
            locker.LockInteraction("second", 5);
        }

        locker.LockInteraction("first", 0);
        // Added after the first lock, so that the handler hears its end and not its beginning.
        locker.InteractionStatusChanged += LockAgain;
        World.Step();
        locker.UnlockInteraction("second");
        told.Clear();

        // Longer than the 5 seconds of the second lock; silence shows that it was really released
        // and doesn't run out later.
        World.StepSeconds(6);
        Assert.Empty(told);
    }

    [Fact]
    public void Its_end_leaves_nobody_locked()
    {
        locker.LockInteraction("key", 1);
        locker.TearDown();

        Assert.Equal([false, true], told);
        Assert.Null(InteractionLocker.Instance);
    }

    private sealed record Key(int Value);
}
