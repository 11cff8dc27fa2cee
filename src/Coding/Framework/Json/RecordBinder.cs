using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Modules.Common.Json;

/// <summary>
/// Turns the record classes of an assembly into their stored names and back. Texts also come from friends and from the
/// network, so no other class can be named in them.
/// </summary>
internal sealed class RecordBinder(Assembly? records) : ISerializationBinder
{
    private const string ModuleName = "Pivra";

    private readonly Lazy<Dictionary<string, Type>> recordTypes = new(() => records is null ? [] : FindRecords(records));

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName)
    {
        assemblyName = ModuleName;
        typeName = StoredNameOf(serializedType) ?? throw new JsonSerializationException(
            $"{serializedType} stands under a member declared as another class, so its text must name it: mark it with [StoredName], or declare the member by this class.");
    }

    /// <summary>The reader refuses null, and classes that don't fit the member, with errors of its own.</summary>
    public Type BindToType(string? assemblyName, string typeName) =>
        assemblyName == ModuleName ? recordTypes.Value.GetValueOrDefault(typeName)! : null!;

    private static Dictionary<string, Type> FindRecords(Assembly assembly) =>
        assembly.GetTypes().Where(type => StoredNameOf(type) is not null).ToDictionary(type => StoredNameOf(type)!);

    private static string? StoredNameOf(Type type) => type.GetCustomAttribute<StoredNameAttribute>(inherit: false)?.Name;
}
