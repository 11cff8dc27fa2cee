using System.Reflection;

namespace Tovmark.Localization;

internal static class ArrayUtility
{
    public static void Add<T>(ref T[] array, T value) => array = [.. array, value];

    /// <summary>Does nothing for an index outside the array.</summary>
    public static void RemoveAt<T>(ref T[] array, int index)
    {
        if (index >= 0 && index < array.Length)
            array = [.. array[..index], .. array[(index + 1)..]];
    }

    public static void Resize<T>(ref T[] array, int size) => Array.Resize(ref array, size);

    public static int IndexOf<T>(T[] array, T value) => Array.IndexOf(array, value);

    /// <summary>By a field, public or not. Items that lack it, or whose values can't be compared, count as equal.</summary>
    public static void SortBy<T>(ref T[] array, string fieldName, bool inverse) =>
        Sort(ref array, item => item?.GetType().GetField(fieldName, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)?.GetValue(item), inverse);

    public static void SortBy<T>(ref T[] array, bool inverse) where T : IComparable => Sort(ref array, item => item, inverse);

    private static void Sort<T>(ref T[] array, Func<T, object?> valueOf, bool inverse)
    {
        var order = Comparer<object?>.Create((left, right) => left is IComparable comparable && right is IComparable ? comparable.CompareTo(right) : 0);
        array = [.. inverse ? array.OrderByDescending(valueOf, order) : array.OrderBy(valueOf, order)];
    }
}
