namespace Modules.Common.Json;

/// <summary>Marks a list of a record: a text with null among its items is refused.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NoNullItemsAttribute : Attribute;
