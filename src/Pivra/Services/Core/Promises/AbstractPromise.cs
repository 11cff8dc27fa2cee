using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using Pivra;

namespace Kivo.Core.Promises;

/// <summary>
/// A result that comes later, on the main thread. Whoever waits for it goes on within the very call that settles it, in
/// the order in which they began to wait; whoever comes later goes on at once. Await it in a method that itself
/// returns a promise (never a task, which would leave the main thread), or yield it in a routine.
/// </summary>
public abstract class AbstractPromise : IOperation, INotifyCompletion
{
    private List<Action>? waiting = [];

    public bool IsDone => waiting is null;

    /// <summary>Why it was rejected; null while it is open and when it was resolved.</summary>
    public Exception? Error { get; private set; }

    /// <summary>The name under which <c>await</c> asks for <see cref="IsDone"/>.</summary>
    public bool IsCompleted => IsDone;

    public void Reject(Exception error) => Settle(() => Error = error);

    public void OnCompleted(Action continuation)
    {
        if (waiting is null)
            continuation();
        else
            waiting.Add(continuation);
    }

    /// <summary>Ends a chain that nobody waits for, so that its failure reaches the log.</summary>
    public void Done() => OnCompleted(() =>
    {
        if (Error is not null)
            App.World.Log.Write(Error);
    });

    private protected void Settle(Action keepOutcome)
    {
        var handlers = waiting ?? throw new InvalidOperationException("This promise is settled already. Ask IsDone first.");
        keepOutcome();
        waiting = null;
        foreach (var handler in handlers)
            handler();
    }

    private protected void ThrowUnlessResolved()
    {
        if (!IsDone)
            throw new InvalidOperationException("This promise is still open. Await it, or yield it in a routine.");
        if (Error is not null)
            ExceptionDispatchInfo.Throw(Error);
    }
}
