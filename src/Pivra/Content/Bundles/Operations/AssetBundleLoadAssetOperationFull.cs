/*
 * Loads one asset or all assets from a bundle once that and its dependencies are there. Update
 * polls the bundle each frame and ends in one of three ways: with assets, with an error, or with
 * neither if the bundle has been given up.
 */
namespace Halix;

/// <param name="assetName">Empty for all assets.</param>
internal sealed class AssetBundleLoadAssetOperationFull(LoadedAssetBundle source, string assetName, Type? type) : AssetBundleLoadAssetOperation
{
    private object[]? assets;
    /// <summary>
    /// Kept apart from the results, because an operation whose bundle was given up ends with
    /// neither assets nor error.
    /// </summary>
    private bool isDone;

    public override bool IsDone => isDone;

    public override object[]? GetAllAssets() => assets;

    public override bool Update()
    {
        // Whoever unloads a bundle that is still on its way wants nothing of it any more.
        if (source.ReferenceCount > 0)
        {
            // True guarantees a Bundle, even if a dependency has failed; that error is passed over
            // here. False with an error is the bundle's own failure, and false without one means
            // to keep waiting.
            if (source.IsComplete(out var error))
                Take(source.Bundle!);
            else if (error.Length > 0)
                Fail(error);
            else
                return true;
        }

        isDone = true;
        return false;
    }

    private void Take(AssetBundle bundle)
    {
        var kind = type ?? typeof(object);
        try
        {
            // A missing asset gives an empty array, not null, so it doesn't count as a failure.
            assets = assetName.Length == 0 ? bundle.LoadAll(kind) : bundle.Load(assetName, kind) is { } asset ? [asset] : [];
        }
        catch (Exception error) when (error is Newtonsoft.Json.JsonException or System.Xml.XmlException or FormatException)
        {
            Fail($"\"{assetName}\" in {source.Name} can't be read: {error.Message}");
        }
    }
}
