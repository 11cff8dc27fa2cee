/*
 * Shapes the contracts by which the JSON library reads and writes classes. CreateProperties picks,
 * orders and adjusts the members, and CreateObjectContract adds a check to the finished contract
 * for lists that mustn't contain nulls.
 */
using System.Collections;
using System.Numerics;
using Modules.Common.Extensions;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Modules.Common.Json;

/// <summary>
/// A class's members in JSON: those that can be set, the ones of its base classes first. A required member fails when it
/// is null; any other one is left out.
/// </summary>
internal class CustomPropertiesResolver : DefaultContractResolver
{
    protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization memberSerialization)
    {
        var properties = base.CreateProperties(type, memberSerialization)
            .Where(property => property.Writable)
            .OrderBy(property => property.DeclaringType!.BaseTypesAndSelf().Count())
            .ToList();

        // Vector2 names its members X and Y, but the texts use x and y.
        if (type == typeof(Vector2))
            properties.ForEach(property => property.PropertyName = property.PropertyName!.ToLowerInvariant());

        // A member's own setting goes before the serializer's, so its null isn't skipped but
        // reaches the library's check for required members.
        foreach (var property in properties.Where(property => property.Required == Required.Always))
            property.NullValueHandling = NullValueHandling.Include;
        return properties;
    }

    protected override JsonObjectContract CreateObjectContract(Type objectType)
    {
        var contract = base.CreateObjectContract(objectType);
        // The callback runs once the object has been filled, when the list is complete.
        foreach (var list in contract.Properties.Where(property => property.AttributeProvider?.GetAttributes(typeof(NoNullItemsAttribute), true).Count > 0))
            contract.OnDeserializedCallbacks.Add((record, _) => RefuseNullItems(list, record));
        return contract;
    }

    private static void RefuseNullItems(JsonProperty list, object record)
    {
        // A member that is null or no list passes, as does a list without nulls, where IndexOf
        // gives -1. A null at index 2 is reported as item 3.
        if ((list.ValueProvider!.GetValue(record) as IList)?.IndexOf(null) is { } index and >= 0)
            throw new JsonSerializationException($"Item {index + 1} of the list '{list.PropertyName}' is null.");
    }
}
