using Pivra;

namespace Modules.Common.Util;

/// <summary>Edits arrays in place; where the length changes, the variable gets a new array.</summary>
public static class CArrayUtility
{
    public static void Add<T>(ref T[] arr, T value)
    {
        Array.Resize(ref arr, arr.Length + 1);
        arr[^1] = value;
    }

    public static void AddRange<T>(ref T[] arr, T[] value) => arr = [.. arr, .. value];

    /// <summary>False when the index lies beyond the end.</summary>
    public static bool Insert<T>(ref T[] arr, T value, int index)
    {
        if (index > arr.Length)
            return false;

        arr = [.. arr[..index], value, .. arr[index..]];
        return true;
    }

    /// <summary>Writes the values over the items from the index on. False when they don't fit in.</summary>
    public static bool InsertRange<T>(ref T[] arr, T[] values, int index)
    {
        if (index + values.Length > arr.Length)
            return false;

        values.CopyTo(arr, index);
        return true;
    }

    public static bool Remove<T>(ref T[] arr, T value)
    {
        var index = IndexOf(arr, value);
        if (index < 0)
            return false;

        RemoveAt(ref arr, index);
        return true;
    }

    public static void RemoveAt<T>(ref T[] arr, int index)
    {
        if (arr.Length > 0)
            arr = [.. arr[..index], .. arr[(index + 1)..]];
    }

    /// <summary>Takes the item out and puts it back at another place. False when a place lies beyond the end.</summary>
    public static bool Move<T>(ref T[] arr, int from, int to)
    {
        if (from >= arr.Length || to >= arr.Length)
            return false;

        var moved = arr[from];
        if (from < to)
            Array.Copy(arr, from + 1, arr, from, to - from);
        else
            Array.Copy(arr, to, arr, to + 1, from - to);
        arr[to] = moved;
        return true;
    }

    public static void Swap<T>(ref T[] arr, int first, int second) => (arr[first], arr[second]) = (arr[second], arr[first]);

    public static void Resize<T>(ref T[] arr, int size) => Array.Resize(ref arr, size);

    public static void Resize<T>(ref T[] arr, int size, T defaultValue)
    {
        var oldLength = arr.Length;
        Array.Resize(ref arr, size);
        if (size > oldLength)
            Array.Fill(arr, defaultValue, oldLength, size - oldLength);
    }

    public static void Resize<T>(ref T[] arr, Enum size) => Resize(ref arr, Convert.ToInt32(size));

    public static void Resize<T>(ref T[] arr, Enum size, T defaultValue) => Resize(ref arr, Convert.ToInt32(size), defaultValue);

    public static T[] Merge<T>(params T[][] arrays) => arrays.SelectMany(items => items).ToArray();

    public static int IndexOf<T>(T[] arr, T obj) => Array.IndexOf(arr, obj);

    public static bool Exists<T>(T[] arr, T value) => IndexOf(arr, value) != -1;

    public static void Sort<T>(T[] arr) => Array.Sort(arr);

    public static void Sort<T>(T[] arr, IComparer<T> comparer) => Array.Sort(arr, comparer);

    public static void Sort<T>(T[] arr, Comparison<T> comparison) => Array.Sort(arr, comparison);

    public static void Shuffle<T>(T[] arr) => App.World.Random.Shuffle(arr);

    /// <summary>Null or zero for an empty array.</summary>
    public static T? GetRandom<T>(T[] arr) => arr.Length == 0 ? default : arr[App.World.Random.Next(arr.Length)];
}
