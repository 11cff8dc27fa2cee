/*
 * Gives a read-only view of a transform's children, where null siblings stand for none. Count and
 * the indexer ask the siblings at each call, whereas a loop walks the array that Snapshot gave
 * when it began.
 */
using System.Collections;

namespace Engine.Objects;

/// <summary>Children in order, without those marked for destruction. A loop over it may change it.</summary>
public readonly struct ChildList : IReadOnlyList<Transform>
{
    private readonly Siblings? siblings;

    internal ChildList(Siblings? siblings) => this.siblings = siblings;

    public int Count => siblings?.Count ?? 0;

    public Transform this[int index] =>
        siblings?[index] ?? throw new ArgumentOutOfRangeException(nameof(index), $"There is no child {index}; there are none.");

    public Enumerator GetEnumerator() => new(siblings);

    IEnumerator<Transform> IEnumerable<Transform>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<Transform>
    {
        private readonly Transform[] items;
        private readonly int count;
        private int next;

        internal Enumerator(Siblings? siblings)
        {
            count = siblings?.Count ?? 0;
            items = count == 0 ? [] : siblings!.Snapshot();
        }

        public readonly Transform Current => items[next - 1];

        readonly object IEnumerator.Current => Current;

        /// <summary>
        /// The index runs one ahead of Current. With two children it returns true at 0 and 1 and
        /// false at 2, so Current is valid only after a call that returned true.
        /// </summary>
        public bool MoveNext() => next++ < count;

        public void Reset() => next = 0;

        public readonly void Dispose()
        {
        }
    }
}
