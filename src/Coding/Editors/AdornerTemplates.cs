using Cardboard;

namespace Programming;

/// <summary>What the editors are made from.</summary>
public sealed record AdornerTemplates(
    Template Container, Template ContainerWithHeader, Template NumberPad, Template Slider, Template RotationDial, Template SmallLibrary, Template ColorSet, Template BlockType)
{
    /// <summary>The canvas on which editors pop up, with their factory.</summary>
    internal static void BuildCanvas(World world) => world.Canvas("AdornerCanvas", CanvasOrder.Editors).With<AdornerViewFactory>(factory =>
    {
        factory.CanvasTransform = factory.Transform;
        factory.Templates = new AdornerTemplates(
            new("Editors", AdornerContainerTemplate.Build),
            new("Editors", AdornerContainerTemplate.BuildWithHeader),
            new("NumberPad", NumberPadTemplate.Build),
            new("Slider", SliderTemplate.Build),
            new("Dial", RotationDialTemplate.Build),
            new("Picker", SmallLibTemplate.Build<SmallLibAdorner>),
            new("ColorPicker", SmallLibTemplate.Build<ColorSetAdorner>),
            new("KindPicker", SmallLibTemplate.Build<BlockTypeAdorner>));
    });
}
