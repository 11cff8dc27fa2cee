using System.Collections;

namespace Modules.Common.Util;

/// <summary>A read-only window on a list, from one position up to and without another.</summary>
internal sealed class SubList<T> : IReadOnlyList<T>
{
    private readonly IReadOnlyList<T> list;
    private readonly int start;

    public SubList(IReadOnlyList<T> list, int start, int end)
    {
        if (start < 0 || start > list.Count)
            throw new ArgumentOutOfRangeException("start=" + start);
        if (end < 0 || end > list.Count)
            throw new ArgumentOutOfRangeException("end=" + end);
        if (end < start)
            throw new ArgumentOutOfRangeException($"{start}=start > end={end}");

        this.list = list;
        this.start = start;
        Length = end - start;
    }

    public int Length { get; }

    int IReadOnlyCollection<T>.Count => Length;

    public T this[int position] => (uint)position < (uint)Length
        ? list[start + position]
        : throw new ArgumentOutOfRangeException(position.ToString());

    public IEnumerator<T> GetEnumerator()
    {
        for (var position = 0; position < Length; position++)
            yield return this[position];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
