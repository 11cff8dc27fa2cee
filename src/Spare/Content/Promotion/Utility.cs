using Halix;

namespace Tovmark.Kivo.CoreSDK;

public static class Utility
{
    /// <summary>Over the whole texture, with its pivot in the centre.</summary>
    public static Sprite CreateSprite(Texture texture, bool squared) => SpriteUtility.CreateSprite(texture, squared);
}
