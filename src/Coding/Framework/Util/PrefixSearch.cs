namespace Modules.Common.Util;

/// <summary>Finds texts by their beginning in a list that is sorted with <see cref="Comparer"/>.</summary>
internal static class PrefixSearch
{
    public static StringComparer Comparer => StringComparer.Ordinal;

    /// <summary>The part of the list whose texts begin with the prefix.</summary>
    /// <param name="includeExact">Whether the prefix itself belongs to it.</param>
    public static IReadOnlyList<string> PrefixRange(string prefix, List<string> strings, bool includeExact)
    {
        if (prefix.Length == 0)
            return strings;

        var from = FirstNotBelow(prefix, strings);
        var to = FirstNotBelow(StringAfterPrefix(prefix), strings);
        while (!includeExact && from < to && strings[from] == prefix)
            from++;
        return new SubList<string>(strings, from, to);
    }

    /// <summary>The first text behind all that begin with this one.</summary>
    private static string StringAfterPrefix(string s) => s[..^1] + (char)(s[^1] + 1);

    private static int FirstNotBelow(string text, List<string> strings)
    {
        var index = strings.BinarySearch(text, Comparer);
        if (index < 0)
            return ~index;

        while (index > 0 && strings[index - 1] == text)
            index--;
        return index;
    }
}
