using System.Runtime.CompilerServices;

namespace Kivo.Core.Promises;

/// <summary>
/// Holds an <c>async</c> method while it waits. Unlike the runtime it never posts anything: the method goes on within
/// the call that settles what it awaits.
/// </summary>
internal sealed class Suspension
{
    private IAsyncStateMachine? suspended;

    public void Until<TMethod>(INotifyCompletion awaited, ref TMethod method)
        where TMethod : IAsyncStateMachine
    {
        if (awaited is not AbstractPromise)
            throw new InvalidOperationException("A method that returns a promise can await only promises: anything else would leave the main thread.");
        awaited.OnCompleted((suspended ??= method).MoveNext);
    }
}
