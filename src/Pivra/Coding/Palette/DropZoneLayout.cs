namespace Programming;

/// <summary>How the drop zone of composite blocks looks.</summary>
public sealed record DropZoneLayout(Color NormalColor, Color HoverColor, Color NotSupportedColor)
{
    public Sprite? BackgroundSprite { get; set; }
}
