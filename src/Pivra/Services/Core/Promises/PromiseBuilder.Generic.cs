/*
 * Connects an async method that returns a value to its Promise. Create and Start run first, each
 * await of an open promise goes through the Suspension, and SetResult or SetException settles Task
 * at the end.
 */
using System.Runtime.CompilerServices;

namespace Kivo.Core.Promises;

/// <inheritdoc cref="PromiseBuilder"/>
public sealed class PromiseBuilder<T>
{
    private readonly Suspension suspension = new();

    public Promise<T> Task { get; } = new();

    public static PromiseBuilder<T> Create() => new();

    /// <summary>
    /// Runs the body at once, within the caller's call, up to the first await of an open promise.
    /// </summary>
    public void Start<TMethod>(ref TMethod method)
        where TMethod : IAsyncStateMachine => method.MoveNext();

    public void SetStateMachine(IAsyncStateMachine method)
    {
    }

    /// <summary>
    /// Those who wait for the promise go on inside this call, before it returns.
    /// </summary>
    public void SetResult(T result) => Task.Resolve(result);

    public void SetException(Exception error) => Task.Reject(error);

    public void AwaitOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : INotifyCompletion
        where TMethod : IAsyncStateMachine => suspension.Until(awaiter, ref method);

    public void AwaitUnsafeOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : ICriticalNotifyCompletion
        where TMethod : IAsyncStateMachine => suspension.Until(awaiter, ref method);
}
