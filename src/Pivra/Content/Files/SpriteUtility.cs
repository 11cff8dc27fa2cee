using System.Numerics;

namespace Halix;

/// <summary>Without a rectangle a sprite is the whole texture; without a pivot that is its centre.</summary>
public static class SpriteUtility
{
    public static Sprite CreateSprite(Texture texture, Rect? rect = null, Vector2? pivot = null) => new(texture, rect, pivot);

    public static Sprite CreateSprite(Texture texture, Vector2 pivot) => new(texture, pivot: pivot);

    /// <summary>All our sprites are full rectangles of 100 pixels a unit, squared or not.</summary>
    public static Sprite CreateSprite(Texture texture, bool squared) => new(texture);
}
