using Modules.Common.Json;
using Newtonsoft.Json;

namespace BuildingInstructions.Data;

/// <summary>A page: its elements under the <see cref="ElementKeys"/>. Of several under one key the first counts.</summary>
public sealed class BuildingInstructionStep
{
    public const int NoNumber = -1;

    [JsonProperty("elements")]
    [NoNullItems]
    public List<ElementEntry> Elements { get; private init; } = [];

    [JsonProperty("pageNumber")]
    public int PageNumber { get; init; } = NoNumber;

    public bool Has(string key) => First(key) is not null;

    public void Add(string key, BuildingInstructionStepElement element) => Elements.Add(new ElementEntry(key, element));

    public void Add(string key, InformationElement element) => Elements.Add(new ElementEntry(key, element));

    public void Remove(string key)
    {
        if (First(key) is { } entry)
            Elements.Remove(entry);
    }

    /// <summary>True when the page has the key, also with no element under it.</summary>
    /// <exception cref="InvalidCastException">The element is of another kind.</exception>
    public bool TryGetStepElement<T>(string key, out T? element)
        where T : Element
    {
        var entry = First(key);
        element = (T?)entry?.Value;
        return entry is not null;
    }

    private ElementEntry? First(string key) => Elements.Find(entry => entry.Key == key);
}
