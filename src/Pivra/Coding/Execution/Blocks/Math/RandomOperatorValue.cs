using Pivra;

namespace Programming.AtomicBlocks;

/// <summary>A whole number between two others, both included.</summary>
public sealed class RandomOperatorValue(IParameter a, IParameter b) : OperatorValue(a, b, static (a, b) => Draw(Rounding.HalfAwayFromZero(a), Rounding.HalfAwayFromZero(b)))
{
    private static int Draw(long a, long b) => (int)App.World.Random.NextInt64(Math.Min(a, b), Math.Max(a, b) + 1);
}
