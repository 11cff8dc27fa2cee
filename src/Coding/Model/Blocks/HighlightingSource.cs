using System.Runtime.CompilerServices;

namespace Programming;

/// <summary>Why a block is shown as executing. Two are equal when they hold the very same objects.</summary>
/// <param name="Item1">The running strip.</param>
/// <param name="Item2">The instruction block being executed.</param>
public sealed record HighlightingSource(IExecutionStripID Item1, IBlock? Item2)
{
    public bool Equals(HighlightingSource? other) =>
        other is not null && ReferenceEquals(Item1, other.Item1) && ReferenceEquals(Item2, other.Item2);

    public override int GetHashCode() => HashCode.Combine(RuntimeHelpers.GetHashCode(Item1), RuntimeHelpers.GetHashCode(Item2));
}
