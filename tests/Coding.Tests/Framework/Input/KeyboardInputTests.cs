/*
 * Checks how jobs bound to keys are run, muted and removed. Each job belongs to an owner, and the
 * owner is what a caller names to stop, restart or remove its jobs. The manager depends on the
 * interaction locker, which the constructor creates first and hands over in the bundle. Jobs write
 * to heard, so the tests can count what ran.
 */
using Engine.Input;
using Engine.Objects;
using Modules.Common.Input;
using Modules.Common.Manager;

namespace Coding.Tests.Framework.Input;

public sealed class KeyboardInputTests : AppTest
{
    private readonly InteractionLocker locker;
    private readonly KeyboardInputManager manager;
    private readonly List<string> heard = [];

    public KeyboardInputTests()
    {
        locker = World.CreateObject("Locker").AddComponent<InteractionLocker>();
        locker.Initialize(null!);
        manager = World.CreateObject("Keyboard").AddComponent<KeyboardInputManager>();
        manager.Initialize(new ManagerBundle(manager.DependencyTypes, _ => locker));
    }

    private static IKeyboardInputListener Listener => KeyboardInputManager.Instance;

    [Fact]
    public void A_job_runs_once_a_frame_however_many_of_its_keys_come()
    {
        Listener.AddKeyUpJob(this, () => heard.Add("more"), KeyCodeUtils.GetKeyCodesForIncrease());
        Listener.AddKeyDownJob(this, () => heard.Add("down"), KeyCode.Up);
        // The number 1 ties this press to the release below, which is pushed without naming the
        // key.
        World.Input.Push(InputRecord.KeyPressed(KeyCode.KeypadPlus, 1));
        World.Step();

        World.Input.Push(InputRecord.KeyReleased(1));
        // Both keys are among those for increasing and come up together, so the job "more" is due
        // twice but runs once.
        World.Strike(KeyCode.Up);

        // Sorted, because the order of the two jobs isn't part of the check.
        Assert.Equal(["down", "more"], heard.Order());
    }

    [Fact]
    public void Owners_switch_their_jobs_and_take_them_along_when_they_go()
    {
        var owner = World.CreateObject("Editor");
        Listener.AddKeyJob(owner, () => heard.Add("typed"), KeyCode.Digit1);

        // Mutes the owner's job but keeps it; StartListening brings it back without adding it
        // again.
        Listener.StopListening(owner);
        World.Strike(KeyCode.Digit1);
        Assert.Empty(heard);

        Listener.StartListening(owner);
        World.Strike(KeyCode.Digit1);
        Assert.Single(heard);

        // A destroyed owner takes its jobs along, so the count stays at one although nobody
        // removed them.
        World.Destroy(owner);
        World.Step();
        World.Strike(KeyCode.Digit1);
        Assert.Single(heard);
    }

    [Fact]
    public void Locked_interaction_makes_it_deaf()
    {
        Listener.AddKeyDownJob(this, () => heard.Add("typed"), KeyCode.A);
        locker.LockInteraction(this, 0.1f);

        World.Strike(KeyCode.A);
        World.StepSeconds(0.2);
        // A key struck during the lock is lost, not kept for later: nothing is heard even after
        // the lock has run out.
        Assert.Empty(heard);

        World.Strike(KeyCode.A);
        Assert.Single(heard);
    }

    [Fact]
    public void A_job_may_remove_another_that_waits_for_the_same_key()
    {
        Listener.AddKeyDownJob("back", () => Listener.RemoveJobsFor("close"), KeyCode.Escape);
        Listener.AddKeyDownJob("close", () => heard.Add("close"), KeyCode.Escape);
        Listener.AddKeyDownJob("log", () => heard.Add("log"), KeyCode.Escape);

        World.Strike(KeyCode.Escape);

        // "close" was due in the same frame but was removed by the job before it, so it must not
        // run any more, while "log" still has its turn.
        Assert.Equal(["log"], heard);
    }

    [Fact]
    public void Digits_have_two_keys()
    {
        Assert.Equal([(KeyCode)55, (KeyCode)263], KeyCodeUtils.GetKeyCodesForIntegerString("7"));
        // Goes the other way: each listed key code has to lead back to the digit it is listed
        // with.
        Assert.All(KeyCodeUtils.GetNumberKeyCodes(), key => Assert.Equal(key.Value, KeyCodeUtils.KeyCodeToInteger(key.Key).ToString()));
        // One value just beyond each end of the range from 0 to 9.
        foreach (var text in new[] { "10", "-1" })
            Assert.Equal("String integer is either below 0 or above 9.", Assert.ThrowsAny<Exception>(() => KeyCodeUtils.GetKeyCodesForIntegerString(text)).Message);
    }
}
