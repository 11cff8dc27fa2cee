using System.Collections;
using Halix;

namespace Pivra.Services.Sync;

/// <summary>Lets the image beside it show a model.</summary>
[Needs(typeof(Image))]
public sealed class ModelPortrait : Component
{
    /// <summary>The bundle that holds each model's picture. All others show the creative canvas's.</summary>
    [Authored]
    public IReadOnlyDictionary<ModelType, string> Bundles { get; set; } = null!;

    public string? ShownBundle { get; private set; }

    public void Show(ModelType model)
    {
        ShownBundle = Bundles.GetValueOrDefault(model) ?? Bundles[ModelType.CreativeCanvas];
        CoroutineRunner.GetOrCreate().RunCoroutine(Load(ShownBundle));
    }

    private IEnumerator Load(string bundle)
    {
        var loading = AssetBundleManager.Instance?.LoadAssetAsync(bundle, "portrait", typeof(Sprite));
        yield return loading;
        if (this.IsAlive() && GetComponent<Image>() is { } image && loading?.GetAsset<Sprite>() is { } portrait)
            (image.Sprite, image.Color) = (portrait, Color.White);
    }
}
