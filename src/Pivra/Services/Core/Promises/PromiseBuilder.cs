/*
 * Does for Promise what PromiseBuilder<T> does for a promise with a value: it starts the method,
 * parks it at each open await and settles Task when the method ends or throws. It is a class, so
 * copies of the state machine share one promise and one Suspension.
 */
using System.Runtime.CompilerServices;

namespace Kivo.Core.Promises;

/// <summary>For the compiler, which looks for all members on the very class that a promise names.</summary>
public sealed class PromiseBuilder
{
    /// <summary>
    /// Must last for the whole method: it keeps the boxed state machine from the first wait, and
    /// later waits resume that same one.
    /// </summary>
    private readonly Suspension suspension = new();

    public Promise Task { get; } = new();

    public static PromiseBuilder Create() => new();

    public void Start<TMethod>(ref TMethod method)
        where TMethod : IAsyncStateMachine => method.MoveNext();

    /// <summary>
    /// Empty because Suspension boxes the state machine itself.
    /// </summary>
    public void SetStateMachine(IAsyncStateMachine method)
    {
    }

    public void SetResult() => Task.Resolve();

    public void SetException(Exception error) => Task.Reject(error);

    public void AwaitOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : INotifyCompletion
        where TMethod : IAsyncStateMachine => suspension.Until(awaiter, ref method);

    public void AwaitUnsafeOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : ICriticalNotifyCompletion
        where TMethod : IAsyncStateMachine => suspension.Until(awaiter, ref method);
}
