using System.Collections;

namespace Halix;

/// <summary>A template of the creative canvas. Its image shows the template's picture, if there is one.</summary>
public class TemplateButton : ButtonBehaviour, PoolableObject
{
    public new Action<TemplateButtonData>? onClicked;

    /// <summary>Shown on the selected one: the next tap makes a project.</summary>
    [Authored]
    public EngineObject? CornerPlus { get; set; }

    /// <summary>Forwards, it shows the button as selected.</summary>
    [Authored]
    public UICanvasGroupModifier? CanvasGroupModifier { get; set; }

    protected TemplateButtonData? TemplateData { get; private set; }

    public bool IsAvailable() => !Object.ActiveSelf;

    public void Activate() => Object.SetActive(true);

    public void Deactivate() => Object.SetActive(false);

    public virtual IEnumerator DoSetup(TemplateButtonData buttonData)
    {
        TemplateData = buttonData;
        Show(Image!, null);
        if (!buttonData.HasPicture)
            yield break;

        var load = Load(buttonData.Data.ImageId);
        yield return load;
        Show(Image!, load.GetAsset<Sprite>());
    }

    public void SetAsSelected(TemplateButtonData selectedData)
    {
        var isSelected = selectedData == TemplateData;
        CornerPlus?.SetActive(isSelected);
        CanvasGroupModifier?.Go(reverse: !isSelected, isImmediate: false);
    }

    public override void OnClicked()
    {
        if (IsInteractable() && CanvasGroupModifier is not { IsAnimating: true } && TemplateData is not null)
            onClicked?.Invoke(TemplateData);
    }

    /// <summary>Takes its pictures along, also those in the preview.</summary>
    public void Unload()
    {
        if (TemplateData is { HasPicture: true })
            AssetBundleManager.Instance?.UnloadAssetBundle(TemplateData.Data.UIAssetBundleTag, force: true);
    }

    protected static void Show(Image image, Sprite? picture) => (image.Sprite, image.Enabled) = (picture, picture is not null);

    protected AssetBundleLoadAssetOperation Load(ActivityImageData picture) =>
        AssetBundleManager.Instance.LoadAssetAsync(TemplateData!.Data.UIAssetBundleTag, picture.ImageId, typeof(Sprite));
}
