/*
 * Pins down when a Promise runs its continuations and where a failure ends up. No frame is stepped
 * here: all that is checked happens inside Resolve, Then or the async method's own call.
 */
using Kivo.Core.Promises;

namespace Pivra.Tests.Services.Core;

public sealed class PromiseTests : AppTest
{
    [Fact]
    public void WhoeverWaitsGoesOnWithinTheCallThatSettlesInTheOrderOfWaiting()
    {
        var (first, second) = (new Promise<int>(), new Promise<int>());
        var heard = new List<string>();
        async Promise<int> Sum() => await first + await second;

        Sum().Then(sum => heard.Add($"sum {sum}"));
        first.Resolve(1);
        // Sum began to wait for second when first was resolved, one line earlier, so it is served
        // before this continuation.
        second.Then(value => heard.Add($"second {value}"));
        second.Resolve(2);
        first.Then(value => heard.Add($"late {value}"));

        Assert.Equal(["sum 3", "second 2", "late 1"], heard);
        Assert.Throws<InvalidOperationException>(() => first.Resolve(5));
    }

    [Fact]
    public void AFailurePassesDownItsChainAndSparesTheOthers()
    {
        var promise = new Promise();
        var heard = new List<string>();
        promise.Then(() => throw new IOException("broken")).Then(() => heard.Add("skipped")).Catch(error => heard.Add(error.Message)).Done();
        // With no Catch in the chain, Done writes the failure to the engine's log.
        promise.Then(() => throw new IOException("unheard")).Done();
        promise.Then(() => heard.Add("spared"));

        promise.Resolve();

        Assert.Equal(["broken", "spared"], heard);
        Assert.Contains("unheard", Assert.Single(World.Log.Errors).Text);
        World.Log.ClearErrors();
    }

    [Fact]
    public void AwaitingATaskIsRefused()
    {
        // This task never completes, so the rejection has to be there as soon as the method
        // returns.
        static async Promise LeaveTheMainThread() => await new TaskCompletionSource().Task;

        Assert.IsType<InvalidOperationException>(LeaveTheMainThread().Error);
    }
}
