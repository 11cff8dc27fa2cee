namespace Halix;

public abstract class AssetBundleAssetNamesOperation : AssetBundleLoadOperation
{
    /// <summary>Full paths, which begin with "Assets/". None before it is done, and when it has failed.</summary>
    public abstract string[]? GetAssetNames();
}
