namespace Halix;

public abstract class AssetBundleLoadAssetOperation : AssetBundleLoadOperation
{
    /// <summary>None before it is done, and when it has failed.</summary>
    public abstract object[]? GetAllAssets();

    public T[]? GetAllAssets<T>() where T : class => GetAllAssets()?.Cast<T>().ToArray();

    /// <summary>None also when the bundle has no such asset.</summary>
    public object? GetAsset() => GetAllAssets()?.FirstOrDefault();

    public T? GetAsset<T>() where T : class => (T?)GetAsset();
}
