/*
 * Lets async methods return a promise that carries only success or failure. Settling and waiting
 * live in AbstractPromise; the members here create promises, chain them and make them awaitable.
 * All joins several promises into one.
 */
using System.Runtime.CompilerServices;

namespace Kivo.Core.Promises;

/// <summary>A promise without a value.</summary>
[AsyncMethodBuilder(typeof(PromiseBuilder))]
public sealed class Promise : AbstractPromise
{
    public static Promise Resolved()
    {
        var promise = new Promise();
        promise.Resolve();
        return promise;
    }

    public static Promise Rejected(Exception error)
    {
        var promise = new Promise();
        promise.Reject(error);
        return promise;
    }

    /// <summary>All values in the promises' order, or the failure that comes first.</summary>
    public static Promise<IEnumerable<T>> All<T>(IReadOnlyList<Promise<T>> promises)
    {
        var all = new Promise<IEnumerable<T>>();
        foreach (var promise in promises)
            promise.OnCompleted(Check);
        // Needed for an empty list, where the loop subscribes to nothing: this call resolves with
        // no values.
        Check();
        return all;

        void Check()
        {
            // Promises that were settled beforehand run Check within the loop, and others may
            // follow after the outcome is known; settling twice would throw.
            if (all.IsDone)
                return;
            // One failure is enough, even while others are open. If several have failed already,
            // the first in the list's order counts.
            if (promises.FirstOrDefault(promise => promise.Error is not null) is { Error: { } error })
                all.Reject(error);
            else if (promises.All(promise => promise.IsDone))
                all.Resolve([.. promises.Select(promise => promise.GetResult())]);
        }
    }

    public void Resolve() => Settle(() => { });

    /// <summary>What the handler throws rejects the returned promise.</summary>
    public async Promise Then(Action onResolved)
    {
        await this;
        onResolved();
    }

    /// <summary>
    /// The returned promise resolves whether or not there was a failure, unless the handler itself
    /// throws, which rejects it.
    /// </summary>
    public async Promise Catch(Action<Exception> onRejected)
    {
        try
        {
            await this;
        }
        catch (Exception error)
        {
            onRejected(error);
        }
    }

    /// <summary>
    /// The promise is its own awaiter, with IsCompleted and OnCompleted from the base class.
    /// </summary>
    public Promise GetAwaiter() => this;

    public void GetResult() => ThrowUnlessResolved();
}
