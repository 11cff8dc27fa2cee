using System.Collections;

namespace Halix;

/// <summary>One picture out of a bundle, which it holds until it is released.</summary>
internal sealed class BundlePicture
{
    private string? heldBundle;

    /// <summary>None until it has come, and none if it is missing.</summary>
    public Sprite? Sprite { get; private set; }

    public IEnumerator Load(string bundle, string? name)
    {
        Release();
        if (bundle.Length == 0 || string.IsNullOrEmpty(name) || AssetBundleManager.Instance?.LoadAssetAsync(bundle, name, typeof(Sprite)) is not { } load)
            yield break;

        heldBundle = bundle;
        yield return load;
        Sprite = load.GetAsset<Sprite>();
    }

    /// <param name="withPictures">Destroys what was loaded from the bundle, unless another still holds that.</param>
    public void Release(bool withPictures = false)
    {
        if (heldBundle is not null && AssetBundleManager.Instance is { } bundles)
            bundles.UnloadAssetBundle(heldBundle, force: withPictures && bundles.GetLoadedAssetBundle(heldBundle, out _) is { ReferenceCount: 1 });
        (heldBundle, Sprite) = (null, null);
    }
}
