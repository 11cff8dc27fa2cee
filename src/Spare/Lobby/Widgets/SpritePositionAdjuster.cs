namespace Halix;

/// <summary>Shifts an image sideways by how far its sprite's pivot lies off the middle of its texture.</summary>
public sealed class SpritePositionAdjuster : UiComponent
{
    protected override void OnFirstUpdate()
    {
        if (GetComponent<Image>()?.ShownSprite is not { } sprite)
            return;

        var pivotInPixels = sprite.Pivot.X * sprite.Part.Width;
        RectTransform.Pivot = RectTransform.Pivot with { X = (0.5f - pivotInPixels / sprite.Texture.Width) * 2 };
    }
}
