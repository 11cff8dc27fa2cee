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

    public void Resolve() => Settle(() => { });

    /// <summary>What the handler throws rejects the returned promise.</summary>
    public async Promise Then(Action onResolved)
    {
        await this;
        onResolved();
    }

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

    public Promise GetAwaiter() => this;

    public void GetResult() => ThrowUnlessResolved();
}
