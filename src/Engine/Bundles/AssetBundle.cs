using Engine.Drawing;
using Engine.Json;
using Engine.Objects;
using Engine.Resources;

namespace Engine.Bundles;

/// <summary>
/// Assets that were loaded together. One is asked for by its full path or any end of that, with or without extension and
/// in any case: "Assets/Cat/Tile.svg", "cat/tile", "TILE.SVG". It can be had as whatever <see cref="ResourceKinds"/> knows
/// for its extension, JSON also as a <see cref="DataAsset"/>; asking for <see cref="object"/> takes any kind.
/// </summary>
public sealed class AssetBundle
{
    private readonly World world;
    private FileResource[] assets;

    internal AssetBundle(World world, BundleFile file)
    {
        this.world = world;
        Name = file.Name;
        assets = Array.ConvertAll(file.Files, packaged => new FileResource(packaged, world.Resources.Kinds));
    }

    public string Name { get; }

    /// <summary>False once it was unloaded; it has no assets from then on.</summary>
    public bool IsLoaded { get; private set; } = true;

    /// <summary>In the order in which <see cref="LoadAll"/> gives them: the alphabet's.</summary>
    public IEnumerable<string> AssetPaths => assets.Select(asset => asset.File.Path);

    public T? Load<T>(string name) where T : class => (T?)Load(name, typeof(T));

    /// <summary>The first asset of that name that can be had as the type, or null.</summary>
    /// <exception cref="Newtonsoft.Json.JsonException">The text of a record is malformed.</exception>
    public object? Load(string name, Type type) => Read(assets.Where(asset => IsNamed(asset.File, name)), type).FirstOrDefault();

    public object[] LoadAll(Type type) => [.. Read(assets, type)];

    /// <param name="withLoadedAssets">Whether what was loaded from it is destroyed too; otherwise that lives on by itself.</param>
    public void Unload(bool withLoadedAssets)
    {
        if (withLoadedAssets)
        {
            foreach (var made in assets.SelectMany(asset => asset.Made))
            {
                world.Destroy(made as Destroyable);
                world.Destroy((made as Sprite)?.Texture);
            }
        }

        assets = [];
        IsLoaded = false;
    }

    private static bool IsNamed(PackagedFile file, string name) => EndsIn(file.Path, name) || EndsIn(file.Path.AsSpan()[..^file.Extension.Length], name);

    private static bool EndsIn(ReadOnlySpan<char> path, string name) =>
        path.EndsWith(name, StringComparison.OrdinalIgnoreCase) && (path.Length == name.Length || path[^(name.Length + 1)] == '/');

    private IEnumerable<object> Read(IEnumerable<FileResource> chosen, Type type) =>
        chosen.Select(asset => type.IsSubclassOf(typeof(DataAsset)) ? ReadRecord(asset.File, type) : asset.As(type)).OfType<object>();

    private object? ReadRecord(PackagedFile file, Type type) =>
        file.Extension == ".json" ? EngineJson.FromJson(file.ReadText(), type, new AssetLinkConverter(this)) : null;
}
