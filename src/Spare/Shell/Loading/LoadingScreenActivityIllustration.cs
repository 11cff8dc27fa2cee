using System.Collections;

namespace Halix;

/// <summary>An activity's picture on a card, held by one of several clamps: for a loading screen that shows no whole row of tiles.</summary>
public sealed class LoadingScreenActivityIllustration : UiComponent
{
    [Authored]
    public Image[] ClampImages { get; set; } = [];

    [Authored]
    public Image BaseIllustration { get; set; } = null!;

    [Authored]
    public Image ActivityIllustration { get; set; } = null!;

    /// <summary>Switches its object off when the picture is missing, so another must run this routine.</summary>
    /// <param name="index">Of the clamp.</param>
    public IEnumerator Set(ActivityData? data, int index, Action? onSetupDone)
    {
        if (data is not null)
        {
            var load = AssetBundleManager.Instance.LoadAssetAsync(data.UIAssetBundleTag, data.ImageId.ImageId, typeof(Sprite));
            yield return load;
            Set(load.GetAsset<Sprite>(), index);
            Object.SetActive(ActivityIllustration.Enabled);
            AssetBundleManager.Instance.UnloadAssetBundle(data.UIAssetBundleTag, force: false);
        }

        yield return Pause.NextFrame;
        onSetupDone?.Invoke();
    }

    public void Set(Sprite? sprite, int index)
    {
        ActivityIllustration.Sprite = sprite;
        ActivityIllustration.Enabled = BaseIllustration.Enabled = sprite is not null;
        foreach (var (position, clamp) in ClampImages.Index())
            clamp.Enabled = sprite is not null && position == index;
    }

    protected override void OnDestroyed() => ActivityIllustration.Sprite = null;
}
