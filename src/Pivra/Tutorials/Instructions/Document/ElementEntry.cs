using Newtonsoft.Json;

namespace BuildingInstructions.Data;

public sealed class ElementEntry(string key, Element? value)
{
    public ElementEntry()
        : this("", null)
    {
    }

    [JsonProperty("key")]
    public string Key { get; private init; } = key;

    [JsonProperty("element")]
    public Element? Value { get; private init; } = value;
}
