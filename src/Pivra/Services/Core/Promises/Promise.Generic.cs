using System.Runtime.CompilerServices;

namespace Kivo.Core.Promises;

/// <summary>A promise of a value.</summary>
[AsyncMethodBuilder(typeof(PromiseBuilder<>))]
public sealed class Promise<T> : AbstractPromise
{
    private T? value;

    public static Promise<T> Resolved(T value)
    {
        var promise = new Promise<T>();
        promise.Resolve(value);
        return promise;
    }

    public static Promise<T> Rejected(Exception error)
    {
        var promise = new Promise<T>();
        promise.Reject(error);
        return promise;
    }

    public void Resolve(T result) => Settle(() => value = result);

    /// <summary>What the handler throws rejects the returned promise.</summary>
    public async Promise Then(Action<T> onResolved) => onResolved(await this);

    public async Promise Catch(Action<Exception> onRejected) => await Then(_ => { }).Catch(onRejected);

    public async Promise<TResult> Select<TResult>(Func<T, TResult> read) => read(await this);

    /// <summary>Never rejected: any failure gives this value instead.</summary>
    public async Promise<T> Or(T fallback)
    {
        try
        {
            return await this;
        }
        catch (Exception)
        {
            return fallback;
        }
    }

    /// <summary>Never rejected: a failure is reported, and gives no value.</summary>
    public async Promise<T?> OrNone(Action<Exception> report)
    {
        try
        {
            return await this;
        }
        catch (Exception error)
        {
            report(error);
            return default;
        }
    }

    public Promise<T> GetAwaiter() => this;

    /// <summary>The value; throws what the promise was rejected with.</summary>
    public T GetResult()
    {
        ThrowUnlessResolved();
        return value!;
    }
}
