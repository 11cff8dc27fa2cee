/*
 * Checks on which thread and when the log raises Written, and where a listener's exception goes.
 */
namespace Engine.Tests.Logging;

public sealed class EngineLogTests
{
    [Fact]
    public async Task Entries_are_raised_at_once_on_the_thread_that_runs_the_world_whoever_made_it()
    {
        var world = await Task.Run(() => TestWorld.Create());
        var heard = new List<string>();
        world.Log.Written += entry => heard.Add(entry.Text);
        world.Step();

        // The world was made on another thread, but stepped on this one. So "here" is raised at
        // once, and "elsewhere" waits for the next step.
        world.Log.Log("here");
        var other = new Thread(() => world.Log.Log("elsewhere"));
        other.Start();
        other.Join();
        Assert.Equal(["here"], heard);
        world.Step();
        Assert.Equal(["here", "elsewhere"], heard);
    }

    [Fact]
    public void A_listener_that_fails_does_not_fail_whoever_logs()
    {
        var world = TestWorld.Create();
        world.Log.Written += _ => throw new IOException("The disk is full");

        world.Log.Log("news");
        Assert.Contains("The disk is full", Assert.Single(world.TakeErrors()).Text);
    }
}
