namespace Halix;

/// <summary>A bundle as the manager keeps it, from the first request on: on its way, there, or failed.</summary>
public sealed class LoadedAssetBundle(string name, AssetBundleLoadFromFileAsyncRequest request)
{
    public string Name => name;

    public AssetBundle? Bundle { get; private set; }

    public int ReferenceCount { get; private set; } = 1;

    public string? Error { get; private set; }

    public bool IsUnderWay => Bundle is null && Error is null;

    /// <summary>It holds one reference to each. None until the manifest has been asked.</summary>
    internal LoadedAssetBundle[]? Dependencies { get; set; }

    public void IncreaseReferenceCount() => ReferenceCount++;

    /// <returns>Whether references remain.</returns>
    public bool DecreaseReferenceCount() => (ReferenceCount = Math.Max(0, ReferenceCount - 1)) > 0;

    /// <summary>Whether it is there and waits for none of its dependencies any more.</summary>
    /// <param name="error">Its own, or that of a dependency which it has to do without; else empty.</param>
    internal bool IsComplete(out string error)
    {
        error = Error ?? "";
        if (Bundle is null)
            return false;

        foreach (var dependency in Dependencies ?? [])
        {
            if (dependency.IsUnderWay)
                return false;
            if (dependency.Error is not null)
            {
                error = dependency.Error;
                break;
            }
        }

        return true;
    }

    internal void DropAllReferences() => ReferenceCount = 0;

    /// <summary>Forgets the failure, but not who asked: given back later, their references mustn't cost the new request its own.</summary>
    internal LoadedAssetBundle Retry(AssetBundleLoadFromFileAsyncRequest next)
    {
        (request, Error) = (next, null);
        IncreaseReferenceCount();
        return this;
    }

    /// <summary>Takes over what the request has brought, if that is done.</summary>
    internal bool TryArrive()
    {
        if (request.IsDone)
            (Bundle, Error) = (request.AssetBundle, request.Error);
        return !IsUnderWay;
    }
}
