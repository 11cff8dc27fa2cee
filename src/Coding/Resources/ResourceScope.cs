/*
 * Hands out textures from folders and sprites from loaders the caller supplies, and passes each
 * one that isn't null to AddResource. Two nested caches sit in front of the loading, one keyed by
 * folder and path, the other by loader and path. A null result is remembered like any other, so
 * the same scope doesn't look for a missing picture again.
 */
namespace Programming;

/// <summary>A scope that also loads what it owns, each thing once.</summary>
public sealed class ResourceScope : BasicResourceScope
{
    private readonly FolderResourceCache<Texture> textureCache = new(CreateTexture);
    private readonly LoaderResourceCache<Sprite> spriteCache = new();

    /// <param name="isEngineResource">Whether what it gives ships with the app.</param>
    public delegate T? Loader<out T>(string path, out bool isEngineResource);

    /// <summary>The picture of a file; none when the folder has none.</summary>
    /// <exception cref="InvalidDataException">The file is no picture.</exception>
    public Texture? GetTexture(IReadableFolder folder, string path)
    {
        var texture = textureCache.GetResource(folder, path);
        // Runs on cache hits too, unlike the callback in GetSprite, which is called only after a
        // fresh load.
        if (texture is not null)
            AddResource(texture, isEngineResource: false);
        return texture;
    }

    public Sprite? GetSprite(Loader<Sprite> loader, string path) => spriteCache.GetResource(loader, path, (sprite, isEngineResource) =>
    {
        if (sprite is not null)
            AddResource(sprite, isEngineResource);
    });

    /// <inheritdoc cref="GetTexture"/>
    public static Texture CreateTexture(byte[] bytes) =>
        PixelTexture.Decode(bytes) ?? throw new InvalidDataException($"These {bytes.Length} bytes are neither a PNG, JPEG nor WebP picture.");

    private sealed class FolderResourceCache<T>(Func<byte[], T> load)
        where T : class
    {
        private readonly Dictionary<(IReadableFolder Folder, string Path), T?> cache = [];

        public T? GetResource(IReadableFolder folder, string pathInFolder)
        {
            // An entry that holds null still counts as found. When load throws, nothing is stored,
            // and the next call reads the file again.
            if (!cache.TryGetValue((folder, pathInFolder), out var known))
                cache[(folder, pathInFolder)] = known = folder.LoadBinaryData(pathInFolder, isRequired: true) is { } bytes ? load(bytes) : null;
            return known;
        }
    }

    private sealed class LoaderResourceCache<T>
        where T : class
    {
        /// <summary>
        /// Delegates are equal when their target and method are, so a loader that captures a new
        /// closure at each call would miss every time.
        /// </summary>
        private readonly Dictionary<(Loader<T> Loader, string Path), T?> cache = [];

        public T? GetResource(Loader<T> loader, string pathInFolder, Action<T?, bool> onNew)
        {
            if (cache.TryGetValue((loader, pathInFolder), out var known))
                return known;

            var fresh = loader(pathInFolder, out var isEngineResource);
            onNew(fresh, isEngineResource);
            return cache[(loader, pathInFolder)] = fresh;
        }
    }
}
