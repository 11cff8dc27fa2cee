using BuildingInstructions.Data;

namespace BuildingInstructions.UI;

/// <summary>A sign. It keeps the place that its builder gave it.</summary>
public class UIStaticElement : UIElement
{
    /// <summary>Keeps its picture.</summary>
    public void SetRessource(InformationElement? informationElement) => SetRessource(informationElement, Image.Sprite);

    public override void SetSize()
    {
        if (Element is not null)
            Picture.Size = Element.Size * ZoomValue;
    }

    public override void SetPosition()
    {
    }
}
