namespace Halix;

/// <summary>A template as one showing of the list offers it. A tap counts as the second only on the very same object.</summary>
public sealed class TemplateButtonData(ActivityData data)
{
    public ActivityData Data => data;

    public SorelProjectFolder PathToProject => field ??= data.GetProjectFolder();

    public bool HasPicture => data.ImageId is { ImageId.Length: > 0 };

    /// <summary>Whether it needs another box of bricks.</summary>
    public bool IsBoxSet => data.ReferenceName == "Zephyrail";

    public bool HasPreview => HasPicture && !IsBoxSet;
}
