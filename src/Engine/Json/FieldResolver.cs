using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Engine.Json;

/// <summary>Finds a record's members: its public and its marked fields, those of base classes first.</summary>
internal sealed class FieldResolver : DefaultContractResolver
{
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    protected override List<MemberInfo> GetSerializableMembers(Type objectType) =>
        objectType.BaseType is { } baseType ? [.. GetSerializableMembers(baseType), .. objectType.GetFields(OwnFields).Where(IsMember)] : [];

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        property.Readable = property.Writable = true;

        // The runtime's vectors have their X and Y in capitals; records have them in small letters.
        if (member.DeclaringType!.Namespace == "System.Numerics")
            property.PropertyName = member.Name.ToLowerInvariant();

        // A record within a record is filled as it stands. A list would only grow by that, so it is replaced.
        if (typeof(System.Collections.IEnumerable).IsAssignableFrom(property.PropertyType))
            property.ObjectCreationHandling = ObjectCreationHandling.Replace;
        return property;
    }

    private static bool IsMember(FieldInfo field) =>
        field.IsDefined(typeof(SerializedAttribute)) || (field.IsPublic && !field.IsDefined(typeof(NonSerializedAttribute)));
}
