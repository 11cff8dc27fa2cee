namespace Engine.Json;

/// <summary>Lets <see cref="EngineJson"/> read and write a field that isn't public.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializedAttribute : Attribute;
