/*
 * Looks a key up once and compares by Equals, so null matches a stored null.
 */
namespace Modules.Common.Extensions;

public static class DictionaryExtensions
{
    public static bool ContainsKeyWithValue<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> dictionary, TKey key, TValue value) =>
        dictionary.TryGetValue(key, out var stored) && Equals(stored, value);
}
