/*
 * Holds the values of one language as a serialized array and answers look-ups through a table from
 * key id to value. The table is built by the first look-up, with ids from LanguageValue.KeyToID,
 * so a text key and a LanguageKey's PropertyId lead to the same entry.
 */
using Pivra;

namespace Tovmark.Localization;

/// <summary>The document of one language: its values by key.</summary>
public sealed class Language
{
    [Serialized] private readonly ELanguage _key = ELanguage.Unknown;
    [Serialized] private readonly LanguageValue[] _values = [];
    private Dictionary<int, LanguageValue>? keyTable;

    public ELanguage Key => _key;

    public LanguageValue[] Values => _values;

    public int Count => _values.Length;

    public LanguageValue? Get(string key) => Get(LanguageValue.KeyToID(key));

    /// <summary>
    /// Null when the document has no such key.
    /// </summary>
    public LanguageValue? Get(int keyId)
    {
        if (keyTable is null)
            RefreshKeyTable();
        return keyTable!.GetValueOrDefault(keyId);
    }

    /// <summary>Of values with the same key the first counts.</summary>
    public void RefreshKeyTable()
    {
        keyTable = new Dictionary<int, LanguageValue>(Count);
        var duplicates = new HashSet<int>();
        foreach (var value in _values)
        {
            var id = LanguageValue.KeyToID(value.Key);
            // TryAdd leaves an existing entry alone, which is why the first value wins. The set
            // makes a key that occurs three times give one warning, not two.
            if (!keyTable.TryAdd(id, value) && Localization.verbose)
                duplicates.Add(id);
        }

        foreach (var id in duplicates)
            App.World.Log.Warning($"Duplicate key found <{id}>. Can't add duplicate keys.");
    }

    public string[] GetAllUniqueKeys() => [.. _values.Select(value => value.Key).Distinct()];
}
