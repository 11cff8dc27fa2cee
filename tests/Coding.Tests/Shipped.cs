using Engine.Resources;

namespace Testing;

/// <summary>What every app of this project's tests finds by name.</summary>
internal static class Shipped
{
    public static Blueprints[] Blueprints => CodingResources.ListBlueprints();

    public static ResourceLibrary Load() => CodingResources.Load(Blueprints);
}
