using System.Collections;
using Halix;

namespace EditorLevelSelect;

/// <summary>Shows the picture of a theme or an activity in the image beside it, moved and turned as its record says.</summary>
public sealed class CataloguePicture : UiComponent
{
    private Routine? loading;

    private Image Image => GetComponent<Image>()!;

    public void Load(AbstractProgram item)
    {
        Clear();
        if (item.ImageId.ImageId.Length > 0)
            loading = StartRoutine(Fetch(item));
    }

    public void Clear()
    {
        StopRoutine(loading);
        (Image.Sprite, Image.Enabled) = (null, false);
    }

    private IEnumerator Fetch(AbstractProgram item)
    {
        var load = AssetBundleManager.Instance.LoadAssetAsync(item.UIAssetBundleTag, item.ImageId.ImageId, typeof(Sprite));
        try
        {
            yield return load;
            Image.Sprite = load.GetAsset<Sprite>();
            Image.Enabled = Image.Sprite is not null;
            Image.Turned(item.ImageId.Rotation).RectTransform.AnchoredPosition = item.ImageId.Offset;
        }
        finally
        {
            AssetBundleManager.Instance?.UnloadAssetBundle(item.UIAssetBundleTag, force: false);
        }
    }
}
