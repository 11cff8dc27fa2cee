/*
 * Keeps a count that starts at zero and changes only through its own methods.
 */
namespace Programming;

public sealed class Counter
{
    public int Count { get; private set; }

    public void Reset() => Count = 0;

    public void IncrementBy(int step) => Count += step;
}
