using System.Collections;

namespace KivoDeviceSDK;

/// <summary>
/// Runs a routine and, depth first, the routines and sequences that it yields: only their plain values come out.
/// </summary>
internal sealed class FlattenedEnumerator : IEnumerator
{
    private readonly Stack<IEnumerator> running = new();

    public FlattenedEnumerator(IEnumerator routine) => running.Push(routine);

    public object? Current { get; private set; }

    public bool MoveNext()
    {
        while (running.TryPeek(out var innermost))
        {
            if (!innermost.MoveNext())
            {
                running.Pop();
                continue;
            }

            var value = innermost.Current is IEnumerable sequence ? sequence.GetEnumerator() : innermost.Current;
            if (value is IEnumerator inner)
            {
                running.Push(inner);
                continue;
            }

            Current = value;
            return true;
        }

        return false;
    }

    public void Reset() => throw new NotImplementedException();
}
