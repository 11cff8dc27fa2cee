namespace Programming;

/// <summary>How the drop zone of composite blocks looks: at rest, under blocks that it takes, and under those that it refuses.</summary>
public sealed record DropZoneLayout(Color NormalColor, Color HoverColor, Color NotSupportedColor)
{
    /// <param name="colors">Normal, hover and not supported, in this order.</param>
    public DropZoneLayout(IReadOnlyList<Color> colors)
        : this(colors[0], colors[1], colors[2])
    {
    }

    public Sprite? BackgroundSprite { get; set; }

    public IReadOnlyList<Color> Colors => [NormalColor, HoverColor, NotSupportedColor];

    internal void ApplyTo(Image background) => (background.Sprite, background.Color) = (BackgroundSprite, NormalColor);
}
