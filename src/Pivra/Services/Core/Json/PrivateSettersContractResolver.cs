/*
 * Lets Json.NET write to non-public setters when CustomJSONPrivateSetterModel reads a model.
 */
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Kivo.Core;

/// <summary>Fills properties whose setters aren't public, too.</summary>
public class PrivateSettersContractResolver : DefaultContractResolver
{
    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        // Or-ed, so that what the base finds writable stays so.
        property.Writable |= member.IsPropertyWithSetter();
        return property;
    }
}
