using System.Collections;
using System.Runtime.InteropServices;

namespace Modules.Common.Extensions;

public static class ListExtensions
{
    /// <summary>A new list of the items that are a T. Not an extension, which would stand in the way of LINQ's own.</summary>
    public static List<T> OfType<T>(IEnumerable list) => Enumerable.OfType<T>(list).ToList();

    /// <summary>Adds the item unless the list holds an equal one.</summary>
    public static void TryAdd<T>(this ICollection<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    public static void TryRemove<T>(this ICollection<T> list, T item) => list.Remove(item);

    /// <summary>A shuffled copy.</summary>
    public static List<T> Shuffle<T>(this IEnumerable<T> list, Random rnd)
    {
        var copy = list.ToList();
        rnd.Shuffle(CollectionsMarshal.AsSpan(copy));
        return copy;
    }

    public static void Swap<T>(this IList<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);
}
