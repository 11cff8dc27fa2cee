namespace Engine.Objects;

/// <summary>
/// The ordered children of a transform, or the roots of a scene. An enumeration walks the state it began with, so a
/// loop may destroy, add or move what it walks over: after one has begun, the next change works on a copy.
/// </summary>
internal sealed class Siblings
{
    private Transform[] items = [];
    private bool isBeingWalked;

    public int Count { get; private set; }

    public Transform this[int index] =>
        (uint)index < (uint)Count ? items[index] : throw new ArgumentOutOfRangeException(nameof(index), $"There is no child {index}; there are {Count}.");

    public int IndexOf(Transform item)
    {
        var last = item.LastSiblingIndex;
        if (last < Count && ReferenceEquals(items[last], item))
            return last;

        for (var i = 0; i < Count; i++)
        {
            if (ReferenceEquals(items[i], item))
                return item.LastSiblingIndex = i;
        }

        return -1;
    }

    public void Add(Transform item)
    {
        if (Count == items.Length)
            CopyItems(Math.Max(4, Count * 2));
        items[Count++] = item;
    }

    public void Remove(Transform item)
    {
        var index = IndexOf(item);
        if (index < 0)
            return;

        PrepareChange();
        Count--;
        Array.Copy(items, index + 1, items, index, Count - index);
        items[Count] = null!;
    }

    /// <returns>False when it is there already.</returns>
    public bool Move(Transform item, int index)
    {
        var old = IndexOf(item);
        index = Math.Clamp(index, 0, Count - 1);
        if (old == index)
            return false;

        PrepareChange();
        if (index > old)
            Array.Copy(items, old + 1, items, old, index - old);
        else
            Array.Copy(items, index, items, index + 1, old - index);
        items[index] = item;
        return true;
    }

    /// <summary>The items as they stand now; the caller notes the count.</summary>
    public Transform[] Snapshot()
    {
        isBeingWalked = true;
        return items;
    }

    private void PrepareChange()
    {
        if (isBeingWalked)
            CopyItems(items.Length);
    }

    private void CopyItems(int length)
    {
        var copy = new Transform[length];
        Array.Copy(items, copy, Count);
        (items, isBeingWalked) = (copy, false);
    }
}
