namespace Kivo.Core.UI.Cadrelo;

/// <summary>The loading animation. It is free for its pool while it is inactive.</summary>
[Needs(typeof(AspectFitter))]
public sealed class Cadrelo : UiComponent
{
    [Authored]
    public Image Image { get; set; } = null!;

    [Authored]
    public Color DefaultColor { get; set; }

    /// <summary>Over all else on that screen.</summary>
    public void Show(Transform parent) => Show(parent, DefaultColor);

    public void Show(Transform parent, Color overrideColor)
    {
        Appear(parent, overrideColor, scale: 1);
        Transform.SetAsLastSibling();
    }

    /// <summary>On its own and at half its size, for the caller to place.</summary>
    public void Show()
    {
        Appear(parent: null, DefaultColor, scale: 0.5f);
        Object.KeepAcrossScenes();
        Image.SetNaturalSize();
    }

    public void Hide() => Object.SetActive(false);

    private void Appear(Transform? parent, Color color, float scale)
    {
        Transform.SetParent(parent, keepWorldPlacement: false);
        Object.SetActive(true);
        GetComponent<AspectFitter>()!.Enabled = parent is not null;
        this.Scaled(scale);
        Image.Color = color;
    }
}
