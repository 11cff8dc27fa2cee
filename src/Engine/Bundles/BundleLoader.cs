using Engine.Files;
using Engine.Objects;

namespace Engine.Bundles;

/// <summary>Gets a world its bundles, from the disk or from the network.</summary>
public sealed class BundleLoader(World world)
{
    private readonly Dictionary<string, BundleRequest> requests = [];

    public BundleCache Cache => field ??= new BundleCache(Path.Combine(world.Folders.TemporaryCache, "Bundles"));

    /// <summary>A file is read once: until its bundle is unloaded, all who ask for it get the same request.</summary>
    public BundleRequest LoadFromFile(string path)
    {
        foreach (var (known, request) in requests)
        {
            if (request.IsSpent)
                requests.Remove(known);
        }

        var url = FileUrl.Of(path);
        return requests.GetValueOrDefault(url) ?? (requests[url] = new BundleRequest(world, url, BundleFile.Unpack));
    }

    /// <summary>Takes that version from the <see cref="Cache"/>, or fetches the bundle and keeps it there as that version.</summary>
    public BundleRequest Download(string url, BundleVersion version)
    {
        var kept = Cache.PathOf(url, version);
        return File.Exists(kept)
            ? new BundleRequest(world, FileUrl.Of(kept), bytes => UnpackOrDiscard(bytes, kept))
            : new BundleRequest(world, url, bytes => UnpackAndKeep(bytes, kept));
    }

    private static BundleFile UnpackAndKeep(byte[] bytes, string path)
    {
        var unpacked = BundleFile.Unpack(bytes);
        SafeFile.Write(path, bytes);
        return unpacked;
    }

    private static BundleFile UnpackOrDiscard(byte[] bytes, string path)
    {
        try
        {
            return BundleFile.Unpack(bytes);
        }
        catch (Exception error) when (error is InvalidDataException or EndOfStreamException)
        {
            File.Delete(path);
            throw;
        }
    }
}
