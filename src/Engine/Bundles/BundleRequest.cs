using Engine.Objects;
using Engine.Routines;
using Engine.Web;

namespace Engine.Bundles;

/// <summary>A bundle on its way. It is read and unpacked off the main thread.</summary>
public sealed class BundleRequest : IOperation
{
    private readonly World world;
    private WebRequest? request;
    private BundleFile? unpacked;

    /// <param name="unpack">Runs off the main thread.</param>
    internal BundleRequest(World world, string url, Func<byte[], BundleFile> unpack)
    {
        this.world = world;
        request = world.Web.Get(url);
        request.Digest = bytes => unpacked = unpack(bytes);
        request.Send();
    }

    public bool IsDone => request?.IsDone ?? true;

    public float Progress => request?.Progress ?? 1;

    /// <summary>Why no bundle has come; else null.</summary>
    public string? Error => request?.Error;

    /// <summary>None while it is under way, and when it has failed.</summary>
    public AssetBundle? Bundle => field ??= IsDone && unpacked is not null ? HandOver(unpacked) : null;

    /// <summary>Whether it neither has a bundle nor will get one.</summary>
    internal bool IsSpent => IsDone && Bundle is not { IsLoaded: true };

    /// <summary>The request lets go of the packed bytes, and of the assets, so that they go with the bundle.</summary>
    private AssetBundle HandOver(BundleFile file)
    {
        (request, unpacked) = (null, null);
        return new AssetBundle(world, file);
    }
}
