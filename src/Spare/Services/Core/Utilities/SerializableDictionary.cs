/*
 * Json.NET writes and reads only the two marked lists. One callback fills them from the dictionary
 * before writing, the other rebuilds the dictionary after reading; in between they may be out of
 * date.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Kivo.Core;

/// <summary>A dictionary that is written as two lists, of its keys and of its values.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue>
    where TKey : notnull
{
    [JsonProperty]
    private readonly List<TKey> keys = [];

    [JsonProperty]
    private readonly List<TValue> values = [];

    [OnSerializing]
    private void OnBeforeSerialize(StreamingContext context)
    {
        keys.Clear();
        keys.AddRange(Keys);
        values.Clear();
        values.AddRange(Values);
    }

    [OnDeserialized]
    private void OnAfterDeserialize(StreamingContext context)
    {
        Clear();
        // Zip stops at the shorter list, so without this check entries would be lost silently.
        if (keys.Count != values.Count)
            throw new SerializationException($"there are {keys.Count} keys and {values.Count} values after deserialization. Make sure that both key and value types are serializable.");
        // A key that occurs twice makes Add throw.
        foreach (var (key, value) in keys.Zip(values))
            Add(key, value);
    }
}
