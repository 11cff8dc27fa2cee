using System.Collections;
using System.Numerics;

namespace Halix;

/// <summary>The body of a model in the lobby, and the strings that its <see cref="Act"/>s pull. Its poses come from a bundle.</summary>
public sealed class Puppet : Component
{
    public const string RestingPose = "portrait";

    private Sprite[] poses = [];

    [Authored]
    public string Bundle { get; set; } = "";

    /// <summary>It turns and stretches about the point on which it stands, and is as high as its poses' proportions say.</summary>
    [Authored]
    public Image Body { get; set; } = null!;

    /// <summary>The piece of its world that moves with it.</summary>
    [Authored]
    public Image Prop { get; set; } = null!;

    [Authored]
    public ParticleBurst Confetti { get; set; } = null!;

    /// <summary>A pose that it hasn't got, or not yet, changes nothing.</summary>
    public void Strike(string pose)
    {
        foreach (var picture in poses)
        {
            if (picture.Name == pose)
                Body.Sprite = picture;
        }
    }

    /// <summary>Higher and thinner, or lower and wider below 0.</summary>
    public void Stretch(float share) => Body.Transform.LocalScale = new Vector3(1 - share / 2, 1 + share, 1);

    protected override void OnCreated() => StartRoutine(LoadPoses());

    private IEnumerator LoadPoses()
    {
        var loading = AssetBundleManager.Instance.LoadAllAssetsAsync(Bundle, typeof(Sprite));
        try
        {
            yield return loading;
            poses = loading.GetAllAssets<Sprite>() ?? [];
        }
        finally
        {
            AssetBundleManager.Instance?.UnloadAssetBundle(Bundle, force: false);
        }

        Strike(RestingPose);
        if (Body.Sprite is not { Part.Size: var size })
            yield break;

        Body.RectTransform.SizeDelta = Body.RectTransform.SizeDelta.X * size / size.X;
        Body.Enabled = true;
    }
}
