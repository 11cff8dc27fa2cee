using System.Numerics;
using BuildingInstructions.Data;

namespace BuildingInstructions.UI;

/// <summary>Shows one element of a page.</summary>
public abstract class UIElement : UiComponent
{
    /// <summary>On the display's own object, or below it.</summary>
    [Authored]
    public Image Image { get; set; } = null!;

    /// <summary>The smallest box, for a display that has one.</summary>
    [Authored]
    public Vector2 MinimumSize { get; set; }

    public Element? Element { get; private set; }

    /// <summary>The element's zoom on this device.</summary>
    protected float ZoomValue { get; set; }

    protected RectTransform Picture => Image.RectTransform;

    public void SetRessource(Element? element, Sprite? picture = null)
    {
        Element = element;
        Image.Sprite = picture;
        Picture.LocalScale = Vector3.One;
        CalculateZoomValue();
        SetSize();
        SetPosition();
        SetVisibility(element is not null);
    }

    public void CalculateZoomValue()
    {
        if (Element is not null)
            ZoomValue = Element.ZoomValue * Settings.ScaleFactor;
    }

    public virtual void SetSize()
    {
        if (Element is not null)
            Picture.Size = Image.NaturalSize * ZoomValue;
    }

    public virtual void SetPosition()
    {
        if (Element is not null)
            Picture.AnchoredPosition = Element.Position;
    }

    public void SetVisibility(bool isVisible) => Object.SetActive(isVisible);

    public void UnloadResource()
    {
        if (Image.Sprite is not { } shown)
            return;

        World.Destroy(shown.Texture);
        World.Destroy(shown);
        Image.Sprite = null;
    }

    protected override void OnCreated() => Image.KeepsAspect = true;
}
