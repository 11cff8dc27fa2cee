using System.Collections;
using Halix;

namespace Pivra.Services.Sync;

/// <summary>Lets the image beside it show a model.</summary>
[Needs(typeof(Image))]
public sealed class ModelPortrait : Component
{
    private readonly BundlePicture picture = new();

    /// <summary>The bundle that holds each model's picture. All others show the creative canvas's.</summary>
    [Authored]
    public IReadOnlyDictionary<ModelType, string> Bundles { get; set; } = null!;

    public string? ShownBundle { get; private set; }

    public void Show(ModelType model)
    {
        ShownBundle = Bundles.GetValueOrDefault(model) ?? Bundles[ModelType.CreativeCanvas];
        CoroutineRunner.GetOrCreate().RunCoroutine(Load(ShownBundle));
    }

    protected override void OnDestroyed() => picture.Release();

    private IEnumerator Load(string bundle)
    {
        yield return picture.Load(bundle, "portrait");
        if (!this.IsAlive())
            picture.Release();
        else if (picture.Sprite is not null && GetComponent<Image>() is { } image)
            (image.Sprite, image.Color) = (picture.Sprite, Color.White);
    }
}
