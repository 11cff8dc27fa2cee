using Engine.Json;
using Engine.Resources;

namespace Engine.Bundles;

/// <summary>All bundles of a build by name, each with those that it needs.</summary>
public sealed class AssetBundleManifest : DataAsset
{
    [Serialized] private readonly Dictionary<string, string[]> dependencies = [];

    /// <summary>What the bundle needs, what those need, and so on: each once, the nearest first.</summary>
    public string[] GetAllDependencies(string bundleName)
    {
        var found = new List<string> { bundleName };
        for (var i = 0; i < found.Count; i++)
            found.AddRange([.. dependencies.GetValueOrDefault(found[i], []).Except(found)]);
        return [.. found.Skip(1)];
    }
}
