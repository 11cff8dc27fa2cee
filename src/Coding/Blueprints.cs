namespace Pivra;

/// <summary>
/// What a subsystem builds by code and others ask for by name. Each subsystem has one such list at the top of its
/// folder; <see cref="CodingResources"/> and the app's own resources name them all.
/// </summary>
public sealed class Blueprints
{
    /// <summary>By the name under which they are loaded.</summary>
    public Dictionary<string, Action<World>> Scenes { get; } = [];

    /// <summary>By their path among the resources; the last part of it is the template's name.</summary>
    public Dictionary<string, Action<EngineObject>> Templates { get; } = [];

    /// <summary>Other resources that no file brings, by their path.</summary>
    public Dictionary<string, object> Assets { get; } = [];
}
