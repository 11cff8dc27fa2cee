namespace Modules.Common.Json;

/// <summary>
/// The name under which "$type" knows a record class. It is part of the file format: it stays when the class is renamed
/// or moved. Only classes with this mark can be created by name from a text.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class StoredNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
